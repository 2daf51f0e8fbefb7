namespace Dunetrekka.Game;

/// <summary>A dry slot with sharp corners, into which a block fits.</summary>
public sealed class TrenchStretch : Stretch
{
    public required float Length { get; init; }

    public required float Depth { get; init; }

    public override void Shape(TrackLine line)
    {
        TrackMistake.Unless(Depth > 0, "it needs a depth");
        line.Hollow(() =>
        {
            line.Wall(-Depth, isSharp: true);
            line.Straight(Length);
            line.Wall(Depth, isSharp: true);
        });
    }

    public override void Build(TrackSite site) => site.Ground.Reserve(site.Start.X - 1, site.End.X + 1);
}
