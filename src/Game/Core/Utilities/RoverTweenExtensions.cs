namespace Dunetrekka.Game;

public static class RoverTweenExtensions
{
    /// <summary>Adds a tween that begins before the sequence's present end, by its own length over the divisor.</summary>
    public static Sequence ShiftAppend(this Sequence s, Tween t, float durationTimeDivideCoeff) =>
        s.Insert(Math.Max(0, s.Duration - t.Duration / durationTimeDivideCoeff), t);

    /// <summary>Ends a tween, at its end with all callbacks if wanted, and empties the variable that holds it.</summary>
    public static void KillAndNull<T>(ref T? tween, bool isComplete = false) where T : Tween
    {
        var ending = tween;
        tween = null;
        ending?.Kill(isComplete);
    }
}
