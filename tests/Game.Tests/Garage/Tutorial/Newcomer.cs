using System.Numerics;
using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.Game.Tests.Garage;
using static Dunetrekka.Game.GameModeState;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Game.Tests.Garage.Tutorial;

/// <summary>A player with a new profile, who does what the tutorial shows with the mouse.</summary>
public abstract class Newcomer : IDisposable
{
    protected const string Wheel = TutorialManager.BasicWheel;

    private protected readonly TestRun run = RunningGame.Start(withTutorial: true).EnterMenu();

    protected Newcomer() => run.WaitFor(WAITING_RUN);

    protected static TutorialManager Tutorial => TutorialManager.Instance;

    protected static TutorialStep Active => Tutorial.CurrentActiveStep;

    protected static UIManager UI => UIManager.Instance;

    protected static UserProgress Progress => CoreData.BasicUserProgress!;

    protected static GameModeState State => GameModeManager.Instance.State;

    protected static RoverConstructorScreen Menu => UI.RoverConstructorScreen;

    protected static PartUpgradeWindow Upgrade => (PartUpgradeWindow)UI.GetWindowByType(UiWindows.PartProgression)!;

    protected static ScrollPartMoverUI WheelItem => Menu.GetPartMover(Wheel)!;

    protected static TutorialOverlay Overlay => UI.Object.GetBelow<TutorialOverlay>()!;

    protected static List<Bubble> Bubbles => Overlay.Object.GetAllBelow<Bubble>();

    protected static List<TutorialClickableElement> Raised => UI.Object.GetAllBelow<TutorialClickableElement>(includeInactive: true);

    /// <summary>Where the tip of the hand is.</summary>
    protected static Vector2 Hand => Overlay.Pointer.Object.Find("Overlay/Pointer")!.Position;

    /// <summary>What the running step wants to be clicked.</summary>
    protected static Component Target => Active switch
    {
        StartRace => TouchInput.Instance.UiButtonThrottle!,
        WheelBasicUpgradeStart => Menu.PartsButton,
        WheelBasicUpgradeButtonPartTap or WheelBasicUpgradeCloseWindow => Upgrade.UpgradeButton,
        XmasRoulette2022 => UI.Object.GetBelow<RouletteArm>()!,
        _ => WheelItem,
    };

    protected HeadlessHost Host => run.Host;

    public void Dispose()
    {
        run.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Vector2 MiddleOf(Component piece) => piece.Object.Rect!.WorldCenter;

    protected static bool IsReachable(Component piece)
    {
        List<Graphic> hits = [];
        App.Interface.HitsAt(MiddleOf(piece), hits);
        return hits.Count > 0 && piece.Object.Tree().Contains(hits[0].Object);
    }

    protected static void AssertNothingIsLeft()
    {
        Assert.Equal(None, Active);
        Assert.Empty(Raised);
        Assert.DoesNotContain(UI.Object.GetAllBelow<Canvas>(includeInactive: true), canvas => canvas.SortingOrder == TutorialOverlay.RaisedOrder);
        Assert.All(Menu.Object.GetAllBelow<StrongScrollRect>(includeInactive: true), list => Assert.True(list.Enabled));
        Assert.False(UI.IsUnderShadow);
        Assert.Empty(UI.Object.GetBelow<TutorialOverlay>()?.Object.GetAllBelow<Graphic>() ?? []);
    }

    /// <summary>Plays up to the frame in which a step begins. For the reload the mouse button stays down.</summary>
    protected void PlayUntil(TutorialStep step)
    {
        if (step == StartRace) return;
        if (step == XmasRoulette2022) OpenRoulette();
        else WinTwoMissions();
        while (Active != step)
        {
            Assert.NotEqual(None, Active);
            Host.StepSeconds(1);
            if (Active == WheelBasicUpgradeCloseWindow) CloseWindows();
            else if (Active == WheelBasicUpgradeMoveToConstructor) Hold(MiddleOf(Target));
            else Host.Click(MiddleOf(Target));
        }
    }

    protected void Hold(Vector2 point, bool isDown = true)
    {
        App.Input.SetPointer(Pointer.LeftButton, point, isDown);
        Host.Step();
    }

    /// <summary>Gives the garage the cargo that it lacks.</summary>
    protected static void LoadCargo()
    {
        var garage = RoverConstructor.Instance;
        foreach (var (id, needed) in ((CompanyUserMission)Progress.CurrentMission).DataItem.PartPackagesIDs.CountBy(id => id))
        {
            var package = RoverPartsManager.Instance.GetGameItemByID(id).ModelElement;
            while (garage.Elements.Count(part => part.ID == id) < needed && garage.FindPlaceFor(package) is { } place)
                Building.Drop(package, place.X, place.Y);
        }
    }

    void CloseWindows()
    {
        while (UI.HasOpenWindow)
        {
            Host.StepSeconds(0.5);
            Host.Press(Key.Escape);
        }
        Host.StepUntil(() => Active == WheelBasicUpgradeMoveToConstructor, atMostSeconds: 1);
    }

    /// <summary>Opens the roulette with the bells for three spins, and with no walkthrough left to come.</summary>
    void OpenRoulette()
    {
        foreach (var step in new[] { WheelBasicUpgradeStart, WheelBasicUpgradePartTap, WheelBasicUpgradeButtonPartTap })
            Tutorial.MarkStepComplete(step);
        WinTwoMissions();
        for (var i = 0; i < 2; i++) Host.ResultOf(Progress.GetAdBellsReward(AdBellsOfferManager.ADRewardID));
        UI.OpenWindow(UiWindows.Roulette);
        Host.Step();
    }

    void WinTwoMissions()
    {
        _ = Progress.GetUpdateReward();
        Win();
        LoadCargo();
        GameModeManager.Instance.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        Win();
        Host.StepUntil(() => IsReachable(Menu.PartsButton));

        void Win()
        {
            run.WaitFor(WAITING_RUN);
            Host.StepSeconds(0.5);
            Host.Press(Key.Right);
            DebugOptions.Current.FinishCurrentMission();
            Assert.True(Host.StepUntil(() => UI.FinishWindowController.IsActive));
            GameModeManager.Instance.SetGameState(TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH);
            run.WaitFor(IN_MAIN_MENU);
        }
    }
}
