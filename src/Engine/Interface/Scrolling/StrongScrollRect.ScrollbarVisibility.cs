namespace Dunetrekka.Engine;

public sealed partial class StrongScrollRect
{
    public enum ScrollbarVisibility
    {
        Permanent,

        /// <summary>Hidden while everything fits.</summary>
        AutoHide,

        /// <summary>Hidden while everything fits, and its room goes to the view.</summary>
        AutoHideAndExpandViewport,
    }
}
