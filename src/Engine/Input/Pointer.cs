using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>A mouse button or a finger on the screen.</summary>
public sealed class Pointer(int id)
{
    public const int LeftButton = 0, RightButton = 1, MiddleButton = 2;

    /// <summary>The first three are the mouse's buttons, of which the left one is also the first finger; further fingers follow.</summary>
    public int Id => id;

    /// <summary>In screen pixels from the lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    public bool IsDown { get; internal set; }

    public bool WentDown { get; internal set; }

    public bool WentUp { get; internal set; }

    /// <summary>Went up because the window lost the focus, not by the player's will.</summary>
    internal bool WasInterrupted { get; set; }
}
