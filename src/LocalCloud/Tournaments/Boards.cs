namespace Dunetrekka.LocalCloud;

/// <summary>The boards of the tournaments: the player among the rivals who have driven by then. The best comes first.</summary>
sealed class Boards(GameContent content)
{
    public const string ReplayAddress = "https://replays.local-1.backend.localhost/replays/";

    public List<TournamentPlayer> Of(Player player, string tournament, long now)
    {
        var board = Rivals(tournament, now);
        if (player.Runs.GetValueOrDefault(tournament) is { } run) board.Insert(0, Row(player.Id, player.Nickname, run));
        return [.. board.OrderByDescending(row => row.mileage)];
    }

    /// <summary>Down to the last place with a prize.</summary>
    public List<TournamentPlayer> Paid(Player player, string tournament, long now) =>
        [.. Of(player, tournament, now).Take(PaidPlaces(tournament))];

    List<TournamentPlayer> Rivals(string tournament, long now) => !content.Rivals.Fields.ContainsKey(TournamentId.Mission(tournament))
        ? []
        : [.. from entrant in new RivalWeek(content, tournament, PaidPlaces(tournament)).Entrants()
              let best = entrant.Runs.FindLast(run => run.Time <= now)
              where best is not null
              select Row(entrant.Id, content.Rivals.Drivers[entrant.Id].Name, best)];

    int PaidPlaces(string tournament) => content.Config.Locations.TryGetValue(MissionId.Planet(TournamentId.Mission(tournament)), out var planet)
        ? Tournament.Rewards(planet).Keys.DefaultIfEmpty().Max()
        : 0;

    static TournamentPlayer Row(string id, string name, TournamentRun run) => new()
    {
        UserID = id,
        nickname = name,
        mileage = run.Mileage,
        garage = run.Rover,
        pilot_skin = run.Skins,
        race_mil_timestamp = $"{run.Time}000",
        replay_url = run.Replay == "" ? "" : ReplayAddress + run.Replay,
    };
}
