using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>The open shop in the whole game, with every offer on sale.</summary>
static class ShopBenchmarks
{
    public static IEnumerable<Benchmark> All =>
    [
        new("shop: bytes allocated in a frame at rest", 1024, () => InShop(host => Rounds.BytesOf(() => Draw(host)))),
        new("shop: bytes allocated in a frame of scrolling", 1024, () => InShop(BytesWhileScrolling)),
        new("shop: draw calls added, at the worst place", 24, () => InShop(MostDrawCalls)),
        new("shop: objects and tweens gained from the second opening to the fiftieth", 0, () => InShop(GainedByOpenings)),
    ];

    public static WindowUI Shop => UIManager.Instance.GetWindowByType(UiWindows.Shop)!;

    public static bool HasAllOffers => Shop.Object.GetAllBelow<OfferItemUI>().Count() == 9;

    static int Draw(HeadlessHost host)
    {
        host.Step();
        return App.Drawing.Gather().Batches.Count;
    }

    static double BytesWhileScrolling(HeadlessHost host)
    {
        var scroll = Shop.Object.GetBelow<StrongScrollRect>()!;
        var frame = 0;
        return Rounds.BytesOf(() =>
        {
            scroll.HorizontalNormalizedPosition = Math.Abs(frame++ % 600 - 300) / 300f;
            Draw(host);
        });
    }

    static double MostDrawCalls(HeadlessHost host)
    {
        var scroll = Shop.Object.GetBelow<StrongScrollRect>()!;
        var most = Enumerable.Range(0, 601).Max(step =>
        {
            scroll.HorizontalNormalizedPosition = step / 600f;
            return Draw(host);
        });
        Shop.Close();
        host.StepSeconds(1);
        return most - Draw(host);
    }

    static double GainedByOpenings(HeadlessHost host)
    {
        var counts = Enumerable.Range(0, 50).Select(_ =>
        {
            Shop.Object.GetBelow<DailyDealsItemUI>()!.UiButtonBuy.OnPointerClick(new());
            host.StepSeconds(0.5);
            UIManager.Instance.CloseAllWindows();
            host.StepSeconds(0.5);
            UIManager.Instance.OpenWindow(UiWindows.Shop);
            host.StepSeconds(1);
            return (Objects: UIManager.Instance.Object.GetAllBelow<Rect>(includeInactive: true).Count(), Tweens: App.Tweens.Count);
        }).ToList();
        return Math.Max(0, counts[^1].Objects - counts[1].Objects) + Math.Max(0, counts[^1].Tweens - counts[1].Tweens);
    }

    static double InShop(Func<HeadlessHost, double> measure) => GarageBenchmarks.InMenu(host =>
    {
        OpenWithAllOffers();
        host.StepSeconds(2);
        return HasAllOffers ? measure(host) : throw new InvalidOperationException("An offer is missing.");
    });

    public static void OpenWithAllOffers()
    {
        var progress = CoreData.BasicUserProgress!;
        App.Preferences.Set(PrefsPresets.SeasonEnd, "2999-01-01");
        progress.WeeklyOfferManager!.AvailableOffers.Value = ["weekly_offer_1"];
        progress.CompanyMissions.Value["l2_m1"] = new("l2_m1");
        foreach (var planet in new[] { "sand", "ice", "cave" }) progress.AvailablePartPacks.Value["part_pack_" + planet] = default;
        UIManager.Instance.OpenWindow(UiWindows.Shop);
    }
}
