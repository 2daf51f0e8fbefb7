namespace Dunetrekka.Game;

public sealed class LevelStretch : Stretch
{
    public required float Length { get; init; }

    public override void Shape(TrackLine line) => line.Straight(Length);
}
