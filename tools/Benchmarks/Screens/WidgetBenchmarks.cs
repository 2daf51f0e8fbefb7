using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>A busy window that nobody touches: everything on it idles.</summary>
static class WidgetBenchmarks
{
    public static IEnumerable<Benchmark> All => [new("interface: bytes allocated in a resting frame", 128, RestingFrame)];

    static double RestingFrame()
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        TextPresets.ApplyLocalization(null, AssetBundlesUtils.GetAsset(BundleType.Localization, "English")!);
        var ui = UIManager.Instance;
        ui.TopPanel.Object.Active = true;
        ui.TopPanel.SetState(new() { ShowBackButton = true, ShowSettingsButton = true });

        var stage = ui.OverlayCanvas.AddChild<Stage>("Stage");
        stage.AddRays("Rays", Colors.Reward).Stretch();
        var grid = stage.AddGrid("Pieces", new(300, 60), 60, columns: 5).Pin(At.Center);
        for (var i = 0; i < 20; i++) grid.AddCardSlider("Cards").SetValue(10 + i, 10);
        for (var i = 0; i < 5; i++) grid.AddBadge("Mark", 1 + i);
        TimeManager.Instance.GenerateMissionsResetTimers();
        grid.AddTimer("Ends").SetTime(TimeManager.Instance.RealUtcTime.AddMinutes(30), "Ends in");
        return Rounds.BytesOf(() =>
        {
            host.Step();
            App.Drawing.Gather();
        });
    }
}
