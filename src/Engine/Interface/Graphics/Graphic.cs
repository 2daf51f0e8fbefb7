namespace Dunetrekka.Engine;

/// <summary>Something visible in the interface, filling its object's <see cref="Rect"/>.</summary>
public abstract class Graphic : Component
{
    /// <summary>What game code and animations set.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>What controls set to show their state; multiplied with <see cref="Color"/> and the groups' alpha.</summary>
    public Color Tint { get; set; } = Color.White;

    public Effects Effects { get; set; }

    /// <summary>Special pixel code with values for this graphic alone; none is the ordinary one.</summary>
    public Shader? Shader { get; set; }

    /// <summary>Whether the pointer can hit it.</summary>
    public bool CatchesPointer { get; set; } = true;

    public Rect Rect => Object.Rect ?? Object.Add<Rect>();

    /// <summary>What it may cover, in the object's own space; it isn't drawn while all of that is out of sight.</summary>
    public virtual Bounds DrawnArea => Rect.Area;

    /// <summary>Where nothing shows through it while its colour is opaque, in the same space.</summary>
    internal virtual Bounds? SolidArea => null;

    /// <summary>The width that the content would like to have, −1 for no wish; layouts ask for it.</summary>
    public virtual float PreferredWidth => -1;

    /// <summary>The height that the content would like to have at its present width.</summary>
    public virtual float PreferredHeight => -1;

    /// <summary>Adds the graphic's pieces in screen pixels; the colour holds tint and group alpha already.</summary>
    public abstract void Draw(DrawList list, in DrawState place, Color color);

    /// <summary>To be called when the preferred size may have changed.</summary>
    protected void MarkLayoutChanged() => Object?.Rect?.MarkLayoutChanged();
}
