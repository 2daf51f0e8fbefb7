namespace Dunetrekka.Game;

/// <summary>Living scenery around a chosen place, beside what comes by itself.</summary>
public sealed class SceneryThing : TrackThing
{
    public required SceneryKind Shows { get; init; }

    public override void Build(TrackSite site) => site.Ground.AddScenery(Shows, site.Start.X + At);
}
