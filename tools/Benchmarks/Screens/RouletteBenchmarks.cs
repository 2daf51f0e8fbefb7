using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>The festive wheel over the menu, from the answer of the services until shortly before it rests.</summary>
static class RouletteBenchmarks
{
    public static IEnumerable<Benchmark> All => [new("roulette: bytes allocated in a frame while the wheel spins", 1024, BytesInAFrame)];

    static double BytesInAFrame() => GarageBenchmarks.InMenu(host =>
    {
        TutorialManager.SkipTutorialsFromDebug = true;
        _ = CoreData.BasicUserProgress!.GetAdBellsReward(AdBellsOfferManager.FreeRewardID);
        host.StepUntil(() => CurrencyManager.BalanceOf(CurrencyTypes.XMAS_BELL) > 0);
        var roulette = UIManager.Instance.OpenWindow(UiWindows.Roulette, force: true)!.Object.GetBelow<Roulette>()!;
        roulette.Arm.Pull();
        host.StepUntil(() => App.Preferences.Has(PrefsPresets.IsBuyXmasRoulette2022));
        var bytes = Rounds.BytesOf(() =>
        {
            host.Step();
            App.Drawing.Gather();
        }, calls: 160);
        return roulette.IsBusy ? bytes : throw new InvalidOperationException("The wheel does not spin.");
    });
}
