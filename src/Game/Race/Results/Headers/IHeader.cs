namespace Dunetrekka.Game;

/// <summary>The upper part of the results. Asking for its steps puts it into its hidden start state.</summary>
public interface IHeader
{
    void UpdateView(RaceStatsWindowConfig config);

    /// <summary>The steps in which the header shows a win, to be played one after another.</summary>
    List<Sequence> GetAtomicWinTweens();

    List<Sequence> GetAtomicLoseTweens();
}
