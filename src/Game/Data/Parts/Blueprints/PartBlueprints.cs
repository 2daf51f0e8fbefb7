using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>
/// Reads how parts are made. A part's file in content/parts names its kind and says only in what it differs from that kind's
/// file in content/part_kinds, which may build on another kind in turn.
/// </summary>
public static class PartBlueprints
{
    const float MassPerCell = 5;

    static readonly JsonLoadSettings strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };
    static readonly JsonMergeSettings replacing = new() { MergeArrayHandling = MergeArrayHandling.Replace };
    static readonly JsonSerializer serializer = JsonSerializer.Create(new()
    {
        MissingMemberHandling = MissingMemberHandling.Error, Converters = { new ShortFormConverter() },
    });

    static readonly PerRun<IReadOnlyDictionary<string, PartBlueprint>> all = new(() =>
        App.Assets.List("parts").ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => Read(file, App.Assets.Text(file))));

    static readonly PerRun<Blueprint> pilot = new(() => Read<Blueprint>("pilot.json", () => Open("pilot.json")));

    /// <summary>By the ids of the parts.</summary>
    public static IReadOnlyDictionary<string, PartBlueprint> All => all.Value;

    /// <summary>The driver as he sits in a cockpit. Its middle is his middle too.</summary>
    public static Blueprint Pilot => pilot.Value;

    /// <param name="file">Its name is the part's id.</param>
    public static PartBlueprint Read(string file, string description) => Read<PartBlueprint>(file, () =>
    {
        var part = OnItsKind(JObject.Parse(description, strict));
        part["art"] ??= Path.GetFileNameWithoutExtension(file)["part_".Length..];
        var cells = part["cells"] ??= new JArray(1, 1);
        var bodies = (JObject)(part["bodies"] ??= new JObject());
        var body = bodies[PartBlueprint.MainBody] ??= new JObject();
        body["mass"] ??= MassPerCell * (int)cells[0]! * (int)cells[1]!;
        body["shapes"] ??= new JArray(new JObject { ["box"] = cells });
        body["connections"] ??= new JArray("left", "right", "top", "bottom");
        ShareMass([.. bodies.PropertyValues().Where(each => each["mass"] != null)]);
        return part;
    });

    /// <summary>Lets a part weigh as many kilograms as the configuration says; each of its bodies has its share of them.</summary>
    static void ShareMass(List<JToken> bodies)
    {
        var whole = bodies.Sum(body => (float)body["mass"]!);
        foreach (var body in bodies) body["mass"] = (float)body["mass"]! / whole * PhysicPresets.MASS_MODIFIER;
    }

    /// <summary>What a description says, over what its kind says.</summary>
    static JObject OnItsKind(JObject description)
    {
        if ((string?)description["kind"] is not { } kind) return description;
        var whole = OnItsKind(Open($"part_kinds/{kind}.json"));
        whole.Merge(description, replacing);
        return whole;
    }

    static JObject Open(string file) => JObject.Parse(App.Assets.Text(file), strict);

    static T Read<T>(string file, Func<JObject> open) where T : Blueprint
    {
        try
        {
            var blueprint = open().ToObject<T>(serializer)!;
            blueprint.Check();
            return blueprint;
        }
        catch (Exception error) when (error is JsonException or FormatException or IOException)
        {
            throw new InvalidDataException($"{file}: {error.Message}", error);
        }
    }
}
