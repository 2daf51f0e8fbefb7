namespace Dunetrekka.Game;

/// <summary>Begins and ends level; in its middle it is 1.57 times as steep as on average.</summary>
public sealed class SlopeStretch : Stretch
{
    public required float Length { get; init; }

    /// <summary>How much higher the slope ends than it began; below 0 it goes down.</summary>
    public required float Rise { get; init; }

    public override void Shape(TrackLine line) => line.Slope(Length, Rise);
}
