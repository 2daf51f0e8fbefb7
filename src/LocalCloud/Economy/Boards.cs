using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.LocalCloud;

/// <summary>The boards of the tournaments: the player among rivals that are the same whenever one looks.</summary>
sealed class Boards(GameContent content)
{
    const int RivalCount = 49;
    public const string ReplayAddress = "https://replays.local-1.backend.localhost/replays/";

    /// <summary>The best comes first.</summary>
    public List<TournamentPlayer> Of(Player player, string tournament)
    {
        var board = Rivals(tournament);
        if (player.Runs.GetValueOrDefault(tournament) is { } run)
        {
            // The player's own earlier runs drive on as those of the rivals who came about as far.
            foreach (var earlier in run.Earlier)
            {
                var free = board.Where(rival => rival.replay_url == "");
                if (free.MinBy(rival => Math.Abs(rival.mileage - earlier.Mileage)) is { } rival) Take(rival, earlier);
            }
            var own = new TournamentPlayer { UserID = player.Id, nickname = player.Nickname };
            Take(own, run);
            board.Insert(0, own);
        }
        return [.. board.OrderByDescending(entry => entry.mileage)];
    }

    static void Take(TournamentPlayer entry, TournamentRun run)
    {
        entry.mileage = run.Mileage;
        entry.garage = run.Rover;
        entry.pilot_skin = run.Skins;
        entry.race_mil_timestamp = $"{run.Time}000";
        entry.replay_url = run.Replay == "" ? "" : ReplayAddress + run.Replay;
    }

    List<TournamentPlayer> Rivals(string tournament)
    {
        var random = new Random(BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(tournament))));
        var rivals = content.Rivals;
        if (!rivals.BestDistance.TryGetValue(Tournament.Mission(tournament), out var metres)) return [];
        var best = metres * 100;
        var names = rivals.Names.ToArray();
        random.Shuffle(names);
        return [.. Enumerable.Range(0, Math.Min(RivalCount, names.Length)).Select(number => new TournamentPlayer
        {
            UserID = $"rival_{number + 1}",
            nickname = names[number],
            // Many come a short way, few come far.
            mileage = (int)(best * Math.Pow(random.NextDouble(), 2) * 0.97 + best * 0.03),
            garage = content.RivalRovers[random.Next(content.RivalRovers.Count)],
            pilot_skin = rivals.Skins[random.Next(rivals.Skins.Count)],
            race_mil_timestamp = $"{Tournament.End(tournament) - random.Next(7 * 86400)}000",
            replay_url = "",
        })];
    }
}
