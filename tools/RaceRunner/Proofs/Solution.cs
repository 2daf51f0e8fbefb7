using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>How a mission is won or a chunk is passed: a file below Solutions, named like its track, such as l2/l2_m3.json.</summary>
public sealed class Solution
{
    const string Folder = "tools/RaceRunner/Solutions";

    /// <summary>Metres, more than any solution gets.</summary>
    const float EndlessLength = 4000;

    /// <summary>How badly somebody may follow a plan.</summary>
    const float Metres = 3, Slower = 0.85f, Faster = 1.2f;

    /// <summary>The rover that wins a mission, as a <see cref="RoverDrawing"/>.</summary>
    public string[] Rover { get; init; } = [];

    /// <summary>For a chunk or an endless mission: the mission whose rover drives it, without cargo.</summary>
    public string? RoverOf { get; init; }

    /// <summary>The words of an <see cref="Order"/> by their place.</summary>
    public Dictionary<float, string> Plan { get; init; } = [];

    /// <summary>Another plan, for coins off the good line.</summary>
    public Dictionary<float, string>? Daring { get; init; }

    [JsonIgnore]
    public string Track { get; private set; } = "";

    public string Mission => RoverOf ?? Track;

    public List<SubclassRoverModelElement> Design => RoverOf is null ? RoverDrawing.Read(Rover) : Load(RoverOf).Design;

    /// <exception cref="InvalidDataException">There is none.</exception>
    public static Solution Load(string track)
    {
        var file = FileOf(track);
        if (!File.Exists(SourceTree.PathOf(file))) throw new InvalidDataException($"there is no {file}");
        var strict = new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error };
        var solution = JsonConvert.DeserializeObject<Solution>(File.ReadAllText(SourceTree.PathOf(file)), strict)!;
        solution.Track = track;
        return solution;
    }

    /// <summary>A chunk is laid behind a start platform, and an endless mission in the week of the seed, each chunk with its plan.</summary>
    public Attempt Attempt(Trial trial = Trial.Solution, int seed = 0)
    {
        var rover = trial switch
        {
            Trial.Plain or Trial.Newcomer => MissionRover.For(Mission),
            Trial.Recipe => RoverDesigns.Open(RecipeRover.For(Mission)),
            Trial.Hint or Trial.Heedless => RoverDesigns.Open(RoverDrawing.Read(Hint.Load(Mission).Rover)),
            _ => RoverDesigns.Open(Design.FindAll(IsAboard)),
        };
        var track = ResourcesManager.Instance.LoadPlan(Track) ?? throw new InvalidDataException($"there is no track \"{Track}\"");
        var plan = Orders(trial, Track.Contains('/') ? TrackPlan.LevelStart : 0).ToList();
        if (Track.Contains('/')) track = Join([track], TrackPlan.LevelStart + track.Length);
        else if (track.Library is { } library)
        {
            var order = new ChunkOrder(ChunkLibrary.Difficulties, library.Groups, seed);
            var pieces = new List<TrackPlan> { track };
            var end = track.Length;
            for (; end < EndlessLength; end += pieces[^1].Length)
            {
                pieces.Add(order.Next());
                plan.AddRange([new(end), .. Load(pieces[^1].File.Name).Orders(trial, end)]);
            }
            track = Join(pieces, end);
        }
        var attempt = new Attempt(Mission, track, rover, plan, seed)
        {
            Levels = trial == Trial.Unlucky ? new Belongings(Mission).PaidLevels : [],
        };
        return trial switch
        {
            Trial.Early => attempt with { Plan = plan.ConvertAll(order => order with { From = order.From - Metres }) },
            Trial.Late => attempt with { Plan = plan.ConvertAll(order => order with { From = order.From + Metres }) },
            Trial.Slower => attempt with { Plan = plan.ConvertAll(order => order with { Speed = order.Speed * Slower }) },
            Trial.Faster => attempt with { Plan = plan.ConvertAll(order => order with { Speed = order.Speed * Faster }) },
            Trial.Weaker => attempt with { Level = attempt.Level - 1 },
            Trial.Newcomer => attempt with { Plan = MissionDriver.ThrottleAlone },
            Trial.Throttle => attempt with { Plan = Held(RaceInput.Gas, seed) },
            Trial.Recipe => attempt with { Plan = Held(RaceInput.Gas | RaceInput.Boost, seed) },
            Trial.Hint => attempt with { Plan = Hint.Load(Mission).Plan(track) },
            Trial.Heedless => attempt with { Plan = [] },
            _ => attempt,
        };
    }

    /// <summary>Whether a trial differs from the solution at all. A rover that needs no plan can't follow it badly.</summary>
    public bool Changes(Trial trial) => trial switch
    {
        Trial.Early or Trial.Late => Plan.Count > 0,
        Trial.Slower or Trial.Faster => Orders(trial, origin: 0).Any(order => float.IsFinite(order.Speed)),
        Trial.Weaker => MissionRover.LevelFor(Mission) > 0,
        Trial.Hint or Trial.Heedless => Hint.IsGiven(Mission),
        _ => true,
    };

    /// <summary>Each seed but the first lets go once, soon after the start, so that no two runs are alike.</summary>
    static Order[] Held(RaceInput keys, int seed)
    {
        const float Step = 3;
        var plan = new Order[] { new(float.MinValue) { Pedals = keys } };
        return seed == 0 ? plan : [.. plan, new(seed * Step) { Pedals = RaceInput.None }, new((seed + 1) * Step) { Pedals = keys }];
    }

    static string FileOf(string track) => track.Contains('/') ? $"{Folder}/{track}.json" : $"{Folder}/{track.Split('_')[0]}/{track}.json";

    bool IsAboard(SubclassRoverModelElement part) =>
        RoverOf is null || !RoverPartsManager.IsPackage(RoverPartsManager.Instance.GetGameItemByID(part.ID));

    /// <param name="origin">Where the places of the plan count from.</param>
    IEnumerable<Order> Orders(Trial trial, float origin) =>
        (trial == Trial.Daring ? Daring ?? Plan : Plan).OrderBy(order => order.Key)
            .Select(order => Order.Parse(origin + order.Key, order.Value));

    /// <summary>Makes a track with a finish of pieces that have none.</summary>
    TrackPlan Join(List<TrackPlan> pieces, float end)
    {
        const float RunOut = 10;
        var planet = Planet.Load(GameLocationsManager.Instance.GetLocationByMissionID(Mission)!.Background);
        return TrackPlan.ForMission(new() { Idea = Track, Stretches = [.. pieces.SelectMany(piece => piece.File.Stretches)] },
            planet, end + RunOut);
    }
}
