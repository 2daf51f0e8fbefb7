using Dunetrekka.Game.Tests.Data.Progress;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Contract.CurrencyTypes;
using static Dunetrekka.Game.GameModeState;
using static Dunetrekka.Game.Tests.WholeGame.Hands;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>A newcomer's first week: from an empty data folder, by pointer and keys alone, and with nothing but what he earns.</summary>
public sealed partial class JourneyTests
{
    [Fact]
    public void A_newcomer_gets_from_the_consent_to_the_reward_of_the_season()
    {
        Agree();
        DriveTheFirstRaceWithItsHints();
        Win("l1_m2");
        FollowTheUpgradeWalkthrough();
        Win("l1_m3");
        CollectOnTheStarRoad();
        foreach (var mission in new[] { "l1_m4", "l1_m5", "l1_m6", "l1_m7", "l1_m8" }) Win(mission);
        ReadTheBookOfHints();

        OpenAChest();
        TakeTheFreeDeal();
        WatchAnAd();
        BuyCrystals();
        DoTasksUntilTheirFirstGift();
        CollectOnTheStarRoad();
        PutOnTheCowboyHat();
        DriveEndlessAgainstGhosts();
        Win("l2_m1");

        AgreeWithTheServicesAcross(SwitchToGerman);
        AgreeWithTheServicesAcross(Restart);
        Assert.Equal("Teile", Garage.PartsButton.Text);
        CollectTheRewardOfTheSeasonAWeekLater();

        AgreeWithTheServicesAcross(Restart);
        ReadTheRecordOfPlay();
        Assert.DoesNotContain(log, line => line.Contains("desync", StringComparison.OrdinalIgnoreCase));
        Assert.DoesNotContain(log, line => line.Contains("Real Balance is lesser"));
        Assert.DoesNotContain(log, line => line.Length > 10_000);
    }

    void Agree()
    {
        hands.WaitUntil(() => IsInFront(UiWindows.GDPR));
        Assert.Null(CoreData.BasicUserProgress);
        hands.Click("I agree, let's go!");
    }

    void DriveTheFirstRaceWithItsHints()
    {
        hands.WaitUntil(() => Lesson == StartRace && Shown<Bubble>().Count() == 5);
        Race();
        Assert.True(TutorialManager.Instance.IsStepComplete(StartRace));
        LeaveResults();
        Assert.Equal("l1_m2", Progress.CurrentMission.ID);
    }

    void FollowTheUpgradeWalkthrough()
    {
        foreach (var step in new[] { WheelBasicUpgradeStart, WheelBasicUpgradePartTap })
        {
            hands.WaitUntil(() => Lesson == step);
            hands.Click<TutorialClickableElement>(_ => true);
        }
        hands.WaitUntil(() => Lesson == WheelBasicUpgradeButtonPartTap);
        hands.Wait(1);
        hands.Press(Key.Enter);
        hands.WaitUntil(() => Lesson == WheelBasicUpgradeMoveToConstructor, () => hands.Press(Key.Escape));
        var wheels = Wheels();
        mechanic.AddAnywhere(TutorialManager.BasicWheel);
        hands.WaitUntil(() => Lesson == None);
        Assert.Equal((1, wheels + 1), (Progress.RoverParts.Value[TutorialManager.BasicWheel].Level.Value, Wheels()));
        GoBackToGarage();

        static int Wheels() => Progress.Garage_1.Count(part => part.ID == TutorialManager.BasicWheel);
    }

    void CollectOnTheStarRoad()
    {
        hands.Click("StarRoad");
        var reached = RewardRoadManager.Instance.StarRoadResources.Keys.Where(stars => stars <= Progress.CollectedStars.CurrentValue);
        foreach (var stars in reached.Except(Progress.OpenedStarsRewards.Value).ToList())
        {
            hands.Click<BaseStarRoadRewardUI>(cell => cell.StarCount == stars && !cell.IsLocked);
            LookAtRewards();
            Assert.Contains(stars, Progress.OpenedStarsRewards.Value);
        }
        GoBackToGarage();
    }

    void ReadTheBookOfHints()
    {
        hands.Click("Hints");
        for (var page = 1; page < Progress.OpenedHints.Value.Count; page++) hands.Click("Next");
        hands.Click("Close");
        SettleInGarage();
        Assert.Equal(Progress.OpenedHints.Value.Order(), Progress.ViewedHints.Value.Order());
    }

    void OpenAChest()
    {
        var keycards = Balance(KEYCARDS);
        var cards = Cards();
        BuyInShop(() => Shown<PartOfferItemUI>().First());
        Assert.Equal(keycards - 5, Balance(KEYCARDS));
        Assert.True(Cards() > cards);

        static int Cards() => Progress.PartCards.Value.Values.Sum(count => count.Value);
    }

    void TakeTheFreeDeal()
    {
        var before = Wealth;
        BuyInShop(() => Shown<DailyDealsItemUI>().First());
        Assert.True(Wealth > before);
    }

    void WatchAnAd()
    {
        var before = Wealth;
        hands.Click("Shop");
        hands.Click("Watch");
        hands.WaitUntil(() => Outside.OpenScreen is PracticeAdScreen);
        LookAtRewards();
        GoBackToGarage();
        Assert.True(Wealth > before);
    }

    void BuyCrystals()
    {
        var crystals = Balance(CRYSTALS);
        hands.Click("Shop");
        hands.Click(hands.Reach(() => Shown<CrystalsShopItemUI>().Take(1), "crystals").UiButtonBuy);
        hands.WaitUntil(() => Outside.OpenScreen is PracticeStoreScreen);
        Assert.Equal(crystals, Balance(CRYSTALS));
        hands.Click<CustomButton>(button => button.Object.Name == "Buy" && button.Object.GetAbove<PracticeStoreScreen>() is not null);
        LookAtRewards();
        GoBackToGarage();
        Assert.True(Balance(CRYSTALS) > crystals);
    }

    void DoTasksUntilTheirFirstGift()
    {
        var tasks = Progress.AgendasManager;
        for (var tries = 0; tasks.CurrentMedals < tasks.Gifts[0].Medals; tries++)
        {
            Assert.True(tries < 10, "The tasks are not done by the solutions.");
            hands.Click("Agendas");
            if (tasks.Agendas.Any(task => task is { Completed: true, Claimed: false }))
            {
                var medals = tasks.CurrentMedals;
                var before = Wealth;
                hands.Click("Claim");
                hands.WaitUntil(() => tasks.CurrentMedals > medals && Wealth > before);
                GoBackToGarage();
                continue;
            }
            hands.Click("Go");
            SettleInGarage();
            Win(Progress.CurrentMission.ID);
        }
        hands.Click("Agendas");
        hands.Click<AgendaGiftView>(gift => gift.Model == tasks.Gifts[0]);
        LookAtRewards();
        Assert.True(tasks.Gifts[0].Claimed);
        GoBackToGarage();
    }

    void PutOnTheCowboyHat()
    {
        hands.Click("Pilot");
        hands.Click<SkinPartSelectorUI>(piece => piece.SkinDataItem?.ID == "cowboy_helm");
        hands.Click("Apply");
        SettleInGarage();
        Assert.Contains("cowboy_helm", Progress.PilotSkin.Value.Values);
    }

    /// <summary>Rivals come along from the second run of a week.</summary>
    void DriveEndlessAgainstGhosts()
    {
        OpenMap();
        hands.Click(MapPlayer.Tab("l1"));
        hands.Click("Drive");
        SettleInGarage();
        var solution = Solution.Load("l1_el");
        Build(solution.Design.FindAll(part => !Mechanic.IsCargo(part.ID)));
        var farthest = 0f;
        foreach (var seconds in new[] { 10, 70 })
        {
            hands.Click("Play");
            hands.WaitUntil(() => State == WAITING_RUN);
            Assert.Equal(farthest > 0, Shown<RoverShadowPlayer>().Any(ghost => ghost.IsInit));
            farthest = Math.Max(farthest, Drive(solution.Attempt(seed: Progress.CurrentMission.Seed).Plan, seed: 0, seconds));
            LeaveResults();
        }

        OpenMap();
        hands.Wait(2);
        var row = MapPlayer.TextsOf(Shown<TournamentMember>().Single());
        Assert.InRange(int.Parse(row[0]), 1, 50);
        Assert.Equal(farthest, int.Parse([.. row[2].Where(char.IsDigit)]), tolerance: 1.5f);
        GoBackToGarage();
    }

    void SwitchToGerman()
    {
        hands.Click("Settings");
        hands.Click("Choose");
        hands.Click("German");
        SettleInGarage();
        Assert.Equal("Teile", Garage.PartsButton.Text);
    }

    void CollectTheRewardOfTheSeasonAWeekLater()
    {
        var coins = Balance(COINS);
        run.Restart(later: TimeSpan.FromDays(7));
        hands.WaitUntil(() => IsInFront(UiWindows.PopUpCollectLeaderboardReward));
        hands.Click("Apply");
        LookAtRewards();
        SettleInGarage();
        Assert.Contains(Balance(COINS) - coins, MapPlayer.Planet("l1").FarmingRewards.Values.Select(prize => prize.CurrencyItems[COINS]));
    }

    void ReadTheRecordOfPlay()
    {
        var events = run.Events().ToLookup(line => (string)line["name"]!);
        foreach (var once in new[] { "FirstStart", "StartRewardAD", "SuccessRewardedAD", "IAP", "af_purchase", "Purchases1D" })
            Assert.Single(events[once]);
        Assert.Equal(["1", "2", "3", "4", "5"], Values("NewSession", "SessionCount"));
        Assert.Equal("l1_m1", Values("StartCompanyMission", "MissionID").First());
        Assert.Equal(Values("StartCompanyMission", "MissionID"), Values("EndCompanyMission", "MissionID"));
        Assert.Equal(["l1_el", "l1_el"], Values("StartFarmingMission", "MissionID"));
        Assert.Equal("2", Values("UpgradePart", "ToLevel").First());
        Assert.Contains("Shop", Values("OpenWindow", "WindowID"));
        Assert.DoesNotContain("Settings", Values("OpenWindow", "WindowID"));

        IEnumerable<string> Values(string name, string key) => events[name].Select(line => (string)line[key]!);
    }

    void Restart()
    {
        run.Restart();
        hands.WaitUntil(() => State == IN_MAIN_MENU);
    }

    /// <summary>After a new login the game has all from the services, so what it had before must be the same.</summary>
    void AgreeWithTheServicesAcross(Action login)
    {
        hands.Wait(2);
        run.AssertWalletIsTheServices();
        var progress = Progress;
        var before = Possessions.Describe();
        login();
        Assert.NotSame(progress, Progress);
        Assert.Equal(before, Possessions.Describe());
        SettleInGarage();
    }
}
