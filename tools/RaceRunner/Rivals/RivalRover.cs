using Dunetrekka.LocalCloud;

namespace Dunetrekka.RaceRunner;

/// <summary>A design that rivals drive on an endless mission.</summary>
public sealed record RivalRover(string Mission, string Name)
{
    public static IEnumerable<RivalRover> All => Files.Read<Rivals>(RivalSurvey.Table).Fields
        .SelectMany(mission => mission.Value.Rovers.Keys.Select(name => new RivalRover(mission.Key, name)));

    public List<SubclassRoverModelElement> Design => Files.Read<List<SubclassRoverModelElement>>($"server/rovers/{Name}.json");

    /// <summary>By somebody who has finished the planet. The others are driven with upgraded parts.</summary>
    public bool IsCopyable => new Belongings(Mission).HasPartsOf(Design);

    public Belongings Owner => new(Mission, isUpgraded: !IsCopyable);

    /// <summary>Whether it stands for the rover that a player has when the race opens.</summary>
    public bool IsOpening => All.First(rover => rover.Mission == Mission) == this;

    static ContentFolder Files => new(SourceTree.Content);

    public List<string> Objections()
    {
        var objections = Owner.Objections(Design).Distinct().ToList();
        var planet = MissionId.Planet(Mission);
        var areas = RoverDesigns.Open(Design).Select(part => part.Area).ToArray();
        if (areas.Index().Any(area => areas[..area.Index].Any(area.Item.Overlaps))) objections.Add("its parts overlap");
        if (!IsOpening) return objections;
        var stars = Workshop.Config.Locations[planet].OpenFarmingStars;
        var opening = MissionId.Campaign(Proof.Missions, planet).Select(mission => new Belongings(mission)).First(owned => owned.Stars >= stars);
        return opening.HasPartsOf(Design) ? objections : [.. objections, "a player lacks parts of it when the race opens"];
    }

    public Attempt Taking(Attempt attempt) => attempt with { Rover = RoverDesigns.Open(Design), Level = Owner.Level };

    public override string ToString() => $"{Mission}:{Name}";
}
