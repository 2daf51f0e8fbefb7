namespace Dunetrekka.RaceRunner;

/// <summary>All that makes a race.</summary>
/// <param name="Mission">Gives the planet and the level of the parts.</param>
/// <param name="Seed">Of the driver's delays.</param>
public sealed record Attempt(string Mission, TrackPlan Track, List<RoverDataModelElement> Rover, IReadOnlyList<Order> Plan, int Seed = 0)
{
    /// <summary>Level of the parts, counted from 0.</summary>
    public int Level { get; init; } = MissionRover.LevelFor(Mission);

    /// <summary>Levels of the parts that have another one than the rest.</summary>
    public Dictionary<string, int> Levels { get; init; } = [];
}
