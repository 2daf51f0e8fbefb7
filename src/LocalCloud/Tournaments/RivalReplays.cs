using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.LocalCloud;

/// <summary>Rivals never drove, so their replays are made up when they are fetched, from the row that gave the address.</summary>
/// <param name="make">Without it rivals have none.</param>
sealed class RivalReplays(Func<RivalRun, Task<string?>>? make)
{
    readonly Dictionary<string, RivalRun> promised = [];

    /// <summary>Gives a rival's row an address, unless it has a recording.</summary>
    public TournamentPlayer? WithReplay(TournamentPlayer? row, string tournament, Player asking)
    {
        if (make is null || row is not { replay_url: "", garage.Count: > 0 } || row.UserID == asking.Id) return row;
        // A better run gets another name, because clients keep what they have fetched.
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{tournament}|{row.UserID}|{row.mileage}")))[..32];
        row.replay_url = Boards.ReplayAddress + name;
        var seed = ProtocolTime.Of(Tournament.End(tournament));
        promised[row.replay_url] = new(TournamentId.Mission(tournament), seed, row.mileage, row.garage, row.pilot_skin ?? []);
        return row;
    }

    /// <summary>The replay at an address, if that was given out.</summary>
    public Task<string?> Find(Uri address) =>
        promised.TryGetValue(address.AbsoluteUri, out var run) ? make!(run) : Task.FromResult<string?>(null);
}
