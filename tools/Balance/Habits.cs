using Dunetrekka.LocalCloud;

namespace Dunetrekka.Balance;

/// <summary>
/// Somebody who plays a while every evening: collects what is free, opens chests, upgrades what can be upgraded, and drives a task,
/// the next mission, an old one for more stars, or an endless race. Never buys anything for money, and watches no ads.
/// </summary>
sealed class Habits(Services services, RaceTable races, Random random)
{
    const int MenuSeconds = 40;
    const int BuildingSeconds = 60;
    const int KeycardsForChests = 5;
    const int CrystalsToSpare = 100;

    readonly Dictionary<string, int> tries = [];

    public Dictionary<string, TimeSpan> PlanetsOpened { get; } = [];
    public TimeSpan Played { get; private set; }
    public int Races { get; private set; }
    public int Upgrades { get; private set; }
    public int Stars => Player.company_missions!.Sum(mission => mission.stars);

    /// <summary>The play time and the number of races before the first upgrade.</summary>
    public (TimeSpan Played, int Races)? FirstUpgrade { get; private set; }

    Profile Player => services.Profile;
    SubGameConfig Config => services.Content.Config;

    public void Play(TimeSpan time)
    {
        services.Do("profile_login()");
        services.Do("profile_get_daily_deals_config()");
        services.Claim("profile_get_farming_tournament_reward()");
        if (Player.opened_update_rewards!.Count == 0) services.Claim("profile_get_update_reward()");
        for (var end = services.Now + time; services.Now < end;)
        {
            services.Do("profile_get_farming_missions_config()");
            Collect();
            Shop();
            Upgrade();
            Drive();
        }
    }

    /// <summary>Upgrades of the parts in use that only wait for coins, and those that wait for cards.</summary>
    public (int Coins, int Cards) Waiting()
    {
        var parts = races.Best(Player).Where(part => part.level < services.Content.Levels.Top).ToList();
        var cards = parts.Count(part => FreeCards(part) < Price(part).Cards);
        return (parts.Count(part => FreeCards(part) >= Price(part).Cards && !CanPay(Price(part))), cards);
    }

    void Collect()
    {
        foreach (var stage in Config.RewardsRoad.Keys.Where(stage => stage <= Stars).Except(Player.opened_stars_rewards!).ToList())
        {
            var packs = services.Claim($"profile_get_starroad_reward(stars:{stage})").SelectMany(reward => reward.part_packs).ToList();
            if (packs.Count > 0) Open(packs);
        }
        foreach (var mission in Player.company_missions!) PlanetsOpened.TryAdd(MissionId.Planet(mission.ID), Played);
        foreach (var part in Player.rover_parts!.Select(part => part.ID).Except(Player.seemed_parts!).ToList())
            services.Claim($"profile_get_seemed_part_reward(roverpart_id:'{part}')");
        CollectTasks();
    }

    void CollectTasks()
    {
        foreach (var slot in Player.agendas_config!.unlocked_slots.ToList())
        {
            services.Claim($"profile_get_agenda_slot_reward(slot_id:'{slot}')");
            var medals = Player.agendas_config.opened_slots.Sum(id => Config.Agendas[TaskRules.TaskOf(id)].Medals);
            var gifts = Config.AgendasRewards[Player.agendas_config.rewards_road].Keys.Where(gift => gift <= medals);
            foreach (var gift in gifts.Except(Player.agendas_config.opened_rewards).ToList())
                services.Claim($"profile_get_agenda_road_reward(medals:{gift})");
        }
    }

    void Shop()
    {
        var deals = Player.daily_deals_config!;
        foreach (var price in deals.slots_prices.Where(price => deals.active_slots.Contains(price.ID)).ToList())
            if (price.currency.count == 0 || IsWanted(deals.slots.Find(slot => slot.ID == price.ID)!, price.currency))
                services.Claim($"profile_get_daily_deals_reward(deal_id:'{price.ID}')");
        var special = Config.SpecialPartPacks.GetAt(0);
        var lacksParts = SubGameConfig.Ids(special.Value.ContainsParts).Except(Player.rover_parts!.Select(part => part.ID)).Any();
        if (lacksParts && PlanetsOpened.Count > 1 && CanPay(Goods.Parse(special.Value.Price)))
            services.Claim($"profile_get_special_part_packs_reward(part_pack_id:'{special.Key}')");
        if (!lacksParts && services.Balance(CurrencyTypes.CRYSTALS) >= CrystalsToSpare)
            services.Claim("profile_exchange_currency(pack_id:'keycards_pack_2')");
        while (services.Balance(CurrencyTypes.KEYCARDS) >= KeycardsForChests)
        {
            var packs = Player.available_part_packs!.Where(pack => Config.PartPacks[pack.ID].FirstPrice != "").ToList();
            Open(Enumerable.Repeat(packs[random.Next(packs.Count)].ID, KeycardsForChests));
        }
    }

    /// <summary>Cards for a part in use, while there are coins to spare, or for any part when there are plenty.</summary>
    bool IsWanted(Reward deal, SubclassCurrency price)
    {
        var isUseful = races.Best(Player).Any(part => deal.part_cards.Exists(cards => cards.ID == part.ID));
        return price.ID == "coins" && services.Balance(CurrencyTypes.COINS) >= (isUseful ? 2 : 5) * price.count;
    }

    void Open(IEnumerable<string> packs) => services.Claim($"profile_get_part_packs_reward(part_pack_ids:{List(packs)})");

    /// <summary>The parts in use come first; others only when none of those waits for coins.</summary>
    void Upgrade()
    {
        while ((Next(races.Best(Player)) ?? (Waiting().Coins == 0 ? Next(Player.rover_parts!) : null)) is { } part)
        {
            services.Do($"profile_upgrade_part(roverpart_id:'{part.ID}')");
            FirstUpgrade ??= (Played, Races);
            Upgrades++;
        }

        SubclassPartInfo? Next(IEnumerable<SubclassPartInfo> parts) => parts
            .Where(part => part.level < services.Content.Levels.Top && FreeCards(part) >= Price(part).Cards && CanPay(Price(part)))
            .MinBy(part => Price(part).Currencies.GetValueOrDefault(CurrencyTypes.COINS));
    }

    void Drive()
    {
        var open = Player.company_missions!.Where(mission => mission.stars < 3).OrderBy(mission => races.Demand(mission.ID)).ToList();
        var tasks = Player.agendas_config!;
        var task = tasks.active_slots.Except(tasks.unlocked_slots).Except(tasks.opened_slots).FirstOrDefault();
        var mood = random.NextDouble();
        if (task != null && mood < 0.25) DriveMission(TaskOf(task).MissionId, task);
        else if (open.Count > 0 && (mood < 0.8 || Player.farming_missions!.Count == 0)) DriveMission(open[0].ID);
        else if (open.Count > 1 && mood < 0.9) DriveMission(open[random.Next(1, open.Count)].ID);
        else DriveEndless(Player.farming_missions![random.Next(Player.farming_missions.Count)]);
    }

    void DriveMission(string mission, string? task = null)
    {
        tries[mission] = tries.GetValueOrDefault(mission) + 1;
        var race = races.Drive(mission, races.Strength(Player), tries[mission]);
        Pass(race, tries[mission] % 3 == 1 ? BuildingSeconds : 0);
        if (!race.IsWin)
        {
            services.Claim($"profile_exit_company_mission({Run(mission, race)}, exit_type:'PilotDown')");
            return;
        }
        var packages = SubGameConfig.Ids(Config.Missions[mission].Partpackages);
        var health = packages.Select(package => (int)Math.Round(services.Content.Levels.FullHealth(package) * race.Health));
        services.Claim($"profile_finish_company_mission({Run(mission, race)}, real_pos:{{ x:0, y:0 }}, "
            + $"partpackages:{List(packages)}, partpackages_health:[{string.Join(", ", health)}])");
        if (task != null && IsDone(TaskOf(task), race)) services.Do($"profile_unlock_agenda_slot(slot_id:'{task}')");
    }

    void DriveEndless(SubclassFarmingMissionProgress mission)
    {
        var race = races.DriveEndless(mission.ID, races.Strength(Player), mission.record_position.x / 100.0);
        Pass(race);
        services.Claim($"profile_exit_farming_mission({Run(mission.ID, race)}, exit_type:'PilotDown')");
    }

    static bool IsDone(SubAgenda task, RaceResult race) => task.TaskType switch
    {
        TaskTypes.FullHealth => race.Health > 0.97,
        TaskTypes.TimeMission => race.Seconds <= task.Timer,
        _ => true,
    };

    static string Run(string mission, RaceResult race)
    {
        var found = race.Found.Select(item => $"{{ ID:'{item.Key}', count:{item.Value} }}");
        return $"mission_id:'{mission}', cur_times:[{(int)(race.Seconds * 100)}], currencies:[{string.Join(", ", found)}], "
            + $"cur_position:{{ x:{(int)(race.Metres * 100)}, y:0 }}";
    }

    static string List(IEnumerable<string> ids) => $"[{string.Join(", ", ids.Select(id => $"'{id}'"))}]";

    void Pass(RaceResult race, int building = 0)
    {
        var time = TimeSpan.FromSeconds(race.Seconds + building + MenuSeconds);
        services.Now += time;
        Played += time;
        Races++;
    }

    SubAgenda TaskOf(string slot) => Config.Agendas[TaskRules.TaskOf(slot)];

    Goods Price(SubclassPartInfo part) => services.Content.Levels.Price(part.ID, part.level + 1);

    int FreeCards(SubclassPartInfo part) =>
        Player.part_cards!.Find(cards => cards.ID == part.ID)!.count - services.Content.Levels.CardsTo(part.ID, part.level);

    bool CanPay(Goods price) => price.Currencies.All(item => services.Balance(item.Key) >= item.Value);
}
