namespace Dunetrekka.Game;

public sealed partial class UITipEntity
{
    [Flags]
    public enum UITipEntityState
    {
        /// <summary>Asked for, and waiting for the next frame.</summary>
        None = 0,
        Opening = 2,
        Opened = 4,
        Closing = 8,
        Closed = 16,

        AllowOpen = Closed,
        AllowClose = Opened,
        Showing = Opening | Opened | Closing,
    }
}
