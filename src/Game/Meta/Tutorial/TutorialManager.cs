namespace Dunetrekka.Game;

/// <summary>Shows new players what to do. No step has anything to show yet.</summary>
public sealed class TutorialManager : MBSingleton<TutorialManager>
{
    static readonly PerRun<bool> skipTutorialsFromDebug = new(false);

    /// <summary>Lets no step start, to try things out.</summary>
    public static bool SkipTutorialsFromDebug { get => skipTutorialsFromDebug.Value; set => skipTutorialsFromDebug.Value = value; }

    /// <summary>What the player is being shown.</summary>
    public TutorialStep CurrentActiveStep => TutorialStep.None;

    public bool IsStepComplete(TutorialStep step) => CoreData.BasicUserProgress!.TutorialSteps.Value.Contains((int)step);

    public void MarkStepComplete(TutorialStep step) => CoreData.BasicUserProgress!.AddTutorialStep((int)step);

    /// <summary>Whether the running step wants a part dropped within some area of the world. None does.</summary>
    public bool IsNeedCellCheck(out Bounds cellBounds)
    {
        cellBounds = default;
        return false;
    }

    /// <param name="ignoreWindowCheck">Starts although a window is open.</param>
    /// <param name="ignoreReplayCheck">Starts although the player has seen it.</param>
    public void Step(TutorialStep step, object? param = null, bool ignoreWindowCheck = false, bool ignoreReplayCheck = false) { }
}
