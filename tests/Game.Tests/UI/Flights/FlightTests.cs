using System.Numerics;
using Dunetrekka.Contract;
using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Game.Tests.UI;

public class FlightTests
{
    static readonly Vector2 start = new(300, 200);

    /// <summary>The callbacks that ran with their frames; the completion is −1.</summary>
    readonly List<(int Number, int Frame)> heard = [];

    static UIFxConfigStorage Presets => UIManager.Instance.UIFxConfigStorage;

    static CurrencySlot? Slot(CurrencyTypes currency) => UIManager.Instance.TopPanel.GetCurrencySlotPosition(currency);

    static Image[] Icons => [.. App.Scenes.FindAll<UIFxParticleEntity>().Select(particle => particle.Object.GetBelow<Image>()!)];

    static TestRun Begin()
    {
        var run = new TestRun();
        UIManager.Instance.TopPanel.Object.Active = true;
        UIManager.Instance.TopPanel.SetState(new());
        run.Host.StepSeconds(0.5);
        return run;
    }

    Action[] Callbacks(int count) => [.. Enumerable.Range(0, count).Select(i => new Action(() => heard.Add((i, App.Time.Frame))))];

    UIFxSequenceConfig Coins(int icons, int callbacks) => Presets.GetCoinsConfig(new(50), start, icons, Slot(COINS), Callbacks(callbacks));

    void Play(UIFxSequenceConfig config) =>
        UIFxManager.Instance.GetSequence(config with { CompleteCallback = () => heard.Add((-1, App.Time.Frame)) }).Play();

    void AssertEachRanOnce(int callbacks)
    {
        Assert.Equal(Enumerable.Range(-1, callbacks + 1), heard.Select(call => call.Number).Order());
        Assert.Equal(-1, heard[^1].Number);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    [InlineData(4, 4)]
    [InlineData(7, 5)]
    [InlineData(100, 12)]
    [InlineData(24_851, 20)]
    public void A_reward_is_counted_as_its_icons_land(int amount, int expectedIcons)
    {
        using var run = Begin();
        var crystals = CurrencyManager.GetCurrency(CRYSTALS);
        crystals.SetBalance(amount + 1000, updateVisualBalance: false);
        Play(Presets.GetCurrencyRewardConfig(new(amount, CRYSTALS), start));
        run.Host.StepSeconds(0.8);
        Assert.Equal((expectedIcons, 0), (Icons.Length, crystals.BarBalanceItem.Price));

        run.Host.StepSeconds(1);
        Assert.Equal((0, amount), (Icons.Length, crystals.BarBalanceItem.Price));
        AssertEachRanOnce(0);
    }

    [Theory]
    [InlineData(4, 1, 4)]
    [InlineData(3, 7, 3)]
    [InlineData(500, 1, 40)]
    [InlineData(500, 500, 40)]
    [InlineData(7, 45, 7)]
    public void Every_callback_runs_once_however_many_icons_there_are(int icons, int callbacks, int expectedIcons)
    {
        using var run = Begin();
        Play(Coins(icons, callbacks));
        Assert.Equal(expectedIcons, Icons.Length);
        run.Host.StepSeconds(2);
        AssertEachRanOnce(callbacks);
        Assert.True(heard[^2].Frame < heard[^1].Frame);
    }

    [Theory]
    [InlineData(5, 5, 1)]
    [InlineData(120, 120, 3)]
    public void Each_icon_carries_its_own_callbacks_to_the_icon_of_its_counter_wherever_that_goes(int amount, int callbacks, int expectedForEach)
    {
        using var run = Begin();
        var icons = Array.Empty<Image>();
        var missed = new List<float>();
        Play(Presets.GetCoinsConfig(new(50), start, amount, Slot(COINS), [.. Enumerable.Range(0, callbacks).Select(i => new Action(() =>
        {
            var icon = icons[i / expectedForEach].Rect;
            var slot = Slot(COINS)!;
            missed.Add(Vector2.Distance(icon.WorldCenter, slot.CurrencyIconPosition) + Vector2.Distance(icon.Size, slot.CurrencyIconSize));
        }))]));
        icons = Icons;
        run.Host.StepSeconds(0.6);
        App.Screen.Resize(new(2100, 900));
        UIManager.Instance.TopPanel.SetState(new() { CurrenciesToShow = [COINS, KEYCARDS] });
        run.Host.StepSeconds(2);

        Assert.Equal(callbacks, missed.Count);
        Assert.All(missed, distance => Assert.Equal(0, distance, 0.01));
    }

    [Theory]
    [InlineData("no counter")]
    [InlineData("no icon")]
    [InlineData("no preset")]
    [InlineData("no interface")]
    public void When_nothing_can_fly_everything_happens_at_once(string trouble)
    {
        using var run = Begin();
        var reward = new CurrencyItem(7, trouble == "no counter" ? XMAS_BELL : CRYSTALS);
        CurrencyManager.AddCurrency(reward, updateBar: false);
        var presets = trouble == "no icon" ? new() { EmitCountConverterCurve = Curve.Linear((0, 0.9f)) } : Presets;
        var config = trouble == "no preset"
            ? presets.GetRaceStatsRewardConfig(null!, reward, Slot(CRYSTALS), [.. Callbacks(2), .. UIFxConfigStorage.GetIncrements(reward, 1)])
            : presets.GetCurrencyRewardConfig(reward, start, Callbacks(2));
        UIManager.Instance.OverlayCanvas.Object.Active = trouble != "no interface";
        Play(trouble == "no counter" ? config with { ParticleAmount = 4 } : config);

        AssertEachRanOnce(2);
        Assert.Empty(Icons);
        Assert.Equal(7, CurrencyManager.GetCurrency(reward.CurrencyType).BarBalanceItem.Price);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flight_that_is_cut_off_hands_in_what_it_still_carries(bool isDestroyed)
    {
        using var run = Begin();
        Play(Coins(20, 20));
        Assert.True(run.Host.StepUntil(() => heard.Count > 0));
        var canvas = UIManager.Instance.OverlayCanvas.Object;
        if (isDestroyed) UIFxManager.Instance.Object.DestroyNow();
        else canvas.Active = false;
        AssertEachRanOnce(20);

        canvas.Active = true;
        run.Host.Step(3);
        Assert.Empty(Icons);
        run.Host.StepSeconds(2);
        AssertEachRanOnce(20);
    }

    [Fact]
    public void The_ring_is_round_at_the_edge_of_the_screen_and_as_wide_as_the_canvas_makes_it()
    {
        using var run = Begin();
        var corner = new Vector2(0, 500);
        Play(Presets.GetRaceCurrencyConfig(corner, 40, Slot(COINS), isCircleRadiusSpawnAnimation: true, new(30), null));
        Assert.All(Icons, icon => Assert.True(icon.Effects.Flash > 0 && !icon.CatchesPointer && icon.Rect.Width == 30));
        run.Host.StepSeconds(0.36);

        Vector2[] ways = [.. Icons.Select(icon => (icon.Rect.WorldCenter - corner) / UIManager.Instance.OverlayCanvas.ScaleFactor)];
        Assert.All(ways, way => Assert.InRange(way.Length(), 119, 281));
        Assert.Equal(4, ways.Where(way => Math.Abs(way.X) > 50).DistinctBy(way => (way.X > 0, way.Y > 0)).Count());
        Assert.All(Icons, icon => Assert.Equal(0, icon.Effects.Flash));
    }

    [Fact]
    public void Icons_are_reused_and_keep_nothing_of_a_flight_that_was_cut_off()
    {
        using var run = Begin();
        Play(Coins(5, 0));
        var first = Icons;
        App.Scenes.FindAll<UIFxComponent>().Single().Object.Active = false;
        run.Host.Step(3);
        Play(Presets.GetCurrencyRewardConfig(new(7, CRYSTALS), start));

        Assert.Equal(first, Icons);
        Assert.All(Icons, icon => Assert.Equal((1, 84), (icon.Color.A, icon.Rect.Width)));
    }

    [Fact]
    public void Under_the_pause_window_icons_stand_still_behind_it()
    {
        using var run = Begin();
        Play(Coins(1, 1));
        run.Host.StepSeconds(0.6);
        App.Time.Scale = 0;
        var icon = Icons[0];
        var place = Icons[0].Rect.WorldCenter;
        var pause = UIManager.Instance.OpenWindow(UiWindows.Pause)!;
        run.Host.StepSeconds(2);
        Assert.Equal(place, icon.Rect.WorldCenter);
        Assert.True(Depth(icon) < Depth(pause));

        pause.Close();
        App.Time.Scale = 1;
        Assert.True(Depth(icon) > Depth(Slot(COINS)!));
        run.Host.StepSeconds(2);
        AssertEachRanOnce(1);

        static int Depth(Component piece) => UIManager.Instance.Object.Tree().ToList().IndexOf(piece.Object);
    }

    [Fact]
    public void A_missing_preset_is_named()
    {
        using var run = Begin();
        var error = Assert.Throws<ArgumentException>(() => new UIFxConfigStorage { Configs = [] }.GetCoinsConfig(default, start, 1, null, null));
        Assert.Equal("No UIFxConfigPrefab for $RaceStatCoins", error.Message);
    }
}
