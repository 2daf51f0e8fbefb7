using System.Net;
using R3;

namespace Dunetrekka.Game;

/// <summary>The ghosts of an endless race: the two runs before the player's on the board, and the one behind.</summary>
partial class ReplayController
{
    static readonly TimeSpan DownloadTimeout = TimeSpan.FromSeconds(10);

    /// <summary>The replays that were fetched, by their addresses.</summary>
    readonly Dictionary<string, ReplayStream> cachedReplays = [];

    /// <param name="start">Gets the replay, if one comes.</param>
    /// <param name="onComplete">Comes last, in any case.</param>
    public async void DownloadReplay(string url, Action<ReplayStream> start, Action onComplete)
    {
        if (url == "") App.Log.Error("Replay url is empty!");
        else if (await Fetch(url) is { } text)
        {
            try { start(ReplayStream.Unpack(text)); }
            catch (Exception error) { App.Log.Error($"Unnable to parse replay from: {url}\n{error.Message}"); }
        }
        onComplete();
    }

    static async Task<string?> Fetch(string url)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, url);
            using var response = await Web.Send(request, DownloadTimeout);
            if (response.StatusCode == HttpStatusCode.OK) return await response.Content.ReadAsStringAsync();
            App.Log.Warning($"ReplayController: no ghost: status {(int)response.StatusCode} from {url}");
        }
        catch (Exception error) { App.Log.Warning($"ReplayController: no ghost: {error.Message} at {url}"); }
        return null;
    }

    async Task StartNeighbours()
    {
        if (Mission is not FarmingUserMission { HasProgress: true, TournamentId: var tournament }) return;
        var thisRace = race;
        var user = CoreData.BasicUserProgress!.UserID;
        var answer = await CoreData.BasicTournaments!.GetWeeklyFarmingTournamentPlayersShortInfo(tournament).LastOrDefaultAsync();
        var board = answer?.TournamentPlayerOut?.ToList() ?? [];
        int[] places = board.FindIndex(player => player.UserID == user) is >= 0 and var own
            ? [own - 1, own - 2, own + 1]
            : [board.Count - 1, board.Count - 2, board.Count - 3];
        await Task.WhenAll(
            from place in places where place >= 0 && place < board.Count select StartNeighbour(tournament, board[place].UserID, thisRace));
    }

    async Task StartNeighbour(string tournament, string user, int forRace)
    {
        var answer = await CoreData.BasicTournaments!.GetFarmingTournamentPlayer(tournament, user, isQuiet: true).LastOrDefaultAsync();
        if (answer?.TournamentPlayerOut is not { replay_url: { Length: > 0 } url } player) return;
        if (cachedReplays.TryGetValue(url, out var known))
        {
            Start(known);
            return;
        }
        var settled = new TaskCompletionSource();
        DownloadReplay(url, replay => Start(cachedReplays[url] = replay), settled.SetResult);
        await settled.Task;

        void Start(ReplayStream replay)
        {
            if (this.IsAlive() && race == forRace) StartOnThisTrack(replay, player.nickname ?? "");
        }
    }
}
