namespace Dunetrekka.LocalCloud.Tests;

public sealed partial class ContentCheck
{
    static readonly string[] missionsNamedByTheGame = ["l1_m1", "l1_m2", "l1_m5"];

    void CheckPlanets()
    {
        const string Locations = "config/locations";
        NeedsSame(Locations, config.Locations.Keys, "catalogue/planets", Catalogue("planets"));
        foreach (var (planet, values) in config.Locations)
        {
            var at = At(Locations, planet);
            at.Needs(values.MissionsCount > 0, "it has no missions");
            at.Needs(values.Gravity < 0, "gravity must point down");
            var opened = Read(config.RewardsRoad.GetValueOrDefault(values.StarsForOpen, ""), at).Missions.Select(MissionId.Planet);
            at.Needs(planet == config.Locations.GetAt(0).Key || opened.Contains(planet),
                $"stage {values.StarsForOpen} of rewards_road must open it");
            at.Needs(content.Rivals.Fields.ContainsKey(MissionId.Endless(planet)), "server/rivals lacks its field");
            var tiers = Tournament.Rewards(values);
            at.Needs(tiers.Count > 0 && tiers.Keys.SequenceEqual(tiers.Keys.Order()), "farmingrewards needs places in rising order");
            foreach (var (place, reward) in tiers)
                at.Needs(Read(reward, at) is { Currencies.Count: > 0, PartCards.Count: 0, Skins.Count: 0, Packs.Count: 0 },
                    $"place {place} must give currencies only");
        }
    }

    void CheckMissions()
    {
        const string Missions = "config/missions";
        var endless = config.Locations.Keys.Select(MissionId.Endless).ToList();
        NeedsSame(Missions, config.Missions.Keys.Union(endless), "catalogue/missions", Catalogue("missions"));
        var builtIn = files.Read("catalogue/missions.json");
        foreach (var id in missionsNamedByTheGame) At(Missions, id).Needs(config.Missions.ContainsKey(id), "it is missing");
        foreach (var (mission, values) in config.Missions.ExceptBy(endless, mission => mission.Key))
        {
            var at = At(Missions, mission);
            at.Needs(config.Locations.ContainsKey(MissionId.Planet(mission)), "its id must begin with its planet's");
            at.Needs(values.MaxStars is > 0 and <= RaceRules.MostStars, $"it needs 1 to {RaceRules.MostStars} stars");
            var packages = SubGameConfig.Ids(values.Partpackages);
            at.Needs(packages.Length > 0 && packages.All(content.IsPackage), "partpackages must name packages, and at least one");
            At("catalogue/missions", mission).Needs((float?)builtIn[mission]?["length"] > 0, "it needs a length");
            NeedsPlainReward(values.FirstWinReward, at, "firstwinreward");
            NeedsPlainReward(values.ThreeStarsReward, at, "threestarsreward");
            NeedsPlainReward(values.FirstWinAdReward, at, "firstwinadreward");
            NeedsPlainReward(values.ThreeStarsAdReward, at, "threestarsadreward");
        }
    }

    /// <summary>The results of a race show a currency, and open no packs.</summary>
    void NeedsPlainReward(string text, Entry at, string what)
    {
        NeedsCurrency(text, at, what);
        at.Needs(Read(text, at).Packs.Count == 0, $"{what} holds a part pack");
    }

    void CheckTasks()
    {
        foreach (var (id, task) in config.Agendas)
        {
            var at = At("config/agendas", id);
            at.Needs(task.TaskType is not (TaskTypes.EnterGame or TaskTypes.TestDrive), "the game never completes such a task");
            at.Needs(task.TaskType != TaskTypes.TimeMission || task.Timer > 0, "it needs a timer");
            at.Needs(config.Missions.ContainsKey(task.MissionId), $"there is no mission {task.MissionId}");
            at.Needs(task.Medals > 0, "it needs medals");
            NeedsCurrency(task.Reward, at, "the reward");
        }
        const string Roads = "config/agendas_rewards";
        At(Roads, "roads").Needs(config.AgendasRewards.Count > 0, "there must be one");
        foreach (var (road, gifts) in config.AgendasRewards)
        {
            At(Roads, road).Needs(gifts.Count > 0, "it has no gifts");
            foreach (var gift in gifts.Values) Read(gift, At(Roads, road));
        }
    }
}
