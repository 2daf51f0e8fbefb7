using System.Numerics;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Game;

/// <summary>Shows new players what to do, one step at a time. A step ends as done, or is reset when it can't go on.</summary>
public sealed partial class TutorialManager : MBSingleton<TutorialManager>, ILateUpdate
{
    const double BubbleDelay = 0.4, ShadowDeafSeconds = 0.5;

    /// <summary>Steps that belong together: each may run again until all are done.</summary>
    static readonly TutorialStep[][] Arcs =
    [
        [SetupWheel, SetupWheelComplete],
        [UpgradePartStep1, UpgradePartStep2],
        [UpgradePartComplete, RebuildRoverRotate, RebuildRoverMove, RebuildRoverComplete],
        [DeliverySwitch, DeliveryButtonAnimation, DeliveryMoveCargo, DeliveryMoveCargoComplete],
        [FarmingSwitch, FarmingButtonAnimation, FarmingComplete],
        [CampaignSwitch, CampaignButtonAnimation],
        [WheelBasicUpgradeStart, WheelBasicUpgradePartTap, WheelBasicUpgradeButtonPartTap],
    ];

    static readonly PerRun<bool> skipTutorialsFromDebug = new(false);

    TutorialStepContext? active;

    /// <summary>The running step can't go on, and is reset.</summary>
    public event Action? Paused;

    /// <summary>Lets no step start, to try things out.</summary>
    public static bool SkipTutorialsFromDebug { get => skipTutorialsFromDebug.Value; set => skipTutorialsFromDebug.Value = value; }

    /// <summary>What the player is being shown.</summary>
    public TutorialStep CurrentActiveStep => active?.Step ?? None;

    static UIManager UI => UIManager.Instance;

    static GameModeManager Game => GameModeManager.Instance;

    TutorialOverlay Overlay => field ??= TutorialOverlay.AddTo(UI);

    public bool IsStepComplete(TutorialStep step) => CoreData.BasicUserProgress!.TutorialSteps.Value.Contains((int)step);

    public bool IsArcComplete(TutorialStep step) => (Arcs.FirstOrDefault(arc => arc.Contains(step)) ?? [step]).All(IsStepComplete);

    public void MarkStepComplete(TutorialStep step) => CoreData.BasicUserProgress!.AddTutorialStep((int)step);

    /// <summary>Whether the running step wants a part dropped within some area of the world. None does.</summary>
    public bool IsNeedCellCheck(out Bounds cellBounds)
    {
        cellBounds = default;
        return false;
    }

    /// <summary>A step that can't start now is refused without a word.</summary>
    /// <param name="ignoreWindowCheck">Starts although a window is open.</param>
    /// <param name="ignoreReplayCheck">Starts although the player has seen it.</param>
    public void Step(TutorialStep step, object? param = null, bool ignoreWindowCheck = false, bool ignoreReplayCheck = false)
    {
        if (ScriptOf(step) is not { } setUp || SkipTutorialsFromDebug) return;
        if (!ignoreWindowCheck && (UI.HasOpenWindow || UI.ProcessingWindowsCount > 0)) return;
        if (active is not null || (!ignoreReplayCheck && IsArcComplete(step))) return;
        var context = new TutorialStepContext(step) { IsIgnoreReplayCheck = ignoreReplayCheck };
        if (!setUp(context)) return;

        active = context;
        Watch(context);
        context.PreviewObject?.Active = true;
        EnableClickableShadow(context);
        if (context is { IsShadowInteractable: false, BackButtonHandleWithoutShadowInteractable: true }) AddBackButtonHandle(context);
    }

    /// <summary>The player has done what the step asks for.</summary>
    public void OnClickPerform(TutorialStepContext context)
    {
        if (context != active) return;
        if (!context.IsEndStepOnClick)
        {
            Uncover(context);
            return;
        }
        MarkStepComplete(context.Step);
        ResetActiveState(context);
        Step(context.NextStep, null, context.IsIgnoreWindowCheckOnNextStep, context.IsIgnoreReplayCheck);
    }

    /// <summary>Takes a step away with all that it has begun or put off, and records nothing.</summary>
    public void ResetActiveState(TutorialStepContext context)
    {
        if (context != active) return;
        active = null;
        Uncover(context);
        Overlay.Pointer.HideAll();
        context.Dispose();
    }

    public void EnableClickableShadow(TutorialStepContext context)
    {
        Overlay.SetShadow(context.EnableShadow, context.EnableBackground);
        var shadow = Overlay.Shadow;
        shadow.Enabled = context is { EnableShadow: true, IsShadowInteractable: true };
        shadow.Clicked = null;
        if (shadow.Enabled) Run(context, Listen());

        IEnumerator<Wait> Listen()
        {
            yield return Wait.Seconds(ShadowDeafSeconds);
            shadow.Clicked = () => OnClickPerform(context);
            AddBackButtonHandle(context);
        }
    }

    public void AddBackButtonHandle(TutorialStepContext context)
    {
        var ui = UI;
        ui.OnBackButtonPress += Hear;
        context.AtEnd(() => ui.OnBackButtonPress -= Hear);

        void Hear()
        {
            ui.OnBackButtonPress -= Hear;
            OnClickPerform(context);
        }
    }

    /// <summary>Raises an object at the end of the frame.</summary>
    public void DelayedHighlightObject(SceneObject go, TutorialStepContext context)
    {
        context.Targets.Add(go);
        Run(context, Highlight());

        IEnumerator<Wait> Highlight()
        {
            yield return Wait.EndOfFrame;
            var element = go.Add<TutorialClickableElement>();
            element.OnClick += OnClickPerform;
            element.Init(context);
            context.ClickableElementList.Add(element);
        }
    }

    /// <summary>Switches an object off and on again. That happens between two pictures, and never during a drag.</summary>
    public static IEnumerator<Wait> CoReloadGO(SceneObject go)
    {
        do yield return Wait.EndOfFrame;
        while (App.Input.Primary.IsDown);
        go.Active = false;
        go.Active = true;
    }

    /// <summary>Looks only now, as the click that ends a step may first switch its target off.</summary>
    public void LateUpdate()
    {
        if (active?.Targets.TrueForAll(static target => IsThere(target)) == false) Paused?.Invoke();
    }

    protected override void OnApplicationQuit() => Paused?.Invoke();

    protected override void OnDisabled() => Paused?.Invoke();

    static bool IsThere(SceneObject target) =>
        target is { IsDestroyed: false, ActiveInTree: true } && target.GetAbove<ViewUI>() is not { IsActive: false };

    /// <summary>A step doesn't outlast the game's state, and gives way to a window that would open under its shadow.</summary>
    void Watch(TutorialStepContext context)
    {
        var ui = UI;
        var game = Game;
        var begunIn = Game.State;
        Paused += Reset;
        ui.WindowWasOpened += OnWindow;
        game.OnGameStateChangeAction += OnState;
        context.AtEnd(() =>
        {
            Paused -= Reset;
            ui.WindowWasOpened -= OnWindow;
            game.OnGameStateChangeAction -= OnState;
        });

        void Reset() => ResetActiveState(context);

        void OnWindow(WindowUI window)
        {
            if (context.EnableShadow && !context.Targets.Exists(target => target.GetAbove<WindowUI>() == window)) Paused?.Invoke();
        }

        void OnState(GameModeState told, BaseGameModeStateContext? _)
        {
            if (context != active || game.State == begunIn) return;
            if (context.Step == StartRace && game.State is GameModeState.RUN_GAME or GameModeState.GAME_RUNING) OnClickPerform(context);
            else Paused?.Invoke();
        }
    }

    void Uncover(TutorialStepContext context)
    {
        context.PreviewObject?.Active = false;
        foreach (var element in context.ClickableElementList) element.DestroyNow();
        context.ClickableElementList.Clear();
        context.EnableShadow = false;
        EnableClickableShadow(context);
    }

    /// <summary>The routine ends with the step.</summary>
    void Run(TutorialStepContext context, IEnumerator<Wait> routine) => context.AtEnd(StartRoutine(routine).Stop);

    /// <summary>The bubble comes when its target has had the time to settle.</summary>
    void PlaceBubble(TutorialStepContext context, TutorialBubble bubble)
    {
        context.PreviewObject = bubble.Object;
        Run(context, ShowLater());

        IEnumerator<Wait> ShowLater()
        {
            yield return Wait.EndOfFrame;
            bubble.Object.Active = false;
            yield return Wait.Seconds(BubbleDelay);
            bubble.Object.Active = true;
        }
    }

    /// <summary>The hand shows a drag over and over, wherever its two ends move to.</summary>
    void ShowDrag(TutorialStepContext context, Func<Vector2> from, Func<Vector2> to)
    {
        Overlay.Pointer.MovePointerFromTo(from(), to(), timeScale: 1, withRoller: false, isLoop: true);
        Run(context, InEveryFrame(() => Overlay.Pointer.Aim(from(), to())));
    }

    static IEnumerator<Wait> InEveryFrame(Action follow)
    {
        while (true)
        {
            follow();
            yield return Wait.NextFrame;
        }
    }
}
