namespace Dunetrekka.Game;

/// <summary>The one place where windows and screens are named. Each is made when it is first asked for.</summary>
static class WindowTable
{
    public static WindowUI? Make(UiWindows window) => window switch
    {
        UiWindows.Pause => new PauseWindow { HideViewBelow = true },
        UiWindows.Shop => new ShopWindow(),
        UiWindows.StarRoad => new StarRoadWindow { HideViewBelow = true },
        UiWindows.DailyActivities => new AgendaWindow { HideViewBelow = true },
        UiWindows.PartProgression => new PartUpgradeWindow(),
        UiWindows.PartDoubling => new PartDoublingWindow(),
        UiWindows.PilotInfo => new PilotInfoWindow(),
        UiWindows.PilotStats => new PilotStatsWindow(),
        UiWindows.Repair => new RepairWindow(),
        UiWindows.ContinueFromCheckPoint => new CheckpointProposalWindow(),
        UiWindows.RaceStats => new RaceStatsWindow(),
        UiWindows.FinishRaceAdBonusPopup => new FinishRaceAdBounsPopup(),
        UiWindows.Settings => new SettingsWindow(),
        UiWindows.PopUpSelectLanguage => new PopUpSelectLanguage { HideViewBelow = true },
        UiWindows.PopUpHint => new PopUpHint(),
        UiWindows.OffersProposal => new OffersProposalWindow(),
        UiWindows.GDPR => new GDPRWindow(),
        UiWindows.WithdrawConsent => new WithdrawConsentWindow { HideViewBelow = true },
        UiWindows.PreFinishWindow => new PreFinishWindow(),
        UiWindows.Missions => new MissionsWindow { HideViewBelow = true },
        UiWindows.RoverConstructionPopup => new RoverConstructionPopup(),
        UiWindows.RewardWindow => new UIRewardWindow { HideViewBelow = true },
        UiWindows.SingleItemOffer => new UISingleRewardWindow { HideViewBelow = true },
        UiWindows.RewardApply => new PopUpRewardWindow { HideViewBelow = true },
        UiWindows.ChestReward => new UIChestWindow { HideViewBelow = true },
        UiWindows.UpdateRewardWindow => new UpdateRewardWindow(),
        UiWindows.NoInternetWindow => new NoInternetWindow(),
        UiWindows.PopUpApplyBuyCoins => new PopUpApplyBuyCoins(),
        UiWindows.PopUpApplyBuyDaily => new PopUpApplyBuyDaily(),
        UiWindows.PopUpBuyChest or UiWindows.PopUpStarterPack => new PopUpBuyPack(),
        UiWindows.PopUpSporterPack => new PopUpBuySpecialPartPack(),
        UiWindows.PopUpApplyBuyStarPass => new PopUpApplyBuyStarPass { HideViewBelow = true },
        UiWindows.PopUpApplyBuyWeekly => new PopUpApplyBuyWeekly(),
        UiWindows.PopUpApplyBuyBells => new PopUpApplyBuyBells(),
        UiWindows.Roulette => new RouletteWindow { HideViewBelow = true },
        UiWindows.PopUpXmasRouletteBanner => new PopUpXmasRouletteBanner(),
        UiWindows.PopUpCollectLeaderboardReward => new PopUpCollectLeaderboardReward(),
        UiWindows.PopUpNotEnoughResources => new PopUpNotEnoughResources(),
        UiWindows.PopUpNotEnoughBell => new PopUpNotEnoughBell(),
        UiWindows.PopUpQuitGame => new PopUpQuitGame(),
        UiWindows.PopUpUpdateGameFromStore => new PopUpUpdateGameFromStore(),
        UiWindows.RestoreProfileWindow => new RestoreProfileWindow(),
        _ => null,
    };

    public static ViewUI? Make(UiScreens screen) => screen switch
    {
        UiScreens.Race => new RaceScreen(),
        UiScreens.Constructor => new RoverConstructorScreen(),
        _ => null,
    };
}
