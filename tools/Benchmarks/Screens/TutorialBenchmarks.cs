using Dunetrekka.Game;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Benchmarks;

/// <summary>The part lists under the shadow. No step has both a bubble and the hand, so the hand is added to the one at the wheel.</summary>
static class TutorialBenchmarks
{
    public static IEnumerable<Benchmark> All =>
    [
        new("tutorial: bytes of a frame with shadow, bubble and hand", 1024, () => InLists(host =>
        {
            ShowAll(host);
            return Rounds.BytesOf(() => host.Step());
        })),
        new("tutorial: bytes of a frame while the drag is shown", 1024, () => InLists(host =>
        {
            Begin(WheelBasicUpgradeMoveToConstructor);
            return Rounds.BytesOf(() => host.Step());
        })),
        new("tutorial: draw calls that shadow, bubble and hand add", 6, () => InLists(AddedDrawCalls)),
    ];

    static RoverConstructorScreen Menu => UIManager.Instance.RoverConstructorScreen;

    /// <summary>The most in any frame of one of the hand's rounds.</summary>
    static double AddedDrawCalls(HeadlessHost host)
    {
        var without = App.Drawing.Gather().Batches.Count;
        ShowAll(host);
        return Enumerable.Range(0, 3 * Clock.FramesPerSecond).Max(_ =>
        {
            host.Step();
            return App.Drawing.Gather().Batches.Count;
        }) - without;
    }

    static void ShowAll(HeadlessHost host)
    {
        Begin(WheelBasicUpgradePartTap);
        App.Scenes.FindAll<TutorialOverlay>().Single().Pointer.MovePointerFromTo(
            Menu.GetPartScreenHomePosition(TutorialManager.BasicWheel), App.Screen.Size / 2, timeScale: 1, withRoller: false, isLoop: true);
        host.StepSeconds(3);
    }

    static void Begin(TutorialStep step)
    {
        TutorialManager.Instance.Step(step);
        if (TutorialManager.Instance.CurrentActiveStep != step) throw new InvalidOperationException($"{step} was refused.");
    }

    static double InLists(Func<HeadlessHost, double> measure) => GarageBenchmarks.InMenu(host =>
    {
        Menu.SetConstructorScreenState(ConstructorScreenStateType.Parts);
        Menu.StartRoutine(Menu.DelayedScroll(Menu.GetPartMover(TutorialManager.BasicWheel)!));
        host.StepSeconds(3);
        return measure(host);
    });
}
