using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>The largest swarm of coins on its way to the top bar, with warm pools.</summary>
static class FlightBenchmarks
{
    const int Icons = UIFxComponent.MostIcons;

    public static IEnumerable<Benchmark> All =>
    [
        new("interface: bytes allocated by a flight of 40 icons", 150_000, () => Measure(host => Rounds.BytesOf(() => Fly(host), calls: 20))),
        new("interface: components made by a flight of 40 icons", 0, () => Measure(host => Rounds.ComponentsMadeBy(() => Fly(host)))),
        new("interface: batches added by a flight of 40 icons", 1, () => Measure(AddedBatches)),
    ];

    static double AddedBatches(HeadlessHost host)
    {
        var resting = App.Drawing.Gather().Batches.Count;
        var most = resting;
        Fly(host, () => most = Math.Max(most, App.Drawing.Gather().Batches.Count));
        return most - resting;
    }

    static double Measure(Func<HeadlessHost, double> measure)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        UIManager.Instance.TopPanel.Object.Active = true;
        UIManager.Instance.TopPanel.SetState(new());
        Fly(host);
        host.StepSeconds(2);
        return measure(host);
    }

    /// <summary>Icons fly as out of a crate: each blinks, spreads, and raises the counter when it lands.</summary>
    static void Fly(HeadlessHost host, Action? eachFrame = null)
    {
        var ui = UIManager.Instance;
        var coins = new CurrencyItem(Icons, CurrencyTypes.COINS);
        var isOver = false;
        CurrencyManager.AddCurrency(coins, updateBar: false);
        var flight = ui.UIFxConfigStorage.GetRaceCurrencyConfig(
            App.Screen.Size / 2, Icons, ui.TopPanel.GetCurrencySlotPosition(coins.CurrencyType), isCircleRadiusSpawnAnimation: true,
            new(60), UIFxConfigStorage.GetIncrements(coins, Icons));
        UIFxManager.Instance.GetSequence(flight with { CompleteCallback = () => isOver = true }).Play();
        while (!isOver)
        {
            host.Step();
            eachFrame?.Invoke();
        }
        const int FramesBackToThePool = 2;
        host.Step(FramesBackToThePool);
    }
}
