namespace Dunetrekka.Game;

/// <summary>A chasm with upright walls. Whoever falls in is lost.</summary>
public class GapStretch : Stretch
{
    public required float Length { get; init; }

    /// <summary>How much higher the far side is.</summary>
    public float Rise { get; init; }

    /// <summary>From the lower rim to the floor.</summary>
    public float Depth { get; init; } = 10;

    public override void Shape(TrackLine line)
    {
        TrackMistake.Unless(Depth >= Chasm.Shallowest, $"it must be {Chasm.Shallowest} m deep to swallow every rover");
        var floor = MathF.Min(Rise, 0) - Depth;
        line.Hollow(() =>
        {
            line.Wall(floor, IsBridged);
            line.Straight(Length);
            line.Wall(Rise - floor, IsBridged);
        });
    }

    public override void Build(TrackSite site) => site.Ground.AddChasm(site.Start, site.End, Depth);
}
