namespace Dunetrekka.Game;

/// <summary>Walls of ice, one right behind the other from its place on.</summary>
public sealed class IceWallThing : TrackThing
{
    /// <summary>The health of each wall.</summary>
    public float Health { get; init; } = 80;

    /// <summary>The height of each wall. Higher ones are thicker in proportion.</summary>
    public float Height { get; init; } = RoverTrackObstacle.Height;

    public int Count { get; init; } = 1;

    float Scale => Height / RoverTrackObstacle.Height;

    float Width => RoverTrackObstacle.Width * Scale;

    public override void Check(TrackSpan span)
    {
        TrackMistake.Unless(Health > 0 && Height >= 1 && Count > 0, "a wall needs health, a count and a height of 1 m");
        TrackMistake.Unless(span.HasGroundAt(At) && span.HasGroundAt(At + (Count - 1) * Width), "a wall needs ground to stand on");
    }

    public override void Build(TrackSite site)
    {
        for (var i = 0; i < Count; i++)
        {
            var x = site.Start.X + At + i * Width;
            var foot = site.Surface.LowestBetween(x - Width / 2, x + Width / 2);
            var wall = site.Ground.Put(new RoverTrackObstacle { MaxHealth = Health }, new(x, foot), Width / 2).Object;
            wall.LocalScale = new(Scale);
            SleeperShapes.Of(wall).Add(new(new(-Width / 2, 0), new(Width / 2, Height)), wall.LocalPosition);
        }
    }
}
