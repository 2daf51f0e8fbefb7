using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class TrackTests
{
    [Fact]
    public void Every_mission_has_a_track_and_a_background()
    {
        using var run = new TestRun(Begin);
        foreach (var id in GameMissionsManager.Instance.GetAllItemsID())
        {
            var mission = GameMissionsManager.Instance.GetGameItemByID(id);
            var track = ResourcesManager.Instance.LoadTrack(id)!.Instantiate<TrackObjectsController>();
            Assert.Equal(mission.Length, track.Finish?.Position.X ?? 0);
            Assert.Equal(mission.Length > 0, track.Currency.Count > 0);
            Assert.NotNull(ResourcesManager.Instance.LoadBackground(mission.BackgroundPrefabName));
            track.Object.DestroyNow();
        }
    }

    [Fact]
    public void Each_mission_of_a_planet_begins_at_another_place_of_its_background()
    {
        using var run = new TestRun(Begin);
        Assert.All(GameLocationsManager.Instance.AllGameLocations.Values, planet =>
            Assert.Distinct(planet.CompanyMissions.Append(planet.FarmingMission).Select(mission => mission.Vista)));
    }

    [Fact]
    public void The_track_and_the_background_that_its_mission_names_come_together_in_a_later_frame()
    {
        using var run = new TestRun(Begin);
        Newtonsoft.Json.JsonConvert.PopulateObject("""{ "background": "cave" }""", CoreData.BasicUserProgress!.CurrentMission.DataItem);
        var load = new LoadResourcesCommand();

        load.Execute();
        Assert.Null(TrackController.Instance.TrackObjectsController);
        run.Host.Step();

        Assert.NotNull(TrackController.Instance.TrackObjectsController);
        Assert.Equal("cave", Assert.Single(App.Scenes.FindAll<BackgroundContainer>()).Object.Template!.Name);
        Assert.True(run.Host.StepUntil(() => load.Complete));

        Assert.True(BackgroundParallax.Instance.IsActive);
        TrackController.Instance.Object.DestroyNow();
        run.Host.Step();
        Assert.False(BackgroundParallax.Instance.IsActive);
        Assert.Empty(App.Scenes.FindAll<BackgroundContainer>());
    }

    [Fact]
    public void A_race_counts_what_was_picked_up_ends_at_the_gate_and_leaves_the_track_as_it_was()
    {
        using var run = new TestRun(Begin);
        var track = TrackController.Instance;
        PutUp("""{ "kind": "level", "length": 60, "things": [{ "kind": "coins", "at": 10, "spacing": 2 }] }""");
        Assert.Equal(-9.81f, App.Physics.Gravity.Y);
        StartAtTheFinish();
        var coin = track.TrackObjectsController!.Currency[0];
        var finish = track.TrackObjectsController.Finish!;

        foreach (var state in new[] { IN_GAME_SCENE, WAITING_RUN, RUN_GAME, GAME_RUNING }) GameModeManager.Instance.SetGameState(state);
        track.SetTrackMode(TrackMode.Racing);
        Touch(run, coin.Object, LayerPresets.RoverPhysicParts);
        Touch(run, finish, LayerPresets.RoverPhysicWheels);
        Assert.Equal((GAME_RUNING, 1), (GameModeManager.Instance.State, Coins()));
        Touch(run, finish, LayerPresets.RoverPhysicParts);
        Assert.Equal(FINISH, GameModeManager.Instance.State);

        track.SetTrackMode(TrackMode.End);
        Assert.False(coin.Object.ActiveInTree);
        StartAtTheFinish();
        Assert.Equal((true, true, 0), (coin.Object.ActiveInTree, coin.IsActive, Coins()));

        void StartAtTheFinish()
        {
            track.SetTrackMode(TrackMode.Start);
            track.CullingBakedObjects(250, track.TrackObjectsController!);
        }

        int Coins() => track.RaceCurrencies.Single(item => item.CurrencyType == CurrencyTypes.COINS).Price;
    }

    [Fact]
    public void Objects_wake_up_once_when_the_rover_is_near_and_the_garage_shows_those_near_it()
    {
        using var run = new TestRun(Begin);
        var track = PutUp("""{ "kind": "level", "length": 60, "things": [{ "kind": "crate", "at": 50 }, { "kind": "energy", "at": 10 }] }""");
        var (cell, crate) = (track.Energy[0].Object, track.Currency[0].Object);
        RoverConstructor.Instance.SetConstructorWorldPos(default);
        TrackController.Instance.SetTrackMode(TrackMode.Start);
        Assert.DoesNotContain(track.Objects!, thing => thing.Active);
        run.Host.Step(2);
        Assert.Equal([cell], track.Objects!.Where(thing => thing.Active));

        TrackController.Instance.CullingBakedObjects(track.Positions[1], track);
        Assert.False(crate.Active);
        TrackController.Instance.CullingBakedObjects(63.5f, track);
        Assert.True(crate.Active);
        crate.Active = false;
        TrackController.Instance.CullingBakedObjects(70, track);
        Assert.False(crate.Active);
    }

    [Fact]
    public void A_checkpoint_is_taken_by_a_part_alone_and_its_lamps_run_their_wave_until_the_next_start()
    {
        using var run = new TestRun(Begin);
        var track = PutUp("""{ "kind": "level", "length": 60, "things": [{ "kind": "checkpoint", "at": 5 }] }""");
        var checkpoint = track.Object.GetBelow<CheckpointObst>()!;
        Touch(run, checkpoint.Object, LayerPresets.RoverPhysicWheels);
        Assert.Equal((true, 0), (checkpoint.IsActive, Lit()));

        Touch(run, checkpoint.Object, LayerPresets.RoverPhysicParts);
        Assert.False(checkpoint.IsActive);
        var wave = new List<int>();
        for (var i = 0; i < 12; i++)
        {
            wave.Add(Lit());
            run.Host.StepSeconds(0.5);
        }
        Assert.Equal([1, 2, 3, 4, 4, 0, 1, 2, 3, 4, 4, 0], wave);

        run.Host.StepSeconds(1);
        checkpoint.SetDefaultState();
        run.Host.StepSeconds(1);
        Assert.Equal((true, 0), (checkpoint.IsActive, Lit()));

        int Lit() => checkpoint.Object.GetAllBelow<Light>().Count(light => light.IsRunning);
    }

    [Fact]
    public void Platforms_take_their_planets_paint_and_on_the_first_one_only_what_is_near_the_ground_is_dirty()
    {
        using var run = new TestRun(Begin);
        var start = PutUp("""{ "kind": "level", "length": 60 }""").Object.GetBelow<StartObstacle>()!;
        var view = TrackController.Instance.Location!.CheckpointView;
        var pictures = start.ColorScheme.ConvertAll(group => group.Renderers[0]);
        Assert.Equal([(view.ShipColor, false), (view.StartPlatformColor, true)],
            pictures.Select(picture => (picture.Color, picture.Shader is not null)));
        Assert.Equal(BiomeType.Terra, Assert.Single(start.Decals, decal => decal.Object.Active).Biome);
    }

    [Fact]
    public void What_was_collected_at_Christmas_is_kept_as_bells()
    {
        using var run = RunningGame.Start().EnterMenu();
        CoreData.BasicUserProgress!.CurrentMission.Location.Biome = BiomeType.Xmas;
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 600);
        var bells = CurrencyManager.BalanceOf(CurrencyTypes.XMAS_BELL);
        Assert.True(bells > 0);

        GameModeManager.Instance.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        run.Host.StepSeconds(3);
        run.Restart();
        run.EnterMenu();
        Assert.Equal(bells, CurrencyManager.BalanceOf(CurrencyTypes.XMAS_BELL));
    }

    [Fact]
    public void An_endless_race_at_Christmas_counts_and_shows_the_bells_that_it_brings()
    {
        using var run = RunningGame.StartEndless();
        CoreData.BasicUserProgress!.CurrentMission.Location.Biome = BiomeType.Xmas;
        run.Host.Press(Key.Right, frames: 5);
        var track = TrackController.Instance;
        var chunk = TrackController.Instance.Generator!.SpawnedChunks[0];
        track.CullingBakedObjects(float.MaxValue, chunk);
        foreach (var loot in chunk.Currency) Touch(run, loot.Object, LayerPresets.RoverPhysicParts);
        var bells = CurrencyManager.BalanceOf(CurrencyTypes.XMAS_BELL);
        Assert.True(bells > 0);
        Assert.Equal([CurrencyTypes.XMAS_BELL], UIManager.Instance.RaceScreenController.TopPanelState.CurrenciesToShow);

        GameModeManager.Instance.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        run.Host.StepSeconds(8);
        var row = Assert.Single(App.Scenes.FindAll<RaceStatsRewardView>());
        Assert.Contains(row.Object.GetAllBelow<Label>(), label => label.Text.EndsWith($"{bells}"));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(10, 10)]
    [InlineData(7, 6)]
    public void What_a_crate_holds_flies_as_icons_of_equal_worth(int icons, int whole) =>
        Assert.Equal(whole, new TrackObjectsController.LootBox([new(icons, 60, CurrencyTypes.COINS)]).Currencies[0].LowerPrice);

    [Fact]
    public void What_is_missing_is_named_and_nothing_goes_on()
    {
        using var run = new TestRun(Begin);
        BaseCommand[] commands = [new LoadTrackResourcesCommand("l9_m1"), new LoadBackgroundResourcesCommand("aqua")];
        foreach (var command in commands) command.Execute();
        run.Host.Step(2);
        Assert.All(commands, command => Assert.False(command.Complete));
        Assert.Equal(["Fatal Error!!! There is no track \"l9_m1\".", "Fatal Error!!! There is no background \"aqua\"."], run.TakeErrors());
    }

    internal static void Begin()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        Workshop.StockMissions();
        CoreData.BasicUserProgress = new(new());
        Data.SmallGame.Open("l1_m1");
        CoreData.BasicUserProgress.ActiveCompanyMissionID.Value = "l1_m1";
        GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        UIManager.Instance.TopPanel.SetState(new());
    }

    static TrackObjectsController PutUp(string stretches)
    {
        var bare = Planet.Load("terra") with { Living = [] };
        TrackController.Instance.InitTrack(TrackPlan.ForMission(TrackFormatTests.FileOf(stretches), bare, 90).Template);
        return TrackController.Instance.TrackObjectsController!;
    }

    /// <summary>Lets a body of a layer come and go.</summary>
    internal static void Touch(TestRun run, SceneObject thing, int layer)
    {
        var part = run.Create("Part");
        part.Position = thing.Position + new System.Numerics.Vector2(0.2f, 0.2f);
        part.Layer = layer;
        part.Add(new CircleCollider { Radius = 0.2f });
        part.Add(new Body { GravityScale = 0 });
        run.Host.Step(5);
        part.DestroyNow();
        run.Host.Step(5);
    }
}
