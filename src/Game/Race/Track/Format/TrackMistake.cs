namespace Dunetrekka.Game;

/// <summary>Something is wrong in a file of content/tracks.</summary>
public sealed class TrackMistake(string message) : Exception(message)
{
    public static void Unless(bool holds, string message)
    {
        if (!holds) throw new TrackMistake(message);
    }
}
