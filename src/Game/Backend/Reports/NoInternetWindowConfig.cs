namespace Dunetrekka.Game;

public sealed class NoInternetWindowConfig : BaseWindowConfig
{
    [Flags]
    public enum NoInternetWindowButtons
    {
        OK = 1,
        Retry = 2,
        Support = 4,
        OKAndSupport = OK | Support,
        RetryAndSupport = Retry | Support,
    }

    /// <summary>The text whose name is the title.</summary>
    public InGameText Title { get; init; }

    /// <summary>What follows after "|||" is for the log only.</summary>
    public string Message { get; init; } = "";

    /// <summary>The word on the first button, instead of OK or Retry.</summary>
    public string? OKRetryButtonOverride { get; init; }

    /// <summary>Has no effect: the dialog words its buttons itself.</summary>
    public InGameText ButtonText { get; init; }

    public NoInternetWindowButtons Buttons { get; init; } = NoInternetWindowButtons.OK;
}
