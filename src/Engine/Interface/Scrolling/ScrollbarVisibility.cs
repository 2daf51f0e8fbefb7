namespace Dunetrekka.Engine;

public enum ScrollbarVisibility
{
    Permanent,

    /// <summary>Hidden while everything fits.</summary>
    AutoHide,

    /// <summary>Hidden while everything fits, and its room goes to the view.</summary>
    AutoHideAndExpandViewport,
}
