using static Dunetrekka.Game.FaderTypeEnum;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Leads into the menu: the garage at the start of the current mission's track.</summary>
sealed class GameModeMainMenu : GameMode
{
    static UserProgress Progress => CoreData.BasicUserProgress!;

    public override void Activate()
    {
        base.Activate();
        App.Input.MultiTouch = false;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        App.Input.MultiTouch = true;
    }

    /// <summary>The white cover comes over the loading screen, which then goes unseen, as does the garbage of loading.</summary>
    protected override void ToMainMenuFromLoader()
    {
        var white = new SceneFadeCommand(false, White);
        white.AddCompleteHandler(_ => GameManager.Instance.FaderController.DisableAllFaders(exceptFor: White));
        GameManager.Instance.Follow(new(
            GameManager.Instance.LoadMenu(isFirstLoad: true), white, new UnloadUnusedCommand(), new SceneFadeCommand(true, White)));
    }

    protected override void ToMainMenuWithLanguageChange() => LoadAnew();

    protected override void ToMainMenuWithProgressReset() => LoadAnew();

    protected override void ToMainMenuFromMissionSelect(ToMainMenuFromMissionSelectContext? context) =>
        ChangeMission(context!.ActivityState, context.ChangeMissionToID);

    /// <summary>Where the next planet is still locked, the mission stays. An endless race has no next one.</summary>
    protected override void ToMainMenuWithLevelChangeFromFinish()
    {
        if (GameModeManager.Instance.CurrentUserActivityState == UserActivityGameState.Campaign)
            ChangeMission(UserActivityGameState.Campaign, Progress.GetNextMission());
    }

    protected override void ReloadGame() => GameManager.Instance.WithdrawConsent();

    protected override void ToMainMenuFromFail() => EnterMenu();

    protected override void ToMainMenuFromWaitingRun() => EnterMenu();

    /// <summary>The garage is shown, and leads on to the first race by itself.</summary>
    protected override void ToGameSceneOnFirstMission() => LoadDefaultMainMenu();

    protected override void InMainMenu()
    {
        if (Progress.HasFirstMissionOnly)
        {
            GameModeManager.Instance.SetGameState(TO_GAME_SCENE_ON_FIRST_MISSION);
            return;
        }
        LoadDefaultMainMenu();
        AudioManager.Instance.BackgroundController.SetBackgroundState(BackgroundType.Menu);
        AudioManager.Instance.EngineAudioController.StopEngine(smooth: false);
        UIManager.Instance.SetScreen(UiScreens.Constructor);
        UIManager.Instance.TopPanel.SetButtonsActive(true);
        if (!IsPlayerBusy) Propose();
    }

    static bool IsPlayerBusy => UIManager.Instance.HasOpenWindow || UIManager.Instance.ProcessingWindowsCount > 0
        || TutorialManager.Instance.CurrentActiveStep != TutorialStep.None;

    static void LoadAnew() => GameManager.Instance.Follow(new(
        new SceneFadeCommand(false, Default), new RenewSceneCommand(), new CloseAllWindowsCommand(), new SetScreenCommand(UiScreens.None),
        GameManager.Instance.LoadMenu(isFirstLoad: true), new SceneFadeCommand(true, Default)));

    static void ChangeMission(UserActivityGameState activity, string mission)
    {
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Default);
        GameManager.Instance.Follow(new(
            new SceneFadeCommand(false, White), new RenewSceneCommand(), new CloseAllWindowsCommand(), new SetScreenCommand(UiScreens.None),
            new ChooseGameStateCommand(activity),
            activity == UserActivityGameState.Farming ? new SetFarmingMissionCommand(mission) : new SetCompanyMissionCommand(mission),
            GameManager.Instance.LoadMenu(isFirstLoad: false), new ChangeBackgroundAudioCommand(), new SceneFadeCommand(true, White)));
    }

    static void EnterMenu()
    {
        UIManager.Instance.CloseAllWindows();
        GameModeManager.Instance.SetGameState(IN_MAIN_MENU);
    }

    static void LoadDefaultMainMenu()
    {
        App.Preferences.Save();
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Default);
        UIManager.Instance.TopPanel.Object.Active = true;
        UIManager.Instance.TopPanel.SetVisible(true);
        UIManager.Instance.CloseAllWindows();
        var garage = RoverConstructor.Instance;
        garage.SetConstructorWorldPos(default);
        CameraManager.Instance.SetCameraTarget(GameCameras.RoverConstructor, garage.Object);
        CameraManager.Instance.SelectCamera(GameCameras.RoverConstructor);
        BackgroundParallax.Instance.Reset();
        RoverBuilder.Instance.ClearPhysicsModel();
        TrackController.Instance.SetTrackMode(TrackMode.Start);
        garage.ShowConstructor();
    }

    /// <summary>What may come up in the menu by itself, one window after the other.</summary>
    static void Propose()
    {
        if (Season.IsOpen && !App.Preferences.Has(PrefsPresets.IsShownXmasRouletteBanner2022)
            && Progress.CompanyMissions.Value.GetValueOrDefault("l1_m2") is { IsCompleted: true })
            Open(UiWindows.PopUpXmasRouletteBanner);
        if (GameManager.Instance.FirstLaunchInSession) ProposeRewards();
        if (GameManager.ToShowRateMe)
        {
            RateMeWindow.AskToRateWindow();
            GameManager.ToShowRateMe = false;
        }
        else if (OffersProposalWindow.IsWindowAvailable) Open(UiWindows.OffersProposal);
    }

    static void ProposeRewards()
    {
        ProposeTournamentRewards();
        foreach (var version in CoreData.BasicServerConfig!.ServerGameConfig.UpdateRewards.Keys)
            if (!Progress.OpenedUpdateRewards.Value.Contains(version)) Open(UiWindows.UpdateRewardWindow);
    }

    /// <summary>The player may have begun a race before the answer comes.</summary>
    static async void ProposeTournamentRewards()
    {
        var claim = await Progress.GetFarmingTournamentReward(updateBar: false);
        var records = claim.Profile.tournament_positions ?? [];
        if (!records.Any(IsRewarded)) return;
        var config = new PopUpCollectLeaderboardRewardConfig { UserRecords = records, Rewards = claim.Rewards };
        GameModeManager.Instance.WhenInMenu(() => Open(UiWindows.PopUpCollectLeaderboardReward, config));
    }

    static bool IsRewarded(SubclassTournamentPosition record) =>
        GameLocationsManager.Instance.GetLocationByMissionID(TournamentId.Mission(record.tournament_id)) is { } planet
        && record.index <= planet.FarmingRewards.Keys.DefaultIfEmpty(-1).Max();

    static void Open(UiWindows window, BaseWindowConfig? config = null) => UIManager.Instance.OpenWindow(window, config);
}
