using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>How a mission is won or a chunk is passed: a file of the folder Solutions, named like its track.</summary>
public sealed class Solution
{
    public const string Folder = "tests/RaceRunner/Solutions";

    /// <summary>Of a mission: a <see cref="RoverDrawing"/>.</summary>
    public string[] Rover { get; init; } = [];

    /// <summary>Of a chunk: the mission whose rover passes it.</summary>
    public string? RoverOf { get; init; }

    /// <summary>The words of an <see cref="Order"/> by their place.</summary>
    public Dictionary<float, string> Plan { get; init; } = [];

    /// <summary>Another plan, for coins off the good line.</summary>
    public Dictionary<float, string>? Daring { get; init; }

    [JsonIgnore]
    public string Track { get; private set; } = "";

    public string Mission => RoverOf ?? Track;

    public List<SubclassRoverModelElement> Design => RoverOf is null ? RoverDrawing.Read(Rover) : Load(RoverOf).Design;

    /// <summary>Where the places of its plans count from.</summary>
    float Origin => RoverOf is null ? 0 : TrackPlan.LevelStart;

    public static bool Exists(string track) => File.Exists(PathOf(track));

    /// <exception cref="InvalidDataException">There is none.</exception>
    public static Solution Load(string track)
    {
        if (!Exists(track)) throw new InvalidDataException($"there is no {Folder}/{track}.json");
        var strict = new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error };
        var solution = JsonConvert.DeserializeObject<Solution>(File.ReadAllText(PathOf(track)), strict)!;
        solution.Track = track;
        return solution;
    }

    /// <summary>A chunk lies behind a start platform, and is driven without cargo.</summary>
    public Attempt Attempt(Trial trial = Trial.Solution, int seed = 0)
    {
        var rover = trial is Trial.Plain or Trial.Throttle ? MissionRover.For(Mission) : RoverDesigns.Open(Design.FindAll(IsAboard));
        var plan = trial == Trial.Throttle ? MissionDriver.ThrottleAlone
            : [.. (trial == Trial.Daring ? Daring ?? Plan : Plan).OrderBy(order => order.Key).Select(order => Order.Parse(Origin + order.Key, order.Value))];
        return new(Mission, LayTrack(), rover, plan, seed);
    }

    static string PathOf(string track) => SourceTree.PathOf($"{Folder}/{track}.json");

    bool IsAboard(SubclassRoverModelElement part) =>
        RoverOf is null || !RoverPartsManager.IsPackage(RoverPartsManager.Instance.GetGameItemByID(part.ID));

    TrackPlan LayTrack()
    {
        const float RunOut = 10;
        var plan = ResourcesManager.Instance.LoadPlan(Track) ?? throw new InvalidDataException($"there is no track \"{Track}\"");
        return RoverOf is null ? plan : TrackPlan.ForMission(plan.File, Planet.Load(Track.Split('/')[0]), Origin + plan.Length + RunOut);
    }
}
