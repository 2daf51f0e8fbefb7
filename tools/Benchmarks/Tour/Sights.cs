using Dunetrekka.Contract;
using Dunetrekka.Gallery;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Contract.CurrencyTypes;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Benchmarks;

/// <summary>The ways of a <see cref="Tourist"/>. Between them they open every window.</summary>
static class Sights
{
    const string Wheel = "part_terra_wheel_basic";

    /// <summary>The windows that can lie over the garage, each with what it must be told.</summary>
    public static OrderedDictionary<UiWindows, Func<BaseWindowConfig?>?> Windows { get; } = new()
    {
        [UiWindows.Shop] = null,
        [UiWindows.Missions] = null,
        [UiWindows.StarRoad] = null,
        [UiWindows.DailyActivities] = null,
        [UiWindows.Roulette] = null,
        [UiWindows.PilotInfo] = null,
        [UiWindows.PilotStats] = null,
        [UiWindows.Settings] = null,
        [UiWindows.PopUpSelectLanguage] = null,
        [UiWindows.OffersProposal] = null,
        [UiWindows.WithdrawConsent] = null,
        [UiWindows.GDPR] = null,
        [UiWindows.UpdateRewardWindow] = null,
        [UiWindows.PopUpApplyBuyBells] = null,
        [UiWindows.PopUpXmasRouletteBanner] = null,
        [UiWindows.PopUpQuitGame] = null,
        [UiWindows.PopUpUpdateGameFromStore] = null,
        [UiWindows.PartProgression] = Part,
        [UiWindows.PartDoubling] = Part,
        [UiWindows.RewardWindow] = () => Treasure(new RewardWindowConfig()),
        [UiWindows.ChestReward] = () => Treasure(new ChestsRewardWindowConfig()),
        [UiWindows.RewardApply] = () => new ExpRewardWindowConfig(Treasure(new RewardWindowConfig()).RewardedChests.Peek()),
        [UiWindows.SingleItemOffer] = () => Winner.Wins(new() { Missions = ["l2_m1"] }, new RewardWindowConfig()),
        [UiWindows.PopUpApplyBuyCoins] = () =>
            new PopUpApplyBuyCoinsConfig { CurrencyDataItem = CurrExchangeManager.Instance.GetGameItemByID("coins_pack_1") },
        [UiWindows.PopUpApplyBuyDaily] = () =>
            new PopUpApplyBuyDailyConfig { resource = new() { RoverPartCards = new() { [Wheel] = 10 } }, currency = new(400, COINS), dealsID = "" },
        [UiWindows.PopUpBuyChest] = () => Offer("part_pack_basic", new(10, KEYCARDS)),
        [UiWindows.PopUpStarterPack] = () => Offer("part_pack_starter"),
        [UiWindows.PopUpSporterPack] = () => Offer("part_pack_speed", new(100, CRYSTALS)),
        [UiWindows.PopUpApplyBuyWeekly] = () => Offer("weekly_offer_2"),
        [UiWindows.PopUpApplyBuyStarPass] = () => Offer("prem_starroad_2"),
        [UiWindows.PopUpNotEnoughResources] = () => new NotEnoughResourcesWindowConfig { NeededCurrency = new(1350, COINS) },
        [UiWindows.PopUpNotEnoughBell] = () => new NotEnoughBellWindowConfig { CurrencyToShow = new(-15, CRYSTALS), OnClick = _ => { } },
        [UiWindows.NoInternetWindow] = () => new NoInternetWindowConfig { Message = "The services don't answer." },
        [UiWindows.RestoreProfileWindow] = () => new RestoreProfileWindowConfig
        {
            ID = "556677", ttl_stars = 77, ttl_mission_count = 30, ttl_rover_parts_count = 20, wallet = [new() { ID = "coins", count = 1000 }],
        },
        [UiWindows.PopUpCollectLeaderboardReward] = () => new PopUpCollectLeaderboardRewardConfig
        {
            Rewards = [new() { CurrencyItems = new() { [COINS] = 1500, [CRYSTALS] = 20, [KEYCARDS] = 5 } }],
            UserRecords = [new() { index = 3, mileage = 123456, tournament_id = "2024-01-01T12:00:00Z|7dft|l1_el|local" }],
        },
        [UiWindows.PopUpHint] = () =>
        {
            CoreData.BasicUserProgress!.OpenHint(ConstructorHintsManager.HINT_ENERGY_CONTROL);
            return null;
        },
        [UiWindows.RoverConstructionPopup] = () =>
        {
            var rival = new FarmingTournamentPlayer("1", "Rival", 1500, Rover, null, "");
            ((RoverConstructionPopup)UI.GetWindowByType(UiWindows.RoverConstructionPopup)!).Setup(rival, "week", Winner.Planet, "1");
            return null;
        },
        [UiWindows.FinishRaceAdBonusPopup] = () =>
        {
            var rewards = CoreData.BasicUserProgress!.CurrentMission.DataItem.OneTimeRewards;
            ((FinishRaceAdBounsPopup)UI.GetWindowByType(UiWindows.FinishRaceAdBonusPopup)!).Setup([.. rewards], (_, _) => { }, () => { });
            return null;
        },
    };

    static UIManager UI => UIManager.Instance;

    static GameModeManager Game => GameModeManager.Instance;

    static List<SubclassRoverModelElement> Rover => CoreData.BasicUserProgress!.Garage_1;

    /// <summary>From an empty folder through the first mission, with its hints, to its results.</summary>
    public static async Task AsNewcomer(Tourist tourist)
    {
        await tourist.Until(() => App.Scenes.FindAll<GDPRWindow>().Any());
        await tourist.Wait(0.5);
        App.Scenes.FindAll<CustomButton>().Single(button => button.Object.Name == "Accept").OnPointerClick(new());
        await tourist.Arrive(WAITING_RUN);
        tourist.Watch.Subject = "the first start line";
        await tourist.Wait(1);
        await tourist.SetOff();
        tourist.Watch.Subject = "the first mission";
        await tourist.Until(() => Game.State == FINISH);
        await tourist.See(UiWindows.PreFinishWindow);
        await tourist.See(UiWindows.RaceStats);
        await tourist.Wait(4);
    }

    /// <summary>From the garage of <see cref="Tourist.Mission"/> through all that may happen in a race, and back.</summary>
    public static async Task InRace(Tourist tourist)
    {
        await tourist.LeaveGarage();
        var driver = await tourist.SetOff();
        tourist.Watch.Subject = "up to the first coin";
        await tourist.Until(() => TrackController.Instance.RaceCurrencies.Any(loot => loot.Price > 0));
        await tourist.Wait(0.5);
        tourist.Watch.Subject = "up to the first splash";
        var sprays = App.Scenes.FindAll<ParticleSystem>().Where(system => system.Object.Name == "Drops").ToList();
        await tourist.Until(() => sprays.Exists(drops => drops.Particles.Length > 0));
        await tourist.Wait(1);
        await tourist.Crash();
        driver.Destroy();

        await tourist.See(UiWindows.Repair, () => Game.SetGameState(REPAIRING));
        Game.SetGameState(REPAIRED);
        await tourist.Wait(0.5);
        await tourist.See(UiWindows.Pause, RaceScreen.PauseRace);
        Game.SetGameState(CONTINUE_GAME);
        await tourist.Wait(0.5);
        await tourist.See(UiWindows.ContinueFromCheckPoint, () => ((GameModeRaceNormal)Game.ActiveGameMode).ProposeCheckpoint(RaceEndReason.PilotDown));
        await tourist.See(UiWindows.RaceStats);
        tourist.Watch.Subject = "back to the garage";
        Game.SetGameState(TO_MAIN_MENU_FROM_FAIL);
        await tourist.Wait(1);
    }

    public static async Task InWindows(Tourist tourist, IEnumerable<UiWindows> windows)
    {
        foreach (var id in windows)
        {
            UI.CloseAllWindows();
            await tourist.Wait(0.4);
            await tourist.See(id, () => UI.OpenWindow(id, Windows[id]?.Invoke()));
        }
        UI.CloseAllWindows();
        await tourist.Wait(0.4);
    }

    static ConstructorPartWindowConfig Part() => new() { ModelElement = RoverPartsManager.Instance.GetGameItemByID(Wheel).ModelElement };

    static T Treasure<T>(T config) where T : RewardWindowConfig => Winner.Wins(Winner.Treasure, config, ChestType.Big);

    static PopUpBuyPackConfig Offer(string id, CurrencyItem? price = null) => new()
    {
        ID = id, Header = "Offer", Price = price, InAppPurchaseDataItem = CoreData.BasicNativeStore.GetPurchaseByBaseID(id),
        TimerReset = TimeManager.Instance.RealUtcTime.AddDays(2),
    };
}
