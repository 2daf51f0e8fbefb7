using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>The root of the game: lets the player in, loads the menu, and sets the pace of time.</summary>
public sealed class GameManager : MBSingletonDD<GameManager>
{
    static readonly PerRun<bool> toShowRateMe = new(false);

    QueueCommand way = new(), services = new(), menu = new();
    bool isLeaving;

    /// <summary>Whether the program is out of sight.</summary>
    public static ReactiveProperty<bool> IsApplicationPause => TimeManager.IsApplicationPause;

    /// <summary>Whether the next menu may ask for a rating.</summary>
    public static bool ToShowRateMe
    {
        get => toShowRateMe.Value;
        set => toShowRateMe.Value = value;
    }

    public Camera MainCamera { get => CameraManager.MainCamera; set => CameraManager.MainCamera = value; }

    public FaderController FaderController { get; set; } = null!;

    public LoadingScreen LoadingScreen => FaderController.LoadingScreen;

    /// <summary>True until the menu was loaded for the first time in this run.</summary>
    public bool FirstLaunchInSession { get; private set; } = true;

    public bool IsGDPRAccepted => App.Preferences.GetInt(PrefsPresets.GDPRAccepted) == 1;

    /// <summary>Whether this is the first start since the player agreed.</summary>
    public bool IsFirstLaunch => App.Preferences.GetInt(PrefsPresets.IsFirstLaunch) == 1;

    /// <summary>The gate of the game: nothing starts before the player has agreed to the use of data.</summary>
    public void GDPR()
    {
        isLeaving = false;
        GameModeManager.Instance.SetGameState(NONE);
        if (IsGDPRAccepted) Init();
        else AskForConsent();
    }

    /// <summary>Goes a way that leads into the menu. A reload leaves it.</summary>
    public void Follow(QueueCommand way)
    {
        this.way = way;
        way.Execute();
    }

    /// <summary>
    /// What leads to the menu: after a full load everything is new, otherwise only the scene. The menu is entered as soon as
    /// the queue ends.
    /// </summary>
    public QueueCommand LoadMenu(bool isFirstLoad)
    {
        services = isFirstLoad ? LoadServices() : new();
        menu = new(services, new LoadLoadingCommand());
        if (!isFirstLoad) menu.Add(new UnloadUnusedCommand());
        menu.Add(new LoadUberSceneCommand());
        menu.Add(new ParallelCommand(new LoadResourcesCommand(), new RehearseCommand()));
        menu.AddCompleteHandler(_ =>
        {
            GameModeManager.Instance.SetGameState(IN_MAIN_MENU);
            FirstLaunchInSession = false;
        });
        return menu;
    }

    /// <summary>
    /// Begins again at the gate, with nothing loaded. Services that are being asked may never answer and are given up; scenes
    /// that are on their way arrive first.
    /// </summary>
    public void ReloadGame()
    {
        if (isLeaving) return;
        if (services.Complete && !menu.Complete)
        {
            menu.AddCompleteHandler(_ => ReloadGame());
            return;
        }
        isLeaving = true;
        way.TerminateCommand();
        services.TerminateCommand();
        menu.TerminateCommand();
        LoadScope.RenewSession();
        StopRoutines();
        SetTimeScale(1);
        GameModeManager.Instance.SetGameState(NONE);

        var cover = new SceneFadeCommand(false, FaderTypeEnum.Default);
        cover.AddCompleteHandler(_ =>
        {
            FaderController.DisableAllFaders(exceptFor: FaderTypeEnum.Default);
            UIManager.Instance.TopPanel.Object.Active = false;
        });
        var last = new UnloadSceneCommand(SceneNames.Loading);
        last.AddCompleteHandler(_ => GDPR());
        var queue = new QueueCommand(
            cover, new RenewSceneCommand(), new CloseAllWindowsCommand(), new SetScreenCommand(UiScreens.None),
            new LoadLoadingCommand(), new UnloadUnusedCommand(), last);
        if (!IsGDPRAccepted) queue.Add(new SceneFadeCommand(true, FaderTypeEnum.Default));
        queue.Execute();
    }

    /// <summary>Takes the player's consent back, deletes what was recorded under it, and begins again before the consent window.</summary>
    public void WithdrawConsent()
    {
        App.Preferences.Set(PrefsPresets.GDPRAccepted, 0);
        App.Preferences.SaveWithCopy();
        ServiceFiles.ForgetPlayer();
        ReloadGame();
    }

    /// <summary>Slows the game or stops it at 0; the world keeps taking fifty steps a real second.</summary>
    public void SetTimeScale(float newTimeScale) => App.Time.Scale = newTimeScale;

    public void SetPause(bool isPaused) => SetTimeScale(isPaused ? 0 : 1);

    /// <summary>Pauses a running race. Only the player ends a pause.</summary>
    public void SetPauseState(bool isPause)
    {
        if (isPause && GameModeManager.Instance.State == GAME_RUNING) RaceScreen.PauseRace();
    }

    protected override void OnCreated()
    {
        MainThreadQueue.Init();
        GameModeManager.Instance.SetMode(GameModeId.MAIN_MENU, new GameModeMainMenu());
        GameModeManager.Instance.SetMode(GameModeId.RACE_NORMAL, new GameModeRaceNormal());
    }

    protected override void OnApplicationPause(bool paused)
    {
        SetPauseState(paused);
        IsApplicationPause.Value = paused;
    }

    protected override void OnApplicationFocus(bool focused) => SetPauseState(!focused);

    void AskForConsent()
    {
        CoreData.BasicUserProgress = null;
        var window = (GDPRWindow)UIManager.Instance.OpenWindow(UiWindows.GDPR)!;
        window.OnGDPRAccepted += Answer;

        void Answer()
        {
            window.OnGDPRAccepted -= Answer;
            Accept();
        }
    }

    /// <summary>A player who agrees begins anew: whatever an earlier one has left on this device is wiped, but for the season.</summary>
    void Accept()
    {
        var seasonEnd = App.Preferences.GetText(PrefsPresets.SeasonEnd);
        App.Preferences.DeleteAll();
        if (seasonEnd != "") App.Preferences.Set(PrefsPresets.SeasonEnd, seasonEnd);
        App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
        App.Preferences.SaveWithCopy();
        TimeManager.Instance.ClearAllTimers();
        SocialManager.Instance.DropSendDataState();
        BackendSettings.DropBackendSettings();
        Credential.DropCredential();
        ServiceFiles.ForgetPlayer();
        InitSceneFade();
    }

    void InitSceneFade()
    {
        var cover = new SceneFadeCommand(false, FaderTypeEnum.Default);
        cover.AddCompleteHandler(_ => Init());
        cover.Execute();
    }

    void Init()
    {
        App.Preferences.Set(PrefsPresets.IsFirstLaunch, App.Preferences.Has(PrefsPresets.IsFirstLaunch) ? 0 : 1);
        // The first reading settles it.
        _ = CoreData.InstallData;
        if (FirstLaunchInSession) _ = Rehearsal.OfSprites();
        GameModeManager.Instance.SetGameState(TO_MAIN_MENU_FROM_LOADER);
    }

    static QueueCommand LoadServices()
    {
        var stored = (UserActivityGameState)App.Preferences.GetInt(PrefsPresets.UserActivityGameState);
        return new(
            new RenewSessionCommand(), new LoadDataCommand(), new DropViewsCommand(), new LoadProgressCommand(),
            new LoadShopConfigCommand(), new GenerateTimersCommand(),
            new ChooseGameStateCommand(stored == UserActivityGameState.Farming ? stored : UserActivityGameState.Campaign),
            new SendSessionsAnalyticsEventCommand(), new InitSDKCommand(), new InitNotificationsCommand(), new InitAudioManagerCommand());
    }
}
