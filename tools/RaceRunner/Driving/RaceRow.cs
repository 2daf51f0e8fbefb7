using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>What a rover was like at a moment of its race.</summary>
/// <param name="Speed">Kilometres an hour.</param>
/// <param name="Tilt">Degrees, nose up.</param>
/// <param name="News">Damage and losses since the last row.</param>
public sealed record RaceRow(float Time, Vector2 Place, float Speed, float Tilt, float Energy, float Acceleration, float Rpm, int Parts, string News)
{
    public const string Head = "  time       x       y   km/h  tilt  energy  drive   rpm  parts";

    public override string ToString() => FormattableString.Invariant(
        $"{Time,6:0.0} {Place.X,7:0.0} {Place.Y,7:0.0} {Speed,6:0.0} {Tilt,5:0} {Energy,7:0.0} {Acceleration,6:0.00} {Rpm,5:0.00} {Parts,6}  {News}");
}
