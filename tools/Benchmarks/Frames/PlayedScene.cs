using Dunetrekka.Contract;
using Dunetrekka.Gallery;
using Dunetrekka.Game;
using Dunetrekka.LocalCloud;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Benchmarks;

/// <summary>A place of the whole game that plays by itself: <see cref="Garage"/>, <see cref="Shop"/>, <see cref="Chest"/> or a mission.</summary>
sealed class PlayedScene(string name) : IDisposable
{
    public const string Garage = "garage", Shop = "shop", Chest = "chest";

    const int Ghosts = 3;
    const float MenuSeconds = 12, EndlessSeconds = 20, SecondsOfReward = 2.2f, BeforeFinish = 10;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("scene");
    Task wayThere = null!;
    Func<float> progress = () => 0;
    Func<bool> isShown = () => true;

    public bool HasBegun => wayThere.IsFaulted ? throw wayThere.Exception : wayThere.IsCompleted;

    /// <summary>From 0 to 1.</summary>
    public float Progress => isShown() ? progress() : throw new InvalidOperationException($"\"{name}\" has ended early, in {Game.State}.");

    static GameModeManager Game => GameModeManager.Instance;

    static UserProgress Player => CoreData.BasicUserProgress!;

    bool IsRace => name is not (Garage or Shop or Chest);

    string Mission => IsRace ? name : "l1_m2";

    /// <summary>Lets a player come as far as the scene, and gives the game in which he plays it.</summary>
    public GameSetup Prepare(DateTime now)
    {
        var setup = new GameSetup("Benchmark", () =>
        {
            TutorialManager.SkipTutorialsFromDebug = true;
            App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
            GameScenes.Open();
        })
        { DataFolder = folder.FullName };
        using var host = new HeadlessHost(setup, now.AddMinutes(-1));
        host.StepUntil(() => Game.State == WAITING_RUN);
        var profiles = Path.Combine(folder.FullName, "profiles.db");
        new Belongings(Mission).HandOver(profiles);
        if (IsRace) WinAllMissions(profiles);
        return setup with { Start = setup.Start + (() => wayThere = Play()) };
    }

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>Wins the whole campaign, which opens the endless missions.</summary>
    static void WinAllMissions(string profiles)
    {
        using var database = Database.Open(profiles);
        var players = new Players(database);
        var player = players.Find(database.Names("player").Single())!;
        foreach (var mission in Proof.Missions)
        {
            Rewards.Unlock(player, mission);
            player.Missions[mission].stars = 3;
        }
        players.Save(player);
    }

    async Task Play()
    {
        await Until(() => Game.State is IN_MAIN_MENU or WAITING_RUN);
        if (Game.State == WAITING_RUN) Game.SetGameState(TO_MAIN_MENU_FROM_WAITING_RUN);
        await Until(() => Game.State == IN_MAIN_MENU);
        var isEndless = Mission == MissionId.Endless(MissionId.Planet(Mission));
        var activity = isEndless ? UserActivityGameState.Farming : UserActivityGameState.Campaign;
        Game.SetGameState(TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext(Mission, activity));
        await Until(() => Game.State == IN_MAIN_MENU);
        await Seconds(2);
        UIManager.Instance.CloseAllWindows();
        await (name switch { Garage => FillGarage(), Shop => BrowseShop(), Chest => OpenChest(), _ => isEndless ? RaceGhosts() : Race() });
    }

    async Task FillGarage()
    {
        GarageBenchmarks.Equip(Player);
        RoverConstructor.Instance.InstanceRME();
        GarageBenchmarks.OpenLists();
        await Seconds(3);
        Last(MenuSeconds, () => RoverConstructor.Instance.Elements.Count() == 40 && !UIManager.Instance.HasOpenWindow);
    }

    async Task BrowseShop()
    {
        ShopBenchmarks.OpenWithAllOffers();
        await Seconds(3);
        if (!ShopBenchmarks.HasAllOffers) throw new InvalidOperationException("An offer is missing.");
        var scroll = ShopBenchmarks.Shop.Object.GetBelow<StrongScrollRect>()!;
        Last(MenuSeconds, () => scroll.IsRunning);
        Repeat(0, () => scroll.HorizontalNormalizedPosition = Math.Min(progress(), 1));
    }

    async Task OpenChest()
    {
        var window = UIManager.Instance.OpenWindow(
            UiWindows.RewardWindow, Winner.Wins(Winner.Treasure, new RewardWindowConfig(), ChestType.Big), force: true)!;
        await Seconds(0.5f);
        Last(MenuSeconds, () => window.IsRunning);
        Repeat(SecondsOfReward, ((UIRewardWindow)window).Animation.OnFullscreenButtonClicked);
    }

    async Task Race()
    {
        await GoToStart();
        await Drive();
        var end = TrackController.Instance.TrackObjectsController!.Finish!.Position.X - BeforeFinish;
        progress = () => RoverBlackBox.Instance!.CockpitPosition.Value.X / end;
        isShown = () => Game.State == GAME_RUNING;
    }

    /// <summary>The ghosts repeat a first run, so that they stay in view.</summary>
    async Task RaceGhosts()
    {
        await GoToStart();
        var driver = await Drive();
        await Seconds(EndlessSeconds + 2);
        var replay = ReplayController.Instance.StopRecording(sendRecord: true)!;
        driver.Destroy();
        Game.SetGameState(TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP);
        await Until(() => Game.State == WAITING_RUN);
        await Seconds(2);
        ReplayController.Instance.StopPlayer();
        for (var i = 0; i < Ghosts; i++) ReplayController.Instance.StartNewPlayer(ReplayStream.Unpack(replay), "Rival");
        await Drive(seed: 1);
        var ghosts = App.Scenes.FindAll<RoverShadowPlayer>().ToList();
        Last(EndlessSeconds, () => Game.State == GAME_RUNING && ghosts.Count(IsInView) == Ghosts);

        static bool IsInView(RoverShadowPlayer ghost) =>
            ghost.Object.GetAllBelow<SpriteRenderer>().Any(picture => picture.WorldBounds.Overlaps(GameManager.Instance.MainCamera.View));
    }

    async Task GoToStart()
    {
        var rover = Solution.Load(Mission).Design;
        if (Game.CurrentUserActivityState == UserActivityGameState.Farming) Player.SaveFarmingRoverToGarage(rover);
        else Player.SaveCompanyRoverToGarage(rover);
        RoverConstructor.Instance.InstanceRME();
        Game.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        await Until(() => Game.State == WAITING_RUN);
        await Seconds(2);
    }

    async Task<SceneObject> Drive(int seed = 0)
    {
        var plan = Solution.Load(Mission).Attempt(seed: Player.CurrentMission.Seed).Plan;
        var driver = App.Scenes.Active.Create("Driver").Add(new MissionDriver(plan, seed));
        await Until(() => Game.State == GAME_RUNING);
        return driver.Object;
    }

    void Last(float seconds, Func<bool> shows)
    {
        var start = App.Time.RealNow;
        progress = () => (float)(App.Time.RealNow - start) / seconds;
        isShown = shows;
    }

    static async void Repeat(float seconds, Action action)
    {
        for (; ; action()) await Seconds(seconds);
    }

    static Task Seconds(float seconds)
    {
        var end = App.Time.RealNow + seconds;
        return Until(() => App.Time.RealNow >= end);
    }

    static async Task Until(Func<bool> condition)
    {
        do await App.Work.NextFrame();
        while (!condition());
    }
}
