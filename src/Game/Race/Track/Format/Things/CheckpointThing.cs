namespace Dunetrekka.Game;

public sealed class CheckpointThing : TrackThing
{
    public override void Check(TrackSpan span)
    {
        const float MostUneven = 0.25f;
        var road = span.OnRoad(At).Y;
        TrackMistake.Unless(
            new[] { -CheckpointObst.HalfWidth, CheckpointObst.HalfWidth }.All(side => MathF.Abs(span.OnFloor(At + side).Y - road) < MostUneven),
            "a checkpoint needs level ground");
    }

    public override void Build(TrackSite site) => site.Ground.Put(new CheckpointObst(), site.OnRoad(At), CheckpointObst.HalfWidth);
}
