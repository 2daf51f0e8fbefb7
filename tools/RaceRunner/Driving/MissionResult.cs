namespace Dunetrekka.RaceRunner;

/// <param name="End">A <see cref="RaceEndReason"/>, or "Stuck".</param>
/// <param name="Last">The rover at the end.</param>
/// <param name="Metres">The farthest that it got.</param>
public sealed record MissionResult(string End, RaceRow Last, double Metres)
{
    public bool IsWin => End == nameof(RaceEndReason.Finish);

    public double Seconds => Last.Time;

    /// <summary>What the player's tip is about, if it was lost.</summary>
    public FailCause Cause { get; init; }

    public int Stars { get; init; }

    /// <summary>The share of the packages' health that is left.</summary>
    public double Health { get; init; }

    /// <summary>The share of the batteries' energy that is left.</summary>
    public double Energy { get; init; }

    /// <summary>The numbers of the coins that were taken.</summary>
    public int[] Coins { get; init; } = [];

    /// <summary>How many crates were taken.</summary>
    public int Crates { get; init; }

    public Mishap[] Mishaps { get; init; } = [];

    /// <summary>Why it was lost.</summary>
    public string Ending => End switch
    {
        nameof(RaceEndReason.PilotDown) => "pilot hit",
        nameof(RaceEndReason.CriticalAltitudeDown) or nameof(RaceEndReason.CriticalAltitudeUp) => "fell or drowned",
        nameof(RaceEndReason.MissingCargoOrPackage) => "cargo lost",
        nameof(RaceEndReason.FuelEmpty) => "out of energy",
        _ => End.ToLowerInvariant(),
    };

    public override string ToString()
    {
        const int MostMishaps = 6;
        var how = IsWin
            ? FormattableString.Invariant($"{new string('*', Stars),-3} {Seconds:0.0} s, cargo {Health:0%}, energy {Energy:0%}, {Coins.Length} coins")
            : $"{Ending} at {Last.Place.X:0} m (farthest {Metres:0}) after {Seconds:0} s, {Last.Speed:0} km/h, tilt {Last.Tilt:0}, energy {Energy:0%}";
        return Mishaps.Length == 0 ? how : $"{how}; {string.Join(", ", Mishaps.Take(MostMishaps))}{(Mishaps.Length > MostMishaps ? " …" : "")}";
    }
}
