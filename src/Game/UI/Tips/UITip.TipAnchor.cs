namespace Dunetrekka.Game;

public sealed partial class UITip
{
    /// <summary>Where on the bubble its arrow stands: with <see cref="Up"/> the bubble hangs below what it is about.</summary>
    public enum TipAnchor
    {
        None = -1,
        UpLeft, Up, UpRight,
        RightUpper, Right, RightLower,
        DownRight, Down, DownLeft,
        LeftLower, Left, LeftUpper,
    }
}
