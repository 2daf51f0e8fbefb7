using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// What happens to a pointer over the interface; positions in screen pixels from the lower left corner. There is one
/// for each pointer, kept up to date: copy what you need later.
/// </summary>
public sealed class PointerEvent
{
    /// <summary>One of the <see cref="Pointer"/> buttons, or a finger.</summary>
    public int PointerId { get; init; }

    public bool IsPrimary => PointerId is Pointer.LeftButton or > Pointer.MiddleButton;

    public Vector2 PressPosition { get; internal set; }

    public Vector2 Position { get; internal set; }

    /// <summary>Way since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>How far the wheel scrolls, in canvas units; up and right are positive.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>It was released because the window lost the focus, not by the player's will.</summary>
    public bool WasInterrupted { get; internal set; }

    /// <summary>
    /// The press was meant for what lay there a moment before, as the second half of a double click is by what the first has opened.
    /// It is no click.
    /// </summary>
    public bool IsStray { get; internal set; }

    /// <summary>Set on a potential drag by things that follow the pointer from its first movement on.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>Hands the event to the handlers on exactly this object. One that throws is logged, the others still hear of it.</summary>
    public void SendTo<T>(SceneObject? target, Action<T, PointerEvent> hear) where T : class
    {
        for (var i = 0; i < target?.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component is not T handler || !component.IsRunning) continue;
            try { hear(handler, this); }
            catch (Exception error) { component.Report(error); }
        }
    }
}
