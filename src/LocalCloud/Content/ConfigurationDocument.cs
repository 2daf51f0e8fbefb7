using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>The game configuration as it is served: all files of "config" in one object, and what follows from them filled in.</summary>
static class ConfigurationDocument
{
    const string UpdateRewards = "update_rewards";

    public static string Compose(ContentFolder content)
    {
        var document = new JObject();
        foreach (var section in Sections.Except(PartSections.Names))
            document[section] = section == UpdateRewards ? PresentForUpdate() : content.Read($"config/{section}.json");
        PartSections.Fill(document);
        var offers = (JObject)document["weekly_offers"]!;
        var missions = ((JObject)document["missions"]!).Properties().Select(mission => mission.Name).ToList();
        foreach (var (id, location) in (JObject)document["locations"]!)
        {
            location!["missionscount"] = MissionId.Campaign(missions, id).Count();
            if (location["farmingrewards"] is JObject rewards) location["farmingrewards"] = rewards.ToString(Formatting.None);
        }
        foreach (var (id, product) in (JObject)document["native_store"]!)
            if (offers[id] is { } offer) product!["reward"] = offer["reward"];
        return document.ToString(Formatting.None);
    }

    static JObject PresentForUpdate() =>
        new() { [$"{GameVersion.Code}"] = $"r_crystals {GameVersion.UpdateCrystals}" };

    static IEnumerable<string> Sections =>
        typeof(SubGameConfig).GetProperties().Select(section => section.GetCustomAttribute<JsonPropertyAttribute>()!.PropertyName!);
}
