namespace Dunetrekka.RaceRunner;

/// <summary>Has tracks proven side by side, one on each core.</summary>
static class Jury
{
    /// <param name="tell">Hears of each verdict as it comes.</param>
    public static Dictionary<string, Verdict> Judge(IReadOnlyList<string> tracks, int seeds, Action<Verdict> tell)
    {
        var verdicts = new Dictionary<string, Verdict>();
        Bench.SideBySide(tracks, track =>
        {
            var verdict = new Proof(track, seeds).Judge();
            lock (verdicts)
            {
                verdicts[track] = verdict;
                tell(verdict);
            }
        });
        return verdicts;
    }
}
