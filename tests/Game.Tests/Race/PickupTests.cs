using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class PickupTests
{
    [Fact]
    public void A_coin_is_taken_once_in_a_race_and_waits_again_for_the_next_one()
    {
        using var run = new TestRun(Begin);
        var coin = App.Scenes.Active.Create("Coin").Add<CoinLootObst>();
        GameModeManager.Instance.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        Touch(run);
        Assert.Equal((WAITING_RUN, 0), (GameModeManager.Instance.State, Coins.Balance.CurrentValue));

        GameModeManager.Instance.SetGameState(RUN_GAME);
        for (var i = 0; i < 2; i++) Touch(run);
        Assert.Equal((1, 0), (Coins.Balance.CurrentValue, Coins.BarBalanceItem.Price));
        run.Host.StepSeconds(1);
        Assert.Equal(1, Coins.BarBalanceItem.Price);

        coin.SetDefaultState();
        Touch(run);
        Assert.Equal(2, Coins.Balance.CurrentValue);
    }

    [Fact]
    public void A_plain_pickup_jumps_away_with_its_sound_and_a_new_race_finds_it_whole()
    {
        using var run = new TestRun(Begin);
        StartRace();
        RoverBuilder.Instance.Object.Active = false;
        var gear = App.Scenes.Active.Create("Gear").Add(new LootObst("fossil_gear"));
        var picture = gear.Object.GetBelow<SpriteRenderer>()!.Object;
        var heard = new List<AudioClipsEnum>();
        AudioManager.Instance.Played += heard.Add;

        Touch(run);
        Assert.Contains(AudioClipsEnum.DefaultItemCollect, heard);
        Assert.True(picture.Position is { X: < -1, Y: > 2 } && picture.Scale.X > 1, $"{picture.Position}");

        gear.SetDefaultState();
        run.Host.StepSeconds(1);
        Assert.Equal((true, 0f, 1f), (picture.ActiveInTree, picture.Position.Y, picture.Scale.X));

        Touch(run);
        run.Host.StepSeconds(0.7);
        Assert.False(picture.ActiveInTree);
    }

    [Theory]
    [InlineData(false, new[] { true, false, false })]
    [InlineData(true, new[] { false, false, true })]
    public void A_wave_begins_at_one_end_of_a_row_and_lifts_only_currencies(bool isReversed, bool[] first)
    {
        using var run = new TestRun(Begin);
        var row = run.Create("Row").Add(new LootObstGroup(isReversed));
        LootObst[] loot = [new CoinLootObst(), new EnergyLootObst(), new CoinLootObst()];
        row.Bake(loot.Select(item => new SceneObject("Loot", row.Object).Add(item)));

        row.SetDefaultState();
        run.Host.StepSeconds(0.3);
        Assert.Equal(first, loot.Select(IsLifted));
        run.Host.StepSeconds(0.7);
        Assert.Equal([true, false, true], loot.Select(IsLifted));

        static bool IsLifted(LootObst item) => item.Object.GetBelow<SpriteRenderer>()!.Object.Position.Y > 0;
    }

    [Fact]
    public void All_that_a_crate_holds_is_counted_also_what_has_no_counter()
    {
        using var run = new TestRun(Begin);
        App.Scenes.Active.Create("Crate").Add<FarmingBoxObst>().CurrenciesToGive =
            [new(3, 10, CurrencyTypes.COINS), new(2, 2, CurrencyTypes.CRYSTALS), new(1, 4, CurrencyTypes.HALLOWEEN_CANDY)];
        StartRace();
        UIManager.Instance.TopPanel.SetState(new());

        Touch(run);
        CurrencyTypes[] kinds = [CurrencyTypes.COINS, CurrencyTypes.CRYSTALS, CurrencyTypes.HALLOWEEN_CANDY];
        var wallet = kinds.Select(CurrencyManager.GetCurrency).ToList();
        Assert.Equal([10, 2, 4], wallet.Select(currency => currency.Balance.CurrentValue));
        run.Host.StepSeconds(2);
        Assert.Equal([10, 2, 4], wallet.Select(currency => currency.BarBalanceItem.Price));
    }

    [Fact]
    public void What_the_counter_has_shown_early_is_not_counted_again_when_its_icons_land()
    {
        using var run = new TestRun(Begin);
        App.Scenes.Active.Create("Crate").Add<FarmingBoxObst>().CurrenciesToGive = [new(3, 10, CurrencyTypes.COINS)];
        StartRace();
        UIManager.Instance.TopPanel.SetState(new());

        Touch(run);
        CurrencyManager.SyncAllCurrencyBarBalance();
        CurrencyManager.AddCurrency(new(50, CurrencyTypes.COINS), updateBar: false);
        run.Host.StepSeconds(2);
        Assert.Equal((60, 10), (Coins.Balance.CurrentValue, Coins.BarBalanceItem.Price));
    }

    [Fact]
    public void A_glow_lies_under_its_coin_and_gets_its_colour_back_for_the_next_race()
    {
        using var run = new TestRun(Begin);
        var coin = run.Create("Coin").Add(new CoinLootObst { Underlay = "bell", DefaultUnderlayColor = Color.White.WithAlpha(0.5f) });
        var glow = coin.Object.GetAllBelow<SpriteRenderer>().MinBy(picture => picture.SortingOrder)!;
        glow.Color = Color.White;
        coin.SetDefaultState();
        Assert.Equal(("bell", coin.DefaultUnderlayColor), (glow.Object.Name, glow.Color));
    }

    [Fact]
    public void At_Christmas_coins_are_bells()
    {
        using var run = new TestRun(Begin);
        CoreData.BasicUserProgress!.CurrentMission.Location.Biome = TrackController.Instance.Biome = BiomeType.Xmas;
        App.Scenes.Active.Create("Coin").Add<CoinLootObst>();
        StartRace();
        var heard = new List<AudioClipsEnum>();
        AudioManager.Instance.Played += heard.Add;

        Touch(run);
        Assert.Contains(AudioClipsEnum.BellCollectStart, heard);
        run.Host.StepSeconds(1);
        Assert.Equal((0, 1), (Coins.Balance.CurrentValue, CurrencyManager.GetCurrency(CurrencyTypes.XMAS_BELL).BarBalanceItem.Price));
    }

    static Currency Coins => CurrencyManager.GetCurrency(CurrencyTypes.COINS);

    static void Begin()
    {
        TutorialManager.SkipTutorialsFromDebug = true;
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        Workshop.StockMissions();
        CoreData.BasicUserProfile = new() { RoverDataModel = { Value = RoverDesigns.Load("first") } };
        CoreData.BasicUserProgress = new(new() { company_mission_selected = "l1_m1", company_missions = [new() { ID = "l1_m1" }] });
        GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        UIManager.Instance.TopPanel.Object.Active = true;
    }

    static void StartRace()
    {
        GameModeManager.Instance.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        GameModeManager.Instance.SetGameState(RUN_GAME);
    }

    /// <summary>Lets a part of a rover come and go.</summary>
    static void Touch(TestRun run)
    {
        var part = run.Create("Part");
        part.Layer = LayerPresets.RoverPhysicParts;
        part.Add<CircleCollider>();
        part.Add(new Body { GravityScale = 0 });
        run.Host.Step(5);
        part.DestroyNow();
        run.Host.Step(5);
    }
}
