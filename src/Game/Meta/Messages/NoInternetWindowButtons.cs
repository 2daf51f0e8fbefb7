namespace Dunetrekka.Game;

[Flags]
public enum NoInternetWindowButtons
{
    OK = 1,
    Retry = 2,
    Support = 4,
    OKAndSupport = OK | Support,
    RetryAndSupport = Retry | Support,
}
