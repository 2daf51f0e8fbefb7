using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>The sections of the configuration that follow from "parts_config", where all values of a part stand together.</summary>
static class PartSections
{
    const string Parts = "parts_config", Properties = "parts_properties", Table = "parts_progression_";

    static readonly string[] steady = ["mass", "friction", "consumption", "timer"];

    /// <summary>Values by level: the first one, and how much each level adds.</summary>
    static readonly string[] growing = ["health", "maxspeed", "power", "capacity"];

    public static IEnumerable<string> Names => growing.Append("amount").Select(value => Table + value).Append(Properties);

    public static void Fill(JObject document)
    {
        foreach (var section in Names) document[section] = new JObject();
        var levels = ((JObject)document[Table + "price"]!).Count;
        foreach (var (part, values) in (JObject)document[Parts]!)
            try { Fill(document, part, (JObject)values!, levels); }
            catch (Exception error) { throw new InvalidDataException($"config/{Parts}.json: {part}: {error.Message}", error); }
    }

    static void Fill(JObject document, string part, JObject values, int levels)
    {
        var extra = document["parts_config_extra"]![part];
        var properties = new JObject { ["toolbarcomponent"] = 1 };
        foreach (var value in steady.Concat(growing))
        {
            if (values.ContainsKey(value)) properties[value] = 1;
            // In capitals it can stand beside the same name in small letters: extras also change what a part has anyway.
            if (extra?[value] != null) properties[value.ToUpperInvariant()] = 2;
        }
        foreach (var value in growing)
            if (Take(values, value) is { } numbers)
                document[Table + value]![part] = ByLevel(level => numbers[0] + level * numbers.ElementAtOrDefault(1));
        if (Take(values, "copies") is { } copies)
        {
            properties["amount"] = 1;
            var first = (int)values["amount"]!;
            document[Table + "amount"]![part] = ByLevel(level => level == 0 ? first - 1 : copies.Count(at => at == level));
        }
        document[Properties]![part] = properties;

        JObject ByLevel(Func<int, int> value) =>
            new(Enumerable.Range(0, levels).Select(level => new JProperty(PartRules.LevelKey(level), value(level))));
    }

    /// <summary>Removes a part's value, which is a number or several, and returns it.</summary>
    static int[]? Take(JObject values, string name)
    {
        var value = values[name];
        values.Remove(name);
        return value is JArray ? value.ToObject<int[]>() : value == null ? null : [(int)value];
    }
}
