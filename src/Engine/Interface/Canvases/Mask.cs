namespace Dunetrekka.Engine;

/// <summary>Shows what lies below its object only where the object's own graphic has drawn. Masks don't nest.</summary>
public sealed class Mask : Component;

/// <summary>Lets the graphic on its object widen the <see cref="Mask"/> around it instead of being cut by it.</summary>
public sealed class MaskChild : Component
{
    /// <summary>Whether the graphic widens the mask; if not, it is cut like any other.</summary>
    public bool IsAffectingParentMask { get; set; } = true;
}
