using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Free corners, for what is special.</summary>
public sealed class PointsStretch : Stretch
{
    /// <summary>The corners, from where the stretch begins; x never decreases.</summary>
    public required Vector2[] Points { get; init; }

    public override void Shape(TrackLine line)
    {
        TrackMistake.Unless(Points.Length > 0, "it needs points");
        foreach (var (from, to) in Points.Prepend(Vector2.Zero).Zip(Points)) line.Straight(to.X - from.X, to.Y - from.Y);
    }
}
