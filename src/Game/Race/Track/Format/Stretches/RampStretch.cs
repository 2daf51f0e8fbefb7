namespace Dunetrekka.Game;

/// <summary>To take off from: begins level, and ends 1.57 times as steep as it is on average.</summary>
public sealed class RampStretch : Stretch
{
    public required float Length { get; init; }

    public required float Rise { get; init; }

    public override void Shape(TrackLine line) => line.Bend(Length, share => Rise * (1 - MathF.Cos(share * MathF.PI / 2)));
}
