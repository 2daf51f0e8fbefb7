using R3;

namespace Dunetrekka.Game;

/// <summary>Keeps the boards of the tournaments, and the runs that the player has looked at.</summary>
public sealed class TournamentsData
{
    readonly HashSet<string> tournamentBoardsForUpdate = [];

    /// <summary>The boards by tournament, best first.</summary>
    public Dictionary<string, List<FarmingTournamentPlayer>> FarmingTournamentPlayers { get; } = [];

    /// <summary>Who takes part in each tournament, best first; only the ids are known.</summary>
    public Dictionary<string, List<FarmingTournamentPlayer>> FarmingTournamentPlayersShortInfo { get; } = [];

    /// <summary>By player and tournament: runs with their rover, pilot and recording.</summary>
    public Dictionary<string, Dictionary<string, FarmingTournamentPlayer>> PlayersData { get; } = [];

    /// <summary>Lets a board be fetched again when it is shown next.</summary>
    public void SetBoardForUpdating(string tournamentId) => tournamentBoardsForUpdate.Add(tournamentId);

    public bool NeedUpdateBoard(string tournamentId) => tournamentBoardsForUpdate.Contains(tournamentId);

    public bool HasFullPlayerData(string tournamentId, string playerId) =>
        PlayersData.GetValueOrDefault(playerId)?.ContainsKey(tournamentId) == true;

    /// <summary>Forgets a run that has been bettered. No board tells of that below the last place with a prize.</summary>
    public void ForgetRun(string tournamentId, string playerId) => PlayersData.GetValueOrDefault(playerId)?.Remove(tournamentId);

    /// <summary>Fetches a board; null when the one that is there is good enough.</summary>
    public Observable<TournamentPlayersRequest>? GetWeeklyFarmingTournamentPlayers(string tournamentId) => !NeedUpdateBoard(tournamentId)
        ? null
        : UserProgress.Answer(Backend.ProfileGetWeeklyFarmingTournamentPlayers(tournamentId), answer =>
        {
            var board = Players(answer);
            FarmingTournamentPlayers[tournamentId] = board;
            foreach (var player in board) ForgetOlderRun(tournamentId, player);
            tournamentBoardsForUpdate.Remove(tournamentId);
        });

    /// <summary>Fetches who takes part, best first, without what the board tells of them.</summary>
    public Observable<TournamentPlayersRequest> GetWeeklyFarmingTournamentPlayersShortInfo(string tournamentId) =>
        UserProgress.Answer(Backend.ProfileGetWeeklyFarmingTournamentPlayersShort(tournamentId),
            answer => FarmingTournamentPlayersShortInfo[tournamentId] = Players(answer));

    /// <summary>Fetches a run with everything that is known of it.</summary>
    /// <param name="isQuiet">The player doesn't hear of a failure.</param>
    public Observable<TournamentPlayerRequest> GetFarmingTournamentPlayer(string tournamentId, string playerId, bool isQuiet = false) =>
        UserProgress.Answer(Backend.ProfileGetFarmingTournamentPlayer(tournamentId, playerId, isQuiet), answer =>
        {
            if (answer.TournamentPlayerOut is not { } player) return;
            if (!PlayersData.TryGetValue(playerId, out var runs)) PlayersData[playerId] = runs = [];
            runs[tournamentId] = new(player);
        });

    static List<FarmingTournamentPlayer> Players(TournamentPlayersRequest answer) =>
        [.. (answer.TournamentPlayerOut ?? []).Select(player => new FarmingTournamentPlayer(player))];

    void ForgetOlderRun(string tournamentId, FarmingTournamentPlayer player)
    {
        if (PlayersData.GetValueOrDefault(player.UserID)?.GetValueOrDefault(tournamentId)?.Mileage != player.Mileage)
            ForgetRun(tournamentId, player.UserID);
    }
}
