using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Runs one race, from the waiting room to its end.</summary>
public sealed partial class GameModeRaceNormal : GameMode
{
    /// <summary>Whether a run has begun that isn't booked yet.</summary>
    bool isUnderWay;

    static GameModeManager Game => GameModeManager.Instance;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <summary>A reload may leave a race that hasn't ended.</summary>
    public override void Deactivate()
    {
        base.Deactivate();
        isUnderWay = false;
        TimeManager.Instance.StopRaceTimer();
        ReplayController.Instance.StopPlayer();
        CoreData.BasicUserProgress?.AgendasManager.TerminateTracking(missionCompleted: false);
    }

    /// <summary>Who closes the game in the middle of a run gives it up, and keeps what it has brought.</summary>
    public override void Quit()
    {
        if (!isUnderWay) return;
        EndRun();
        BookExit(GetRaceEndWindowConfig(RaceEndReason.PilotGaveUp));
        TrackController.Instance.SetTrackMode(TrackMode.End);
    }

    public override void OnGetSomeLoot(SceneObject whoCollect, Type classType, int quantity)
    {
        if (classType == typeof(EnergyLootObst)) RoverBlackBox.Instance?.Refuel(whoCollect);
    }

    /// <summary>Credits what was picked up. On the Christmas planet everything is a bell.</summary>
    public override CurrencyItem OnGetCurrencyLoot(CurrencyItem item)
    {
        var planet = CoreData.BasicUserProgress?.CurrentMission.Location;
        if (planet?.Biome.PaysInBells() == true) item = item with { CurrencyType = CurrencyTypes.XMAS_BELL };
        CurrencyManager.AddCurrency(item, updateBar: false);
        return item;
    }

    protected override void ReloadGame() => GameManager.Instance.WithdrawConsent();

    protected override void ToGameScene() => Game.SetGameState(IN_GAME_SCENE);

    protected override void ToGameSceneFromConstructor() => WaitForWeekAndGhosts(() =>
    {
        RoverConstructor.Instance.ExitWithSave(trackRebuildRover: true);
        BuildRealRover();
        UIManager.Instance.CloseAllWindows();
        UIManager.Instance.TopPanel.SetButtonsActive(false);
        Game.SetGameState(IN_GAME_SCENE);
    });

    protected override void ToGameSceneWithConstructorSkip() => WaitForWeekAndGhosts(() =>
    {
        GameManager.Instance.SetPause(false);
        UIManager.Instance.SetScreen(UiScreens.None);
        UIManager.Instance.CloseAllWindows();
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Default);
        RoverConstructor.Instance.SetConstructorWorldPos(default);
        BackgroundParallax.Instance.Reset();
        BuildRealRover();
        EnterWaitingRoom(FAIL_NEXT_FRAME);
    });

    protected override void InGameScene() => EnterWaitingRoom(FAIL);

    protected override void WaitingRun() => AudioManager.Instance.BackgroundController.SetBackgroundState(BackgroundType.None);

    /// <summary>Whoever has waited at the start for a new week finds its track at the first push.</summary>
    protected override void RunGame()
    {
        if (Activity != UserActivityGameState.Farming || !Progress.IsWeekOver || TimeManager.Instance.IsRaceTimerActive) BeginRun();
        else WaitForWeekAndGhosts(() =>
        {
            TrackController.Instance.SetTrackMode(TrackMode.Start);
            BeginRun();
        });
    }

    protected override void GameRunning() => TrackController.Instance.SetTrackMode(TrackMode.Racing);

    protected override void Pause()
    {
        Halt();
        UIManager.Instance.OpenWindow(UiWindows.Pause);
        UIManager.Instance.TopPanel.SetVisible(false);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.PauseEnable);
    }

    /// <summary>The pause may have begun in the waiting room, where nothing runs yet, or while the rover was repaired.</summary>
    protected override void ContinueGame()
    {
        GameManager.Instance.SetPause(false);
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Default);
        CameraManager.Instance.SelectCamera(GameCameras.Race);
        if (RaceScreen.StateBeforePause == WAITING_RUN) Game.SetGameState(WAITING_RUN);
        else GoOn();
        UIManager.Instance.TopPanel.SetVisible(true);
        UIManager.Instance.CloseAllWindows();
        ExplainFirstRace();
    }

    /// <summary>The same run goes on with full batteries, at the next push.</summary>
    protected override void ContinueWithRefuel()
    {
        var rover = RoverBlackBox.Instance!;
        rover.Refuel(rover.Object);
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Default);
        // Opened anew, the screen waits for a push again.
        UIManager.Instance.SetScreen(UiScreens.None);
        ShowRace();
        TimeManager.Instance.StartRaceTimer();
        Game.SetGameState(WAITING_RUN);
    }

    protected override void Repair()
    {
        Halt();
        UIManager.Instance.OpenWindow(UiWindows.Repair);
        CameraManager.Instance.SetCameraTarget(GameCameras.RoverConstructor, RoverBlackBox.Instance!.Object);
        CameraManager.Instance.SelectCamera(GameCameras.Repair);
    }

    protected override void Repaired()
    {
        CameraManager.Instance.SelectCamera(GameCameras.Race);
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Default);
        GameManager.Instance.SetPause(false);
        UIManager.Instance.CloseAllWindows();
        GoOn();
    }

    void BeginRun()
    {
        isUnderWay = true;
        ReplayController.Instance.StartNewRecord(RoverBuilder.Instance.GetRoverRealShadowItems());
        ReplayController.Instance.StartAppPlayers();
        AudioManager.Instance.BackgroundController.SetBackgroundState(BackgroundType.Race);
        if (!TimeManager.Instance.IsRaceTimerActive) TimeManager.Instance.StartRaceTimer(reset: true);
        Game.SetGameState(GAME_RUNING);
        AnalyticsManager.TrackStartMission(
            Progress.CurrentMission.ID, CurrencyManager.BalanceOf(CurrencyTypes.COINS), CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS));
        RoverBlackBox.Instance!.StartBombTimerIfExists();
    }

    /// <summary>
    /// Nobody can touch anything until the ghosts of other runs stand at the start. An endless race is that of this week, which comes from
    /// the services: that takes as long as they do, or until the player has mended what is in their way.
    /// </summary>
    static async void WaitForWeekAndGhosts(Action goOn)
    {
        var state = Game.State;
        var block = UIManager.Instance.BlockScreen();
        if (Activity == UserActivityGameState.Farming) await LoadScope.Scene.Within(Progress.EnterNewWeek());
        ReplayController.Instance.InitNewPlayers(() =>
        {
            block.Dispose();
            if (Game.State == state) goOn();
        });
    }

    /// <summary>Builds the player's rover where the garage stands.</summary>
    static void BuildRealRover()
    {
        RoverBuilder.Instance.SetSpawnPositionRealRover();
        CameraManager.Instance.SetCameraTarget(GameCameras.Race, RoverBuilder.Instance.BuildRealRover().Object);
    }

    /// <summary>Lets the rover wait for the first push, unless it can't race at all.</summary>
    /// <param name="failure">The state that is asked for when it lacks its cargo.</param>
    void EnterWaitingRoom(GameModeState failure)
    {
        isWaitingCheckpointResult = false;
        CameraManager.Instance.SelectCamera(GameCameras.Race);
        TrackController.Instance.SetTrackMode(TrackMode.Start);
        Progress.AgendasManager.StartTrackAgendas(Progress.CurrentMission.ID);
        Game.SetGameState(WAITING_RUN);
        TimeManager.Instance.ResetRaceTimer();

        var rover = RoverBlackBox.Instance!;
        if (!rover.CheckRaceAvalibleByCurrentUserActivity())
            Game.SetGameState(failure, new FailStateContext(RaceEndReason.MissingCargoOrPackage));
        if (rover.RealEnergy.Value <= float.Epsilon) Game.SetGameState(FUEL_EMPTY);
        if (Game.State == WAITING_RUN) ShowRace();
        ExplainFirstRace();
    }

    static void ExplainFirstRace()
    {
        if (Game.State == WAITING_RUN && Progress.CurrentMission.ID == UserProgress.FirstMission)
            TutorialManager.Instance.Step(TutorialStep.StartRace);
    }

    static void ShowRace()
    {
        AudioManager.Instance.BackgroundController.DisableBackgroundPitchEffect();
        AudioManager.Instance.EngineAudioController.StartEngine();
        UIManager.Instance.SetScreen(UiScreens.Race);
        UIManager.Instance.TopPanel.SetVisible(true);
    }

    static void Halt()
    {
        GameManager.Instance.SetPause(true);
        ReplayController.Instance.PausePlayers();
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Pause);
        TimeManager.Instance.StopRaceTimer();
    }

    static void GoOn()
    {
        ReplayController.Instance.StartAppPlayers();
        TimeManager.Instance.StartRaceTimer();
        Game.SetGameState(GAME_RUNING);
    }
}
