namespace Dunetrekka.Game;

/// <summary>Asks players how they like the game. There is no place to rate it yet.</summary>
public static class RateMeWindow
{
    public static void AskToRateWindow() { }
}
