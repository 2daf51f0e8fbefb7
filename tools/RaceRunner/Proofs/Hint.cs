using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>
/// The rover that a mission's hint shows, and how the hint's text asks to drive: a file in Hints, named like the mission. The hint's
/// picture is drawn from it, too.
/// </summary>
public sealed class Hint
{
    const string Folder = "tools/RaceRunner/Hints";

    /// <summary>What somebody with a little practice does where a sign stands, unless the text says better.</summary>
    const string Hurries = "boost", Slows = "22", Drives = "drive";

    /// <summary>Metres from a sign at which one begins and ends to do so.</summary>
    const float Before = -4, Behind = 24;

    static readonly Lazy<Dictionary<string, string>> pictures = new(() =>
        JsonConvert.DeserializeObject<Dictionary<string, Entry>>(File.ReadAllText(SourceTree.PathOf("content/catalogue/hints.json")))!.Values
            .Where(entry => entry.Mission is not null).ToDictionary(entry => entry.Mission!, entry => entry.Picture));

    /// <summary>As a <see cref="RoverDrawing"/>.</summary>
    public required string[] Rover { get; init; }

    /// <summary>What the text says to do at a sign: the words of an <see cref="Order"/> by the metres from the sign.</summary>
    public Dictionary<Warning, Dictionary<float, string>> Signs { get; init; } = [];

    /// <summary>The same for the last sign of its kind, where the text tells that place from the others.</summary>
    public Dictionary<Warning, Dictionary<float, string>> Last { get; init; } = [];

    [JsonIgnore]
    public string Mission { get; private set; } = "";

    /// <summary>Stands in the picture that was drawn from this rover.</summary>
    [JsonIgnore]
    public string Mark =>
        $"<!-- {Mission}: {string.Join(" / ", Rover.Select(row => string.Join(' ', row.Split(' ', StringSplitOptions.RemoveEmptyEntries))))} -->";

    [JsonIgnore]
    public bool IsDrawn =>
        SourceTree.PathOf($"content/art/{pictures.Value[Mission]}.svg") is var file && File.Exists(file) && File.ReadAllText(file).Contains(Mark);

    /// <summary>All missions with a hint.</summary>
    public static IEnumerable<string> Missions => pictures.Value.Keys;

    public static bool IsGiven(string mission) => pictures.Value.ContainsKey(mission);

    /// <exception cref="InvalidDataException">There is none.</exception>
    public static Hint Load(string mission)
    {
        var file = SourceTree.PathOf($"{Folder}/{mission}.json");
        if (!File.Exists(file)) throw new InvalidDataException($"there is no {Folder}/{mission}.json");
        var strict = new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error };
        var hint = JsonConvert.DeserializeObject<Hint>(File.ReadAllText(file), strict)!;
        hint.Mission = mission;
        return hint;
    }

    /// <summary>What somebody does who knows only the text and the signs.</summary>
    public List<Order> Plan(TrackPlan track)
    {
        var plan = new List<Order>();
        var signs = SignsOf(track.File).ToList();
        foreach (var (at, warns) in signs)
        {
            var last = signs.FindLast(sign => sign.Warns == warns).At == at ? Last.GetValueOrDefault(warns) : null;
            var words = last ?? Signs.GetValueOrDefault(warns) ?? new() { [Before] = Habit(warns), [Behind] = Drives };
            var orders = words.OrderBy(order => order.Key).Select(order => Order.Parse(at + order.Key, order.Value)).ToList();
            plan.RemoveAll(order => order.From >= orders[0].From);
            plan.AddRange(orders);
        }
        return plan;
    }

    /// <summary>Signs that it has orders for, but that don't stand on the track.</summary>
    public IEnumerable<Warning> MissingSigns(TrackFile track)
    {
        var standing = SignsOf(track).Select(sign => sign.Warns).ToList();
        // Where the last of a kind has its own orders, those for the others need another sign.
        return Last.Keys.Concat(Signs.Keys).Where(warns => !standing.Remove(warns));
    }

    static string Habit(Warning warns) =>
        warns is Warning.Jump or Warning.Deep or Warning.Ram or Warning.Brittle or Warning.Climb ? Hurries : Slows;

    static IEnumerable<(float At, Warning Warns)> SignsOf(TrackFile track) =>
        from laid in LaidStretch.AllOf(track)
        from sign in laid.Stretch.Things.OfType<SignThing>()
        select (laid.Start.X + sign.At, sign.Warns);

    sealed record Entry(string? Mission, string Picture);
}
