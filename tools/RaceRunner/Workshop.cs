using Dunetrekka.LocalCloud;

namespace Dunetrekka.RaceRunner;

/// <summary>Fills the parts' catalogue with the values that the services hand out, unless that has been done.</summary>
public static class Workshop
{
    public static SubGameConfig Config => SubGameConfig.Parse(ConfigurationDocument.Compose(new(App.Setup.ContentFolder)));

    public static void Stock()
    {
        var parts = RoverPartsManager.Instance;
        if (parts.GetAllItemsID().Count > 0) return;
        AssetLoader.LoadDataItemAssets("parts", parts);
        parts.ApplyGameConfig(Config);
    }

    /// <summary>Fills the catalogues of planets and missions too, unless that has been done.</summary>
    public static void StockMissions()
    {
        var planets = GameLocationsManager.Instance;
        var missions = GameMissionsManager.Instance;
        if (missions.GetAllItemsID().Count > 0) return;
        Stock();
        AssetLoader.LoadDataItemAssets("catalogue/planets.json", planets);
        AssetLoader.LoadDataItemAssets("catalogue/missions.json", missions);
        planets.ApplyGameConfig(Config);
        missions.ApplyGameConfig(Config);
    }

    /// <summary>Lets the player own all parts at a level, counted from 0.</summary>
    public static void Own(int level)
    {
        Stock();
        CoreData.BasicUserProgress = new(new() { rover_parts = [.. AllParts(level)] });
    }

    /// <summary>Lets the player own all parts at a level, and makes a mission the current one.</summary>
    /// <param name="design">What stands in both garages.</param>
    /// <param name="levels">Of the parts that have another one.</param>
    public static void Visit(string mission, int level, List<SubclassRoverModelElement>? design = null, Dictionary<string, int>? levels = null)
    {
        StockMissions();
        CoreData.BasicUserProgress = new(new()
        {
            rover_parts = [.. AllParts(level, levels)], company_missions = [new() { ID = mission }], company_mission_selected = mission,
            garage_1 = design, garage_2 = design,
        });
    }

    /// <summary>Makes an endless mission the player's current one, in the week of a seed.</summary>
    public static void VisitEndless(string mission, int seed)
    {
        var progress = CoreData.BasicUserProgress!;
        progress.FarmingMissions.Value[mission] = new(new() { ID = mission, complete_time = seed, last_positions = [], record_position = new() });
        progress.ActiveFarmingMissionID.Value = mission;
        GameModeManager.Instance.SetUserActivityState(UserActivityGameState.Farming);
    }

    /// <summary>Gives all copies of a part another value, before a race begins.</summary>
    /// <param name="id">Without "part_".</param>
    public static void Tune(string id, RoverPartProperties property, int value)
    {
        Stock();
        var part = RoverPartsManager.Instance.GetGameItemByID("part_" + id);
        var byLevel = new Dictionary<string, int> { ["lvl_0"] = value };
        switch (property)
        {
            case RoverPartProperties.Mass: part.Mass = value; break;
            case RoverPartProperties.Friction: part.Friction = value; break;
            case RoverPartProperties.Consumption: part.Consumption = value; break;
            case RoverPartProperties.Timer: part.Timer = value; break;
            case RoverPartProperties.Health: part.Health = byLevel; break;
            case RoverPartProperties.Power: part.Power = byLevel; break;
            case RoverPartProperties.MaxSpeed: part.Maxspeed = byLevel; break;
            case RoverPartProperties.Capacity: part.Capacity = byLevel; break;
            default: throw new ArgumentOutOfRangeException(nameof(property), property, null);
        }
    }

    static IEnumerable<SubclassPartInfo> AllParts(int level, Dictionary<string, int>? levels = null) =>
        from part in RoverPartsManager.Instance.GetAllItemsID()
        select new SubclassPartInfo { ID = part, level = levels?.GetValueOrDefault(part, level) ?? level };
}
