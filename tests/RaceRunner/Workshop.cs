using Newtonsoft.Json.Linq;

namespace Dunetrekka.RaceRunner;

/// <summary>Fills the parts' catalogue, as the start of the game does.</summary>
public static class Workshop
{
    static readonly PerRun<bool> isStocked = new(false);

    public static void Stock()
    {
        if (isStocked.Value) return;
        isStocked.Value = true;
        foreach (var id in PartBlueprints.All.Keys) RoverPartsManager.Instance.AddGameItem(new() { ID = id });
        RoverPartsManager.Instance.ApplyGameConfig(SubGameConfig.Parse(Compose().ToString()));
    }

    // Until the configuration is there: every part at its first level.
    static JObject Compose()
    {
        using var file = new StreamReader(typeof(Workshop).Assembly.GetManifestResourceStream("parts_config.json")!);
        var parts = JObject.Parse(file.ReadToEnd());
        var (document, properties) = (new JObject { ["parts_config"] = parts }, new JObject());
        document["parts_properties"] = properties;
        document["parts_progression_price"] = JObject.Parse("""{ "lvl_0": { "cost_common": "cards 1", "cost_rare": "cards 1", "cost_epic": "cards 1" } }""");
        foreach (var (id, values) in parts)
        {
            var known = new JObject();
            properties[id] = known;
            foreach (var name in new[] { "mass", "friction", "consumption", "timer", "health", "maxspeed", "power", "capacity" })
            {
                if (values![name] is not { } value) continue;
                known[name] = 1;
                if (name is "mass" or "friction" or "consumption" or "timer") continue;
                document["parts_progression_" + name] ??= new JObject();
                document["parts_progression_" + name]![id] = new JObject { ["lvl_0"] = value is JArray ? value[0] : value };
                ((JObject)values).Remove(name);
            }
            ((JObject)values!).Remove("copies");
        }
        return document;
    }
}
