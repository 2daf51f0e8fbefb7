using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>
/// Logs where the services differ from the player's progress. An answer doesn't know of requests that are still on their way,
/// nor of what a run is picking up, so it waits until the run is over and the last request has been answered.
/// </summary>
sealed class Comparisons(LoadScope session)
{
    readonly OrderedDictionary<string, List<IEnumerable<string>>> waiting = [];
    readonly HashSet<string> outdated = [];

    /// <param name="subject">What the answer tells of, such as the wallet.</param>
    /// <param name="differences">Finds them whenever it is gone through.</param>
    public async void Add(string subject, IEnumerable<string> differences)
    {
        waiting.TryAdd(subject, []);
        waiting[subject].Add(differences);
        outdated.Remove(subject);
        await session.Within(WhenAllIsBooked());
        Compare();
    }

    /// <summary>The player has got something that the answers so far may not know of.</summary>
    public void Outdate() => outdated.UnionWith(waiting.Keys);

    static async Task WhenAllIsBooked()
    {
        while (Backend.IsBusy || GameModeManager.Instance.State is GAME_RUNING or PAUSE or REPAIRING) await App.Work.NextFrame();
    }

    /// <summary>A repeated request gets its first answer, so the last one to arrive needn't be the latest: one that agrees is enough.</summary>
    void Compare()
    {
        foreach (var (subject, answers) in waiting)
            if (!outdated.Contains(subject) && answers.TrueForAll(differences => differences.Any()))
                foreach (var difference in answers[^1]) App.Log.Warning(difference);
        waiting.Clear();
    }
}
