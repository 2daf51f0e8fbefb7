using System.Numerics;
using R3;
using static Dunetrekka.Game.UserActivityGameState;

namespace Dunetrekka.Game;

/// <summary>How a run ends: the world slows down, the run is booked, and the results come after a moment.</summary>
partial class GameModeRaceNormal
{
    /// <summary>Real seconds.</summary>
    const float OpenFinishWindowDelay = 0.2f, OpenFailWindowDelay = 0.2f, OpenStatWindowDelay = 1.5f;

    const float PilotDownTimeScale = 0.3f, FailTimeScale = 0.6f;

    Routine? results;
    bool isWaitingCheckpointResult;

    static UserActivityGameState Activity => Game.CurrentUserActivityState;

    static Vector2 FarthestPosition => RoverBlackBox.Instance!.MaxPosition;

    static List<int> RaceTimes => [FloatRounding.ToIntFromFloat(TimeManager.Instance.RaceTime.Value)];

    /// <summary>Offers to go on from a checkpoint instead of ending the run. The window's answer moves the game on.</summary>
    public void ProposeCheckpoint(RaceEndReason endReason)
    {
        Game.SetGameState(GameModeState.WAITING_CHECKPOINT);
        TimeManager.Instance.StopRaceTimer();
        EnableAudioFailEffects(newFarmingRecord: false);
        UIManager.Instance.OpenWindow(UiWindows.ContinueFromCheckPoint, GetRaceEndWindowConfig(endReason));
        HideRaceScreen();
        isWaitingCheckpointResult = true;
    }

    protected override void Finish()
    {
        EndRun();
        // Tasks ask how the cargo has arrived, not how it looks after the last repairs.
        Progress.AgendasManager.TerminateTracking(missionCompleted: Activity == Campaign);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.LevelFinish);
        var rover = RoverBlackBox.Instance!;
        rover.RepairAllEvenly();
        var config = GetRaceEndWindowConfig(RaceEndReason.Finish);
        if (Activity == Farming) ExitFromMission(config);
        else FinishMission(config);
        TrackEnd(config, FarthestPosition.X);
        rover.SetAutopilotMode(RoverAutopilotMode.OnFinishBraking);
        rover.StopBombTimerIfExists();
        AudioManager.Instance.EngineAudioController.StopEngine(smooth: true);
    }

    protected override void Fail(FailStateContext? context)
    {
        var reason = context?.Reason ?? RaceEndReason.PilotGaveUp;
        EndRun();
        if (reason == RaceEndReason.PilotDown)
        {
            GameManager.Instance.SetTimeScale(PilotDownTimeScale);
            UIManager.Instance.CloseAllWindows();
            CameraManager.Instance.SelectCamera(GameCameras.Pilot);
        }
        else GameManager.Instance.SetTimeScale(FailTimeScale);

        var config = GetRaceEndWindowConfig(reason);
        config.IsWin = Activity == Farming && FarthestPosition.X > Progress.CurrentMission.BestMileagePosition.X;
        if (Activity == Farming || context is not { FromRejectedCheckpoint: true }) EnableAudioFailEffects(config.IsWin);
        ExitFromMission(config);
    }

    protected override void FuelEmpty()
    {
        EndRun();
        var config = GetRaceEndWindowConfig(RaceEndReason.FuelEmpty);
        config.IsWin = Activity == Farming && FarthestPosition.X >= Progress.CurrentMission.BestMileagePosition.X;
        if (!config.IsWin) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.LevelFail);
        Progress.OpenHint(ConstructorHintsManager.HINT_ENERGY_CONTROL);
        ExitFromMission(config);
        GameManager.Instance.SetTimeScale(FailTimeScale);
    }

    static void EnableAudioFailEffects(bool newFarmingRecord)
    {
        if (!newFarmingRecord) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.LevelFail);
        AudioManager.Instance.BackgroundController.EnableBackgroundPitchEffect();
    }

    void EndRun()
    {
        isUnderWay = false;
        TimeManager.Instance.StopRaceTimer();
        CurrencyManager.SyncAllCurrencyBarBalance();
    }

    static RaceStatsWindowConfig GetRaceEndWindowConfig(RaceEndReason endReason)
    {
        var finish = endReason == RaceEndReason.Finish ? TrackController.Instance.TrackObjectsController?.Finish : null;
        return new()
        {
            EndReason = endReason,
            Cause = RoverBlackBox.Instance!.CauseOf(endReason),
            MissionID = Progress.CurrentMission.ID,
            Mileage = (int)MathF.Ceiling(finish?.Position.X ?? FarthestPosition.X),
            RaceTime = TimeSpan.FromSeconds(TimeManager.Instance.RaceTime.Value),
            PackageDamage = Progress.CurrentMission is CompanyUserMission mission ? PackageDamage(mission) : 0,
        };
    }

    /// <summary>In percent. Whoever has all stars needn't care for the cargo.</summary>
    static int PackageDamage(CompanyUserMission mission) => mission.HasAllStars
        ? 0
        : mission.DataItem.GetPackagesDamage(RoverBlackBox.Instance!.Packages.Sum(package => package.Health.CurrentValue));

    /// <summary>The services count the stars, so the results wait for them.</summary>
    void FinishMission(RaceStatsWindowConfig config)
    {
        var mission = (CompanyUserMission)Progress.CurrentMission;
        var wasCompleted = mission.IsCompleted;
        var had3Stars = mission.HasAllStars;
        var times = RaceTimes;
        ReplayController.Instance.StopRecording(!wasCompleted || times[0] < mission.BestTimes.DefaultIfEmpty(int.MaxValue).Min());

        var hasAnswer = false;
        Progress.FinishCompanyMission(mission.ID, times, Loot(mission), FarthestPosition,
            new(mission.DataItem.Length, 0), [.. mission.DataItem.PartPackagesIDs]).Subscribe(answer =>
        {
            config.IsWin = true;
            config.StarsCount = answer.profileAndRewardResponse.rewards.FirstOrDefault()?.stars ?? mission.Stars;
            FillCampaignRaceRewards(config, mission, wasCompleted, had3Stars);
            FillCampaignWinButtons(config);
            hasAnswer = true;
        });
        GameManager.ToShowRateMe = true;
        ShowResults(DelayOpenRaceFinishScreen(config, () => hasAnswer));
    }

    /// <summary>Ends a run that hasn't reached the finish of a campaign mission.</summary>
    void ExitFromMission(RaceStatsWindowConfig config)
    {
        BookExit(config);
        if (Progress.CurrentMission is CompanyUserMission campaign)
        {
            FillCampaignRaceRewards(config, campaign, campaign.IsCompleted, campaign.HasAllStars);
            FillCampaignLoseButtons(config);
        }
        else
        {
            FillFarmingRewards(config);
            FillFarmingButtons(config);
        }
        ShowResults(DelayOpenRaceFailScreen(config));
    }

    static void BookExit(RaceStatsWindowConfig config)
    {
        var mission = Progress.CurrentMission;
        var reason = config.EndReason.ToString();
        Progress.AgendasManager.TerminateTracking(missionCompleted: false);
        if (mission is CompanyUserMission)
        {
            TrackEnd(config, RoverBlackBox.Instance!.RealMileage.Value);
            ReplayController.Instance.StopRecording(FarthestPosition.X > mission.BestMileagePosition.X);
            Progress.ExitFromCompanyMission(mission.ID, RaceTimes, Loot(mission), FarthestPosition, reason);
        }
        else
        {
            List<CurrencyItem> loot = [.. TrackController.Instance.RaceCurrencies];
            var isBest = FarthestPosition.X > mission.BestMileagePosition.X
                && !Progress.IgnoredEndMission(loot.Sum(item => item.Price), FarthestPosition);
            var replay = ReplayController.Instance.StopRecording(isBest) ?? "";
            Progress.ExitFromFarmingMission(mission.ID, RaceTimes, loot, FarthestPosition, reason, replay);
        }
    }

    static void TrackEnd(RaceStatsWindowConfig config, float distance) => AnalyticsManager.TrackEndMission(
        config.MissionID, config.EndReason, distance,
        CurrencyManager.BalanceOf(CurrencyTypes.COINS), CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS));

    static CurrencyItem RaceCurrency(CurrencyTypes type) =>
        TrackController.Instance.RaceCurrencies.FirstOrDefault(item => item.CurrencyType == type) ?? new(0, type);

    /// <summary>What was picked up on a campaign track: its coins, as what the wallet has booked them.</summary>
    static CurrencyItem Loot(IUserMission mission) => new(RaceCurrency(CurrencyTypes.COINS).Price, mission.Location.LootCurrency);

    static void FillCampaignRaceRewards(RaceStatsWindowConfig config, CompanyUserMission mission, bool wasCompleted, bool was3Stars)
    {
        config.Collected.Add(new(Loot(mission), InGameText.COLLECTED,
            TrackController.Instance.TrackObjectsController?.Currency.Count ?? 0));
        var rewards = mission.DataItem.OneTimeRewards;
        if (!wasCompleted) config.OneTimeRewards.Add((rewards[0], mission.IsCompleted));
        if (!was3Stars) config.OneTimeRewards.Add((rewards[1], mission.HasAllStars));
    }

    static void FillCampaignWinButtons(RaceStatsWindowConfig config)
    {
        config.RightUpperAction = RaceStatsFinalAction.SelectMission();
        if (Progress.IsNextMissionOnUnlockedLocation()) config.RightDownerAction = RaceStatsFinalAction.NextMission();
        config.LeftAction = RaceStatsFinalAction.Restart();
    }

    /// <summary>Whoever has only the first mission can but try again.</summary>
    static void FillCampaignLoseButtons(RaceStatsWindowConfig config)
    {
        if (!Progress.HasFirstMissionOnly) config.RightDownerAction = RaceStatsFinalAction.Continue();
        config.FastRestart = RaceStatsFinalAction.FastRestart();
    }

    static void FillFarmingRewards(RaceStatsWindowConfig config)
    {
        CurrencyItem[] found = [RaceCurrency(CurrencyTypes.COINS), RaceCurrency(CurrencyTypes.CRYSTALS), RaceCurrency(CurrencyTypes.KEYCARDS)];
        if (Progress.CurrentMission.Location.Biome.PaysInBells())
            config.Collected.Add(new(new(found.Sum(item => item.Price), CurrencyTypes.XMAS_BELL), InGameText.COLLECTED));
        else config.Collected.AddRange(found.Select(item => new RaceStatsWindowConfig.CollectedReward(item)));
    }

    static void FillFarmingButtons(RaceStatsWindowConfig config)
    {
        config.RightDownerAction = RaceStatsFinalAction.Continue();
        config.LeftAction = RaceStatsFinalAction.SelectMission();
        if (Game.CanSet(GameModeState.TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP)) config.FastRestart = RaceStatsFinalAction.FastRestart();
    }

    void ShowResults(IEnumerator<Wait> steps)
    {
        results?.Stop();
        results = GameManager.Instance.StartRoutine(steps);
    }

    static IEnumerator<Wait> DelayOpenRaceFinishScreen(RaceStatsWindowConfig config, Func<bool> hasAnswer)
    {
        HideRaceScreen();
        AudioManager.Instance.BackgroundController.DisableBackgroundPitchEffect();
        yield return Wait.RealSeconds(OpenFinishWindowDelay);

        TrackController.Instance.SetTrackMode(TrackMode.End);
        if (Progress.CurrentMission.Location.CompanyMissions[^1].ID == config.MissionID)
            CameraManager.Instance.SelectCamera(GameCameras.RaceFinish);
        var banner = (PreFinishWindow)UIManager.Instance.OpenWindow(UiWindows.PreFinishWindow, config)!;
        yield return Wait.RealSeconds(OpenStatWindowDelay);
        yield return Wait.Until(() => hasAnswer() && banner.IsOpenAnimationCompleted);
        banner.Close();
        OpenRaceStatsWindow(config);
    }

    IEnumerator<Wait> DelayOpenRaceFailScreen(RaceStatsWindowConfig config)
    {
        HideRaceScreen();
        TrackController.Instance.SetTrackMode(TrackMode.End);
        if (!isWaitingCheckpointResult && config.EndReason != RaceEndReason.PilotGaveUp)
        {
            yield return Wait.RealSeconds(OpenFailWindowDelay);
            var banner = UIManager.Instance.OpenWindow(UiWindows.PreFinishWindow, config)!;
            yield return Wait.RealSeconds(OpenStatWindowDelay);
            banner.Close();
        }
        OpenRaceStatsWindow(config);
    }

    static void HideRaceScreen()
    {
        UIManager.Instance.SetScreen(UiScreens.None);
        UIManager.Instance.TopPanel.SetVisible(false);
    }

    static void OpenRaceStatsWindow(RaceStatsWindowConfig config)
    {
        GameManager.Instance.SetTimeScale(1);
        AudioManager.Instance.SetSnapshot(SnapshotTypes.RaceStatsScreen);
        RoverBlackBox.Instance?.AudioController.StopRoverSounds();
        AudioManager.Instance.EngineAudioController.StopEngine(smooth: true);
        UIManager.Instance.TopPanel.SetVisible(true);
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, config);
    }
}
