using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;
using static Dunetrekka.Game.Tests.WholeGame.Hands;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>What the newcomer does again and again. He looks into the game to know what he has, and changes it only with his hands.</summary>
partial class JourneyTests : IDisposable
{
    readonly List<string> log = [], driven = [];
    readonly TestRun run;
    readonly Hands hands;
    readonly Mechanic mechanic;

    public JourneyTests()
    {
        run = new(() =>
        {
            App.Log.Written += (_, line) => log.Add(line);
            GameScenes.Open();
        });
        mechanic = new(hands = new(run));
    }

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static GameModeState State => GameModeManager.Instance.State;

    static TutorialStep Lesson => TutorialManager.Instance.CurrentActiveStep;

    static UIManager UI => UIManager.Instance;

    static RoverConstructorScreen Garage => UI.RoverConstructorScreen;

    static int Wealth => CurrencyManager.MainCurrencies.Sum(Balance);

    public void Dispose() => run.Dispose();

    static int Balance(CurrencyTypes currency) => CurrencyManager.BalanceOf(currency);

    static bool IsInFront(UiWindows window) =>
        Shown<UIManager>().Any() && UI.HasOpenWindow && UI.IsInFront(UI.GetWindowByType(window)!);

    /// <summary>Builds the rover of the mission's solution, and races until it has brought three stars.</summary>
    void Win(string mission)
    {
        const int MostRaces = 8;
        for (var tries = 0; tries == 0 || Progress.CompanyMissions.Value[mission].Stars < 3; tries++)
        {
            Assert.True(tries < MostRaces, $"The solution of {mission} wins no three stars.");
            Choose(mission);
            Build(Solution.Load(mission).Design);
            hands.Click("Play");
            Race();
            LeaveResults();
        }
    }

    void Build(List<SubclassRoverModelElement> design)
    {
        Assert.Empty(Mechanic.Lacking(design));
        hands.Click("Parts");
        mechanic.Build(design);
        GoBackToGarage();
    }

    void OpenMap() => hands.Click(Shown<MainMenuPlanetSelectUI>().Single().Button);

    void Choose(string mission)
    {
        if (Progress.CurrentMission.ID == mission) return;
        OpenMap();
        hands.Click<PlanetBookmarkUI>(tab => tab.GetLocationID() == MissionId.Planet(mission));
        hands.Click<PlanetMissionUI>(tile => tile.GameMissionData.ID == mission);
        SettleInGarage();
        Assert.Equal(mission, Progress.CurrentMission.ID);
    }

    /// <summary>Follows the plan of the mission's solution, a little differently each time.</summary>
    void Race()
    {
        hands.WaitUntil(() => State == WAITING_RUN);
        var mission = Progress.CurrentMission.ID;
        Drive(Solution.Load(mission).Attempt().Plan, seed: driven.Count(mission.Equals), seconds: 100);
        driven.Add(mission);
    }

    /// <summary>Gives up when the seconds are over.</summary>
    /// <returns>How far he has come.</returns>
    float Drive(IReadOnlyList<Order> plan, int seed, double seconds)
    {
        var driver = run.Create("Driver");
        driver.Add(new MissionDriver(plan, seed));
        run.Host.StepUntil(() => State is not (WAITING_RUN or GAME_RUNING), seconds);
        driver.DestroyNow();
        App.Input.ReleaseAll();
        if (State == GAME_RUNING) hands.Press(Key.Escape);
        var metres = RoverBlackBox.Instance!.MaxPosition.X;
        if (IsInFront(UiWindows.Pause)) hands.Click("ToMenu");
        return metres;
    }

    /// <summary>After a win he skips the counting and the offer of an ad, and goes on with Enter.</summary>
    void LeaveResults()
    {
        hands.WaitUntil(() => IsInFront(UiWindows.RaceStats));
        if (State == FINISH)
            hands.WaitUntil(() => State != FINISH, () => hands.Press(IsInFront(UiWindows.FinishRaceAdBonusPopup) ? Key.Escape : Key.Enter));
        else hands.Click("OK");
        SettleInGarage();
    }

    /// <summary>Waits for the garage, and turns down what it proposes; but he takes presents, and likes the game when asked.</summary>
    void SettleInGarage()
    {
        hands.WaitUntil(() => State == IN_MAIN_MENU);
        hands.Wait(0.5);
        hands.WaitUntil(() => !UI.HasOpenWindow && Garage.PartsButton.Object.IsInReach(), () =>
        {
            if (Shown<CustomButton>().Any(button => button.Object.Name == "Positive")) hands.Click("Positive");
            else if (IsInFront(UiWindows.UpdateRewardWindow)) hands.Press(Key.Enter);
            else if (Shown<WindowUI>().Any(window => window.IsActive)) hands.Press(Key.Escape);
        });
    }

    void GoBackToGarage()
    {
        hands.Click("Back");
        SettleInGarage();
    }

    void BuyInShop(Func<ShopItemUI> tile)
    {
        hands.Click("Shop");
        hands.Click(tile().UiButtonBuy);
        hands.Click("Apply");
        LookAtRewards();
        GoBackToGarage();
    }

    /// <summary>Goes through a reveal piece by piece.</summary>
    void LookAtRewards()
    {
        hands.WaitUntil(IsRevealing, seconds: PracticeAdScreen.Seconds + 10);
        hands.WaitUntil(() => !IsRevealing(), () => hands.Press(Key.Space), seconds: 30);

        static bool IsRevealing() => IsInFront(UiWindows.RewardWindow) || IsInFront(UiWindows.SingleItemOffer);
    }
}
