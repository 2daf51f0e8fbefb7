using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>What happened to a pointer over the interface; positions in screen pixels from the lower left corner.</summary>
public sealed class PointerEvent
{
    /// <summary>One of the <see cref="Pointer"/> buttons, or a finger.</summary>
    public int PointerId { get; init; }

    public bool IsPrimary => PointerId is Pointer.LeftButton or > Pointer.MiddleButton;

    public Vector2 PressPosition { get; internal set; }

    public Vector2 Position { get; internal set; }

    /// <summary>Way since the last event of this pointer.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 Scroll { get; internal set; }

    /// <summary>The object under the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    public SceneObject? Dragged { get; internal set; }
}
