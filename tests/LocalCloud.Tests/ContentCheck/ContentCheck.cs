using Newtonsoft.Json;

namespace Dunetrekka.LocalCloud.Tests;

/// <summary>Finds everything in the content that would stop or confuse the game, and says in which file and at which entry.</summary>
public sealed partial class ContentCheck
{
    readonly List<string> problems = [];
    readonly ContentFolder files;
    readonly GameContent content;
    readonly SubGameConfig config;
    readonly HashSet<string> skins, chests;

    ContentCheck(string folder)
    {
        files = new(folder);
        content = new(files, ConfigurationDocument.Compose(files));
        config = content.Config;
        skins = Catalogue("skins");
        chests = Catalogue("chests");
    }

    public static IReadOnlyList<string> Problems(string folder)
    {
        try
        {
            var check = new ContentCheck(folder);
            check.CheckParts();
            check.CheckPlanets();
            check.CheckMissions();
            check.CheckTasks();
            check.CheckRoads();
            check.CheckStore();
            check.CheckPacks();
            check.CheckStarter();
            check.CheckDailyOffers();
            check.CheckRivals();
            return [.. check.problems.Distinct()];
        }
        catch (Exception error) when (error is InvalidDataException or FormatException or JsonException)
        {
            return [error.Message];
        }
    }

    Entry At(string file, object name) => new(problems, file, name);

    HashSet<string> Catalogue(string name) => [.. files.Read($"catalogue/{name}.json").Properties().Select(record => record.Name)];

    /// <summary>The configuration and the built-in records name the same things.</summary>
    void NeedsSame(string file, IEnumerable<string> configured, string builtInFile, IEnumerable<string> builtIn)
    {
        var (left, right) = (configured.ToHashSet(), builtIn.ToHashSet());
        foreach (var id in left.Except(right)) At(file, id).Needs(false, $"{builtInFile} lacks it");
        foreach (var id in right.Except(left)) At(builtInFile, id).Needs(false, $"{file} lacks it");
    }

    /// <summary>Reads a reward or price, and looks up everything that it names.</summary>
    Goods Read(string text, Entry at)
    {
        Goods goods;
        try { goods = Goods.Parse(text); }
        catch (FormatException error)
        {
            at.Needs(false, error.Message);
            return new();
        }
        NeedsParts(goods.PartCards.Keys, at);
        NeedsSkins(goods.Skins, at);
        foreach (var mission in goods.Missions) at.Needs(config.Missions.ContainsKey(mission), $"there is no mission {mission}");
        foreach (var pack in goods.Packs) at.Needs(config.PartPacks.ContainsKey(pack), $"there is no pack {pack}");
        return goods;
    }

    void NeedsCurrency(string text, Entry at, string what) => at.Needs(Read(text, at).Currencies.Count > 0, $"{what} holds no currency");

    void NeedsParts(IEnumerable<string> ids, Entry at)
    {
        foreach (var id in ids) at.Needs(config.PartsConfig.ContainsKey(id), $"there is no part {id}");
    }

    void NeedsSkins(IEnumerable<string> ids, Entry at)
    {
        foreach (var id in ids) at.Needs(skins.Contains(id), $"there is no skin {id}");
    }
}
