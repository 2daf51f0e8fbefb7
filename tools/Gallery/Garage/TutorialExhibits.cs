using Dunetrekka.Contract;
using Dunetrekka.Game;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Gallery;

/// <summary>The steps of the tutorial over the real screens. Each can be played on from where it stands.</summary>
static class TutorialExhibits
{
    public static ExhibitGroup Group { get; } = new("Tutorial",
    [
        new("tutorial:race", Race, 2),
        new("tutorial:parts", () => Walkthrough(WheelBasicUpgradeStart), 2),
        new("tutorial:wheel", () => Walkthrough(WheelBasicUpgradePartTap), 2),
        new("tutorial:upgrade", () => Walkthrough(WheelBasicUpgradeButtonPartTap), 2),
        new("tutorial:drag", () => Walkthrough(WheelBasicUpgradeMoveToConstructor), 3.8f),
        new("tutorial:hand", Hand, 3.8f),
    ]);

    static void Race()
    {
        HudExhibits.Race(design: RoverDesigns.Load("first"));
        Stand.SilenceServices();
        TutorialManager.Instance.Step(StartRace);
    }

    static void Walkthrough(TutorialStep step)
    {
        const string Wheel = TutorialManager.BasicWheel;
        InlineIcons.Add();
        GameModeManager.Instance.SetGameState(GameModeState.IN_MAIN_MENU);
        if (step == WheelBasicUpgradeStart) GarageExhibits.Menu("l1_m3");
        else GarageExhibits.Lists("l1_m3");
        new CompositeResource { CurrencyItems = new() { [CurrencyTypes.COINS] = 500 }, RoverPartCards = new() { [Wheel] = 3 } }
            .Give(updateBar: true);
        if (step == WheelBasicUpgradeButtonPartTap)
            UIManager.Instance.OpenWindow(UiWindows.PartProgression, new ConstructorPartWindowConfig
            {
                ModelElement = RoverPartsManager.Instance.GetGameItemByID(Wheel).ModelElement,
            });
        TutorialManager.Instance.Step(step, ignoreWindowCheck: true);
    }

    /// <summary>The hand takes the roller, and brings it to a button that pulses.</summary>
    static void Hand()
    {
        var stage = Stand.MakeStage();
        var (from, to) = (stage.AddIcon("cat_wheels", 100).Pin(At.Center, new(-400, 200)), stage.AddBigButton("Goal").WithText("Here"));
        to.Pin(At.Center, new(400, -200));
        to.Object.Add<TutorialClickableElement>().Init(new(None) { EnableAnimationOnThisObjects = { to.Object } });
        App.Interface.LayOutNow();
        TutorialPointersController.AddTo(stage)
            .MovePointerFromTo(from.Rect.WorldCenter, to.Object.Rect!.WorldCenter, timeScale: 1, withRoller: true, isLoop: true);
    }
}
