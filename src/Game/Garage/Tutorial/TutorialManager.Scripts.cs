using static Dunetrekka.Game.InGameText;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Game;

/// <summary>The scripts. Each looks its targets up first, and says no before it has changed anything if they aren't there.</summary>
partial class TutorialManager
{
    /// <summary>The part that the walkthrough is about.</summary>
    public const string BasicWheel = "part_terra_wheel_basic";

    const int TipWidth = 320;
    const float BubbleGap = 10;

    /// <summary>The garage's screen; none unless it is shown.</summary>
    static RoverConstructorScreen? Menu =>
        Game.State == GameModeState.IN_MAIN_MENU && UI.RoverConstructorScreen is { IsActive: true } menu ? menu : null;

    /// <summary>The wheel's card; none unless the lists are shown.</summary>
    static ScrollPartMoverUI? WheelItem =>
        Menu is { ConstructorScreenState: ConstructorScreenStateType.Parts } menu ? menu.GetPartMover(BasicWheel) : null;

    static PartUpgradeWindow UpgradeWindow => (PartUpgradeWindow)UI.GetWindowByType(UiWindows.PartProgression)!;

    Func<TutorialStepContext, bool>? ScriptOf(TutorialStep step) => step switch
    {
        StartRace => ExplainRace,
        WheelBasicUpgradeStart => PointAtParts,
        WheelBasicUpgradePartTap => PointAtWheel,
        WheelBasicUpgradeButtonPartTap => PointAtUpgrade,
        WheelBasicUpgradeCloseWindow => AwaitClosing,
        WheelBasicUpgradeMoveToConstructor => ShowWayToRover,
        WheelBasicUpgradeReloadObject => ReloadWheels,
        XmasRoulette2022 => ShowPull,
        _ => null,
    };

    bool ExplainRace(TutorialStepContext context)
    {
        if (Game.State != GameModeState.WAITING_RUN || UI.RaceScreenController is not { IsActive: true } race) return false;
        var buttons = TouchInput.Instance;
        SceneObject brake = buttons.UiButtonBrake!.Object, throttle = buttons.UiButtonThrottle!.Object, boost = buttons.UiButtonBoost!.Object;
        context.EnableBackground = false;
        context.PreviewObject = Overlay.RaceBubbles;
        context.Targets.Add(race.Object);
        Overlay.Brake.Explain(TUTORIAL_START_RACE_L_DESCR, brake.Rect!, new(0.4f, 1), new(0, BubbleGap));
        Overlay.Throttle.Explain(TUTORIAL_START_RACE_R_DESCR, throttle.Rect!, new(0.6f, 1), new(0, BubbleGap));
        Overlay.Speed.Explain(TUTORIAL_SPEEDOMETER_TEXT, race.Dial, new(0, 0.25f));
        Overlay.Energy.Explain(TUTORIAL_BATTERY_INDICATOR_TEXT, race.Dial, new(0.98f, 0.42f));
        Overlay.Cargo.Explain(TUTORIAL_CARGOINFO_TEXT, race.CargoPanel, new(0.3f, 0));
        Overlay.Cargo.Object.Active = race.CargoPanel.Object.Active;
        Run(context, RaiseButtons());
        return true;

        // An earlier press would clear the bubbles, but not drive.
        IEnumerator<Wait> RaiseButtons()
        {
            yield return Wait.Until(() => race.IsWaitingForPress);
            foreach (var button in new[] { brake, throttle, boost }.Where(IsThere)) DelayedHighlightObject(button, context);
        }
    }

    bool PointAtParts(TutorialStepContext context)
    {
        if (Menu is not { } menu || !IsThere(menu.PartsButton.Object)) return false;
        var button = menu.PartsButton.Object;
        var tip = menu.PartsBubbleTip;
        context.NextStep = WheelBasicUpgradePartTap;
        DelayedHighlightObject(button, context);
        Run(context, InEveryFrame(() => Overlay.TipPlace.Position = button.Rect!.WorldPoint(At.Top)));
        Run(context, ShowTip());
        context.AtEnd(() => tip.Close(force: true));
        return true;

        // The button's badge uses the same tip, and is refreshed after the step was asked for.
        IEnumerator<Wait> ShowTip()
        {
            yield return Wait.EndOfFrame;
            var usual = tip.Options;
            tip.Close(force: true);
            tip.Options = usual with { ParentTransform = Overlay.TipPlace, IsFullscreenTransparentButton = false, BodyWidth = TipWidth };
            tip.Show(TextPresets.GetLocalization(BUBBLE_CAN_UPGRADE));
            tip.Options = usual;
        }
    }

    bool PointAtWheel(TutorialStepContext context)
    {
        if (WheelItem is not { } item) return false;
        context.NextStep = WheelBasicUpgradeButtonPartTap;
        context.IsIgnoreWindowCheckOnNextStep = true;
        RaiseInList(item, context);
        Overlay.Part.Explain(BUBBLE_PRESS_IT, item.Object.Rect!, At.Right, new(BubbleGap, 0));
        PlaceBubble(context, Overlay.Part);
        return true;
    }

    bool PointAtUpgrade(TutorialStepContext context)
    {
        if (WheelItem is not { } item || !UI.IsOpenOrWaiting(UpgradeWindow)) return false;
        var button = UpgradeWindow.UpgradeButton.Object;
        context.NextStep = WheelBasicUpgradeCloseWindow;
        context.IsIgnoreWindowCheckOnNextStep = true;
        context.RemoveListenersOnClick = true;
        Run(context, CoReloadGO(item.Object.Parent!));
        DelayedHighlightObject(button, context);
        Overlay.Upgrade.Explain(BUBBLE_PRESS_FOR_UPGRADE, button.Rect!, At.Top);
        PlaceBubble(context, Overlay.Upgrade);
        return true;
    }

    /// <summary>The doubling window comes only after an upgrade that brings a copy.</summary>
    bool AwaitClosing(TutorialStepContext context)
    {
        if (!UpgradeWindow.IsActive) return false;
        var upgrade = UpgradeWindow.Object;
        var doubling = UI.GetWindowByType(UiWindows.PartDoubling)!.Object;
        context.NextStep = WheelBasicUpgradeMoveToConstructor;
        context.EnableShadow = false;
        Run(context, End());
        return true;

        IEnumerator<Wait> End()
        {
            yield return Wait.Until(() => doubling.Active || !upgrade.Active);
            yield return Wait.Until(() => !doubling.Active || !upgrade.Active);
            OnClickPerform(context);
            if (upgrade.Active) StartRoutine(AskOnceMore());
        }

        IEnumerator<Wait> AskOnceMore()
        {
            yield return Wait.Until(() => !upgrade.Active);
            Step(context.NextStep, ignoreReplayCheck: context.IsIgnoreReplayCheck);
        }
    }

    bool ShowWayToRover(TutorialStepContext context)
    {
        if (WheelItem is not { IsAvailable: true } item || RoverConstructor.Instance.FindPlaceFor(item.PartTemplate) is not { } cell) return false;
        var menu = Menu!;
        var garage = RoverConstructor.Instance.Object;
        var camera = CameraManager.Instance.EngineCamera;
        context.NextStep = WheelBasicUpgradeReloadObject;
        context.IsShadowInteractable = true;
        context.OnPointerDownEnd = true;
        RaiseInList(item, context);
        ShowDrag(context, () => menu.GetPartScreenHomePosition(BasicWheel), () => camera.WorldToScreen(garage.LocalToWorld(cell)));
        return true;
    }

    bool ReloadWheels(TutorialStepContext context)
    {
        if (Menu?.GetPartMover(BasicWheel) is not { } item) return false;
        context.EnableShadow = false;
        Run(context, Reload());
        return true;

        IEnumerator<Wait> Reload()
        {
            for (var reload = CoReloadGO(item.Object.Parent!); reload.MoveNext();) yield return reload.Current;
            OnClickPerform(context);
        }
    }

    bool ShowPull(TutorialStepContext context)
    {
        if (UI.GetWindowByType(UiWindows.Roulette)?.Object.GetBelow<RouletteArm>() is not { } arm || !IsThere(arm.Object)) return false;
        context.IsShadowInteractable = true;
        DelayedHighlightObject(arm.Object, context);
        ShowDrag(context, () => arm.Object.Rect!.WorldPoint(At.Top), () => arm.Object.Rect!.WorldPoint(At.Bottom));
        return true;
    }

    /// <summary>Brings an item into view, where it stays for as long as the step lasts.</summary>
    void RaiseInList(ScrollPartMoverUI item, TutorialStepContext context)
    {
        var menu = Menu!;
        Run(context, menu.DelayedScroll(item));
        menu.SetPartsScrollEnable(false);
        context.AtEnd(() => menu.SetPartsScrollEnable(true));
        DelayedHighlightObject(item.Object, context);
    }
}
