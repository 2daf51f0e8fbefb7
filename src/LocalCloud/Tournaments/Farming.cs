namespace Dunetrekka.LocalCloud;

/// <summary>Endless missions, and the weekly tournament on each.</summary>
sealed class Farming(GameContent content, Campaign campaign, Rewards rewards, Boards boards)
{
    /// <summary>
    /// Opens new missions and renews those whose week is over. That happens only when the client asks for them, so that a race
    /// over midnight counts for the tournament in which it began.
    /// </summary>
    public void Renew(Player player, long now)
    {
        var stars = player.Stars();
        foreach (var (planet, config) in content.Config.Locations)
        {
            var mission = MissionId.Endless(planet);
            var open = player.FarmingMissions.TryGetValue(mission, out var record);
            if (open ? !Tournament.IsOver(record!.tournament_id!, now) : stars < config.OpenFarmingStars) continue;
            player.FarmingMissions[mission] = new()
            {
                ID = mission,
                tournament_id = Tournament.Id(mission, now),
                complete_time = ProtocolTime.Of(Periods.WeekEnd(now)),
                // With the first entry here, one run is enough to count as progress.
                last_positions = [new()],
                record_position = new(),
            };
        }
        if (player.FarmingMission == "" && player.FarmingMissions.Count > 0) player.FarmingMission = player.FarmingMissions.GetAt(0).Key;
    }

    public void Select(Player player, string mission)
    {
        Record(player, mission);
        player.FarmingMission = mission;
        if (player.FarmingRover.Count == 0) player.FarmingRover = [.. player.Rover.Where(placed => !content.IsPackage(placed.ID))];
    }

    public void Exit(Player player, RunReport run, long now)
    {
        var record = Record(player, run.Mission);
        campaign.Credit(player, run);
        record.total_coins += run.Found.GetValueOrDefault(CurrencyTypes.COINS);
        record.total_crystals += run.Found.GetValueOrDefault(CurrencyTypes.CRYSTALS);
        record.total_keycards += run.Found.GetValueOrDefault(CurrencyTypes.KEYCARDS);
        record.total_mileage += run.Position.x;
        record.total_time += run.Times.LastOrDefault();
        record.last_positions = run.After(record.last_positions);
        if (run.Position.x <= record.record_position.x) return;
        record.record_position = run.Position;
        player.Runs[record.tournament_id!] = new()
        {
            Mileage = run.Position.x,
            Time = now,
            Rover = player.FarmingRover,
            Skins = player.WornSkins,
        };
    }

    /// <summary>Pays for every tournament that is over, and tells the places.</summary>
    public List<Reward> Claim(Player player, long now, List<SubclassTournamentPosition> places)
    {
        var given = new List<Reward>();
        foreach (var (tournament, run) in player.Runs.Where(run => Tournament.End(run.Key) <= now).ToList())
        {
            var place = boards.Of(player, tournament, now).FindIndex(entry => entry.UserID == player.Id) + 1;
            player.Runs.Remove(tournament);
            if (!content.Config.Locations.TryGetValue(MissionId.Planet(TournamentId.Mission(tournament)), out var planet)) continue;
            places.Add(new() { tournament_id = tournament, index = place, mileage = run.Mileage });
            var tiers = Tournament.Rewards(planet).Where(tier => tier.Key >= place);
            if (tiers.OrderBy(tier => tier.Key).FirstOrDefault().Value is { } reward) given.Add(rewards.Give(player, reward, tournament));
        }
        return given;
    }

    static SubclassFarmingMissionProgress Record(Player player, string mission) =>
        player.FarmingMissions.GetValueOrDefault(mission) ?? throw new Refusal($"the mission {mission} is locked");
}
