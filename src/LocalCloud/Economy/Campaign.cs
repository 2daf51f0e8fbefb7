namespace Dunetrekka.LocalCloud;

sealed class Campaign(GameContent content, Rewards rewards)
{
    public void Select(Player player, string mission)
    {
        Record(player, mission);
        player.Mission = mission;
        var wanted = SubGameConfig.Ids(content.Config.Missions[mission].Partpackages).ToList();
        player.Rover.RemoveAll(placed => content.IsPackage(placed.ID) && !wanted.Remove(placed.ID));
    }

    public List<Reward> Finish(Player player, RunReport run, List<string> packages, List<int> health)
    {
        var record = Record(player, run.Mission);
        var config = content.Config.Missions[run.Mission];
        var first = !record.completed;
        Book(player, record, run);
        if (first)
        {
            record.completed = true;
            record.record_position = run.Position;
            record.best_times = run.Times;
        }
        else if (run.Times.Count > 0 && (record.best_times!.Count == 0 || run.Times[^1] < record.best_times[^1]))
            record.best_times = run.Times;

        var stars = Math.Min(config.MaxStars, RaceRules.Stars(health.Sum(), packages.Sum(content.Levels.FullHealth)));
        var complete = record.stars < RaceRules.MostStars && stars == RaceRules.MostStars;
        record.stars = Math.Max(record.stars, stars);
        var won = Goods.Parse(first ? config.FirstWinReward : "");
        won.Stars = stars;
        List<Reward> given = [rewards.Give(player, won, run.Mission)];
        if (complete) given.Add(rewards.Give(player, config.ThreeStarsReward, run.Mission));

        var missions = MissionId.Campaign(content.Config.Missions.Keys, MissionId.Planet(run.Mission)).ToList();
        var next = missions.IndexOf(run.Mission) + 1;
        if (next < missions.Count) Rewards.Unlock(player, missions[next]);
        return given;
    }

    public void Exit(Player player, RunReport run)
    {
        var record = Record(player, run.Mission);
        Book(player, record, run);
        // How soon a run was given up is no best time of a mission that was finished before.
        if (record.completed || run.Position.x <= record.record_position!.x) return;
        record.record_position = run.Position;
        record.best_times = run.Times;
    }

    /// <summary>The extras for watching an ad after a finish.</summary>
    public List<Reward> GiveExtra(Player player, string mission, ExtraAdRewardType kinds)
    {
        var record = Record(player, mission);
        var config = content.Config.Missions[mission];
        var given = new List<Reward>();
        if (kinds.HasFlag(ExtraAdRewardType.FirstWinReward) && record.completed && player.ExtraRewards.Add(mission + ":1"))
            given.Add(rewards.Give(player, config.FirstWinAdReward, mission));
        if (kinds.HasFlag(ExtraAdRewardType.ThreeStarsReward) && record.stars == RaceRules.MostStars && player.ExtraRewards.Add(mission + ":2"))
            given.Add(rewards.Give(player, config.ThreeStarsAdReward, mission));
        return given;
    }

    /// <summary>What was picked up on the way. On the Christmas planet everything is a bell.</summary>
    public void Credit(Player player, RunReport run)
    {
        if (content.Biome(run.Mission).PaysInBells()) player.Credit(CurrencyTypes.XMAS_BELL, run.Found.Values.Sum());
        else foreach (var (currency, amount) in run.Found) player.Credit(currency, amount);
    }

    void Book(Player player, SubclassMissionProgress record, RunReport run)
    {
        Credit(player, run);
        record.total_coins += run.Found.GetValueOrDefault(CurrencyTypes.COINS);
        record.total_mileage += run.Position.x;
        record.total_time += run.Times.LastOrDefault();
        record.last_positions = run.After(record.last_positions!);
    }

    static SubclassMissionProgress Record(Player player, string mission) =>
        player.Missions.GetValueOrDefault(mission) ?? throw new Refusal($"the mission {mission} is locked");
}
