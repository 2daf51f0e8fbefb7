using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The windows at the end of a race.</summary>
static class ResultExhibits
{
    const string Mission = "l1_m4", EndlessMission = "l1_el";

    public static void Banner(RaceEndReason reason) => Open(UiWindows.PreFinishWindow, EndOf(Mission, reason));

    public static void PlanetBanner()
    {
        Begin(UserActivityGameState.Campaign);
        var last = GameLocationsManager.Instance.GetLocationByMissionID(Mission)!.CompanyMissions[^1];
        Open(UiWindows.PreFinishWindow, new() { EndReason = RaceEndReason.Finish, MissionID = last.ID });
    }

    public static void RecordBanner() => Open(UiWindows.PreFinishWindow, EndOf(EndlessMission, RaceEndReason.FuelEmpty, isWin: true));

    public static void Finish(int stars, bool isFirst)
    {
        var config = EndOf(Mission, RaceEndReason.Finish, isWin: true, damage: stars < 3 ? 35 : 0);
        config.StarsCount = stars;
        AddRewards(config, coins: isFirst ? 30 : 24, isEarned: isFirst);
        config.LeftAction = RaceStatsFinalAction.Restart();
        config.RightUpperAction = RaceStatsFinalAction.SelectMission();
        config.RightDownerAction = RaceStatsFinalAction.NextMission();
        Open(UiWindows.RaceStats, config);
    }

    public static void Fail(RaceEndReason reason, FailCause cause, bool hasLinks = false)
    {
        var config = EndOf(Mission, reason, cause: cause);
        var mission = GameMissionsManager.Instance.GetGameItemByID(Mission);
        mission.YouTubeURL = mission.DiscordURL = hasLinks ? "https://example.org" : "";
        AddRewards(config, coins: hasLinks ? 6 : 0, isEarned: false);
        config.RightDownerAction = RaceStatsFinalAction.Continue();
        config.FastRestart = RaceStatsFinalAction.FastRestart();
        Open(UiWindows.RaceStats, config);
    }

    public static void Endless(bool isRecord)
    {
        var config = EndOf(EndlessMission, RaceEndReason.FuelEmpty, isRecord);
        config.Collected.AddRange([new(new(48, CurrencyTypes.COINS)), new(new(3, CurrencyTypes.CRYSTALS)), new(CurrencyItem.ZeroKeycards)]);
        config.LeftAction = RaceStatsFinalAction.SelectMission();
        config.RightDownerAction = RaceStatsFinalAction.Continue();
        config.FastRestart = RaceStatsFinalAction.FastRestart();
        Open(UiWindows.RaceStats, config);
    }

    /// <summary>Offers the checkpoint, and again after every answer.</summary>
    public static void CheckpointOffer(int crystals)
    {
        var config = EndOf(Mission, RaceEndReason.PilotDown);
        CurrencyManager.AddCurrency(new(crystals - CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS), CurrencyTypes.CRYSTALS), updateBar: true);
        var ui = UIManager.Instance;
        ui.GetWindowByType(UiWindows.ContinueFromCheckPoint)!.OnCloseStarted += () => ui.After(1, Offer);
        Offer();

        void Offer() => Open(UiWindows.ContinueFromCheckPoint, config);
    }

    public static void CheckpointBanner()
    {
        var banner = UiRaceTooltip.AddTo(Stand.MakeLandscape()).Pin(At.Center);
        banner.Instance();
        new Sequence().Append(() => banner.Show(autoClose: true)).AppendInterval(4).Looped().BoundTo(banner);
    }

    public static void Properties()
    {
        var column = Stand.MakeColumn(16);
        var plain = column.AddFinishProperty("Time");
        var changed = column.AddFinishPropertyWithDelta("Distance");
        var bar = column.AddFinishSliderProperty("Level");
        plain.SetData("Time", "1 min 24 s");
        changed.SetData("Distance", "217 m", "+35 m");
        bar.SetLabel("Level");
        var slider = bar.SliderController;
        slider.SetValue(80, 100, "4", "+20");
        new Sequence()
            .Append(plain.Animator.GetAnimationSequence())
            .Append(changed.Animator.GetAnimationSequence())
            .Append(changed.TextDeltaAnimator.GetAnimationSequence())
            .Append(bar.Animator.GetAnimationSequence())
            .Append(bar.TextDeltaAnimator.GetAnimationSequence())
            .Append(slider.SetAnimatedValue(80, 20, 100))
            .Append(slider.GetLabelAnimation("5"))
            .Append(slider.SetAnimatedValue(100, -90, 100));
    }

    static void Open(UiWindows window, RaceStatsWindowConfig config)
    {
        UIManager.Instance.TopPanel.Object.Active = window == UiWindows.RaceStats;
        UIManager.Instance.OpenWindow(window, config);
    }

    static RaceStatsWindowConfig EndOf(string mission, RaceEndReason reason, bool isWin = false, int damage = 0, FailCause cause = FailCause.Unknown)
    {
        Begin(mission == EndlessMission ? UserActivityGameState.Farming : UserActivityGameState.Campaign);
        return new()
        {
            EndReason = reason, Cause = cause, MissionID = mission, IsWin = isWin,
            Mileage = 217, RaceTime = TimeSpan.FromSeconds(84), PackageDamage = damage,
        };
    }

    static void AddRewards(RaceStatsWindowConfig config, int coins, bool isEarned)
    {
        config.Collected.Add(new(new(coins, CurrencyTypes.COINS), InGameText.COLLECTED, 30));
        foreach (var reward in GameMissionsManager.Instance.GetGameItemByID("l1_m2").OneTimeRewards)
        {
            config.OneTimeRewards.Add((reward, isEarned));
            if (isEarned) reward.Guaranteed.Give(updateBar: false);
        }
    }

    static void Begin(UserActivityGameState activity)
    {
        InlineIcons.Add();
        RaceExhibits.Begin();
        Stand.SilenceServices();
        SDKManager.Instance.GetSDKAnyway<AdNetworkSDK>();
        SDKManager.Instance.GetSDKAnyway<QuorMediatorSDK>();
        GameModeManager.Instance.SetUserActivityState(activity);
    }
}
