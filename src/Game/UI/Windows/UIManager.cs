using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Holds all of the interface and decides when a window that was asked for opens: at the end of the frame, over the window that
/// was uppermost when it was asked for, or else when everything has closed.
/// </summary>
public sealed partial class UIManager : MBSingleton<UIManager>, IUpdate, ILateUpdate
{
    readonly Dictionary<UiWindows, WindowUI?> windows = [];
    readonly Dictionary<UiScreens, ViewUI?> screens = [];
    readonly List<WindowUI> processingWindows = [];
    readonly List<WindowUI> openWindows = [];
    ViewUI? currentScreen;
    Rect screenLayer = null!, windowLayer = null!;
    TooltipUI tooltip = null!;
    UIConnectionProblemController connectionProblem = null!;
    SceneObject blockScreenIcon = null!;
    int blockCount;
    bool isInputOff;

    public event Action<WindowUI>? WindowWasOpened;

    /// <summary>Raised after the uppermost view has heard of the key.</summary>
    public event Action? OnBackButtonPress;

    /// <summary>Makes the windows; other ones for a test.</summary>
    public Func<UiWindows, WindowUI?> WindowMaker { get; init; } = WindowTable.Make;

    public Func<UiScreens, ViewUI?> ScreenMaker { get; init; } = WindowTable.Make;

    /// <summary>Everything of the interface lies on it.</summary>
    public Canvas OverlayCanvas { get; private set; } = null!;

    /// <summary>Switched off until there is something to show on it.</summary>
    public TopPanel TopPanel { get; private set; } = null!;

    /// <summary>Lies over the covers, and hears the player while the screen is blocked.</summary>
    public Canvas MessageLayer { get; private set; } = null!;

    public TipManager TipManager { get; private set; } = null!;

    /// <summary>Where icons fly: over the top bar, and below the tips.</summary>
    public Rect EffectsLayer { get; private set; } = null!;

    /// <summary>Where icons fly while windows are to cover them.</summary>
    public Rect EffectsUnderWindowsLayer { get; private set; } = null!;

    public SpriteHelperUI SpriteHelper => SpriteHelperUI.Instance;

    public UIFxConfigStorage UIFxConfigStorage => field ??= new();

    public int OpenWindowsCount => openWindows.Count;

    public bool HasOpenWindow => openWindows.Count > 0;

    /// <summary>Whether the screen is what the player deals with: no window or message lies over it, and nothing blocks it.</summary>
    public bool IsScreenInFront => !HasOpenWindow && IsUncovered;

    /// <summary>While the tutorial's shadow lies over them, no screen and no window is in front, and so their keys rest.</summary>
    public bool IsUnderShadow { get; set; }

    /// <summary>How many windows wait for their turn.</summary>
    public int ProcessingWindowsCount => processingWindows.Count;

    public override int Order => UpdateOrder.UIManager;

    WindowUI? CurrentWindow => openWindows.LastOrDefault();

    ViewUI? CurrentView => CurrentWindow ?? currentScreen;

    bool IsUncovered => OverlayCanvas.CatchesPointer && !IsUnderShadow && MessageLayer.Object.GetBelow<WindowUI>() is null;

    /// <param name="windowConfig">Reaches the window at once, unless it is waiting for its turn already.</param>
    /// <param name="ignoreHierarchy">Opens beside the other windows and over them.</param>
    /// <param name="force">Opens within this call if it may open at all, and without animation.</param>
    /// <returns>None when there is no such window or when it is open already.</returns>
    public WindowUI? OpenWindow(
        UiWindows windowName, BaseWindowConfig? windowConfig = null, bool ignoreHierarchy = false, bool force = false)
    {
        if (GetWindowByType(windowName) is not { } window)
        {
            App.Log.Warning($"WindowsService: Menu ID {windowName} not found");
            return null;
        }
        if (openWindows.Contains(window))
        {
            App.Log.Warning($"WindowsService: Menu ID {windowName} already open");
            return null;
        }
        window.IgnoreHierarchy = ignoreHierarchy;
        if (!ignoreHierarchy) window.SetHierarchyProperty(openWindows.Count, CurrentWindow?.Object.Name);
        AddWindowToProcessing(window, windowConfig);
        if (force) WindowProcessing(isForce: true);
        return window;
    }

    public WindowUI? GetWindowByType(UiWindows windowName)
    {
        if (!windows.TryGetValue(windowName, out var window))
        {
            windows[windowName] = window = WindowMaker(windowName);
            if (window is null) return null;
            windowLayer.AddView(windowName.ToString(), window);
            window.OnCloseStarted += () => TakeOff(window);
        }
        return window;
    }

    public void CloseAllWindows()
    {
        foreach (var window in openWindows.AsEnumerable().Reverse().ToArray()) window.Close();
    }

    /// <summary>Destroys the windows and screens that are not in use. They are composed anew, in the language of that time.</summary>
    public void DropViews()
    {
        Drop(windows, window => window.IsActive || openWindows.Contains(window) || processingWindows.Contains(window));
        Drop(screens, screen => screen == currentScreen);

        static void Drop<TId, TView>(Dictionary<TId, TView?> views, Func<TView, bool> isInUse) where TId : notnull where TView : ViewUI
        {
            foreach (var (id, view) in views.ToArray())
            {
                if (view is null || isInUse(view)) continue;
                view.ForceClose();
                view.Object.Destroy();
                views.Remove(id);
            }
        }
    }

    public void SetScreen(UiScreens screen)
    {
        var view = GetScreen(screen);
        if (view == currentScreen || (view is null && screen != UiScreens.None)) return;
        currentScreen?.Close();
        currentScreen = view;
        view?.Open();
        if (!HasOpenWindow && view is not null) TopPanel.SetState(view.TopPanelState);
    }

    public ViewUI? GetScreen(UiScreens screen)
    {
        if (!screens.TryGetValue(screen, out var view))
        {
            view = ScreenMaker(screen);
            if (view is not null) screenLayer.AddView(screen.ToString(), view);
            screens[screen] = view;
        }
        return view;
    }

    public bool IsScreenOpen(UiScreens screen) => currentScreen is not null && currentScreen == GetScreen(screen);

    public bool IsOpenOrWaiting(WindowUI window) => openWindows.Contains(window) || processingWindows.Contains(window);

    /// <summary>Whether the window is what the player deals with.</summary>
    public bool IsInFront(WindowUI window) => window == CurrentWindow && IsUncovered;

    /// <summary>Keeps the player from touching anything until the handle is disposed or the menu is loaded anew.</summary>
    public IDisposable BlockScreen() => new ScreenBlockerDisposable(this).EndWith(LoadScope.Scene);

    /// <summary>Switches the pointer on or off for as long as the player is busy elsewhere.</summary>
    public void ActivateRootRaycaster(bool isActive)
    {
        isInputOff = !isActive;
        RefreshInput();
    }

    /// <param name="overridePosition">The point on the screen that it is about.</param>
    public void ShowTooltip(string text, Vector2? overridePosition = null) => tooltip.Show(text, overridePosition);

    public void CloseTooltip() => tooltip.Close();

    /// <summary>The tip opens in the next frame, and goes at the latest when the view that is uppermost now begins to close.</summary>
    public UITipEntity ShowTip(Vector2 targetWorldPosition, UITip.TipOptions options)
    {
        var view = CurrentView;
        UITipEntity? tip = null;
        view?.OnCloseStarted += CloseTip;
        return tip = TipManager.OpenTip(options with { Position = targetWorldPosition, TipStateChanged = options.TipStateChanged + LetGo });

        void CloseTip() => tip?.Close(force: true);

        void LetGo(UITipEntity changed)
        {
            if (changed.State == UITipEntity.UITipEntityState.Closed) view?.OnCloseStarted -= CloseTip;
        }
    }

    public void CloseTips(bool force = false) => TipManager.CloseTips(force);

    /// <summary>Lets the icon of a lost connection blink for a while.</summary>
    public void ShowConnectionProblem() => connectionProblem.ConnectionProblem();

    public void Update()
    {
        if (!App.Input.WentDown(Key.Escape)) return;
        if (MessageLayer.Object.GetAllBelow<WindowUI>().LastOrDefault() is { } message)
        {
            if (message.IsActive) message.OnBackButton();
        }
        else if (OverlayCanvas.CatchesPointer)
        {
            CurrentView?.OnBackButton();
            OnBackButtonPress?.Invoke();
        }
    }

    public void LateUpdate() => WindowProcessing(isForce: false);

    protected override void OnCreated()
    {
        OverlayCanvas = this.AddChild<Canvas>("Interface").Scaled();
        screenLayer = OverlayCanvas.AddRect("Screens").Stretch();
        EffectsUnderWindowsLayer = OverlayCanvas.AddRect("EffectsUnderWindows").Stretch();
        windowLayer = OverlayCanvas.AddRect("Windows").Stretch();
        TopPanel = OverlayCanvas.AddFullStage("TopPanel").Object.Add<TopPanel>();
        TopPanel.Object.Active = false;
        EffectsLayer = OverlayCanvas.AddRect("Effects").Stretch();
        TipManager = OverlayCanvas.AddChild<TipManager>("Tips").Stretch();
        tooltip = OverlayCanvas.AddChild<TooltipUI>("Tooltip");
        tooltip.Close();
        blockScreenIcon = OverlayCanvas.AddBusySign().Object;
        MessageLayer = this.AddChild<Canvas>("Messages").Scaled();
        MessageLayer.SortingOrder = FaderController.OrderAboveCovers;
        connectionProblem = UIConnectionProblemController.Make(MessageLayer);
        BeginScene();
    }

    /// <summary>Of what waits, only messages outlast a scene: somebody waits for their answer.</summary>
    void BeginScene()
    {
        processingWindows.RemoveAll(window => !window.IgnoreHierarchy);
        ActivateRootRaycaster(true);
        LoadScope.Scene.Destroyed += BeginScene;
    }

    void RefreshInput()
    {
        var isBlocked = blockCount > 0 || isInputOff;
        OverlayCanvas.CatchesPointer = !isBlocked;
        blockScreenIcon.Active = isBlocked;
    }

    void AddWindowToProcessing(WindowUI window, BaseWindowConfig? config)
    {
        if (processingWindows.Contains(window)) return;
        if (config is not null) window.SetWindowConfig(config);
        processingWindows.Add(window);
    }

    void WindowProcessing(bool isForce)
    {
        if (processingWindows.Count == 0) return;
        if (HasOpenWindow) WindowHierarchyProcessing(isForce);
        else ShowWindow(processingWindows[0], isForce);
    }

    void WindowHierarchyProcessing(bool isForce)
    {
        for (var i = 0; i < processingWindows.Count;)
        {
            var window = processingWindows[i];
            if (window.Object.Active) return;
            if (window.IgnoreHierarchy) ShowWindow(window, isForce);
            else if (MayOpen(window))
            {
                ShowWindow(window, isForce);
                i = 0;
            }
            else i++;
        }
    }

    bool MayOpen(WindowUI window) =>
        CurrentWindow is { } current
        && (window.Parent is null || window.Parent == current.Object.Name)
        && current.Level < window.Level;

    void ShowWindow(WindowUI window, bool isForce)
    {
        CloseTips();
        processingWindows.Remove(window);
        Component layer = window.IgnoreHierarchy ? MessageLayer : windowLayer;
        window.Object.SetParent(layer.Object, keepPlace: false);
        window.Object.MoveToLast();
        if (window.IgnoreHierarchy)
        {
            window.Open(isForce);
            return;
        }
        if (window.HideViewBelow) SetMinimized(CurrentView, true);
        window.SetHierarchyProperty(openWindows.Count, CurrentWindow?.Object.Name);
        openWindows.Add(window);
        window.Open(isForce);
        RefreshTopPanel();
        WindowWasOpened?.Invoke(window);
    }

    void TakeOff(WindowUI window)
    {
        var place = openWindows.IndexOf(window);
        if (place < 0) return;
        openWindows.RemoveAt(place);
        foreach (var later in openWindows.Skip(place).Concat(processingWindows)) later.DescLevel();
        var below = place > 0 ? openWindows[place - 1] : currentScreen;
        var above = openWindows.ElementAtOrDefault(place);
        SetMinimized(below, above is { HideViewBelow: true });
        if (above is not null) return;
        RefreshTopPanel();
        CurrentWindow?.OnCloseHigherWindow();
    }

    void RefreshTopPanel() => TopPanel.SetState(CurrentView?.TopPanelState ?? new());

    static void SetMinimized(ViewUI? view, bool isMinimized)
    {
        if (view is null || view.IsMinimize == isMinimized) return;
        if (isMinimized) view.Minimize();
        else view.Maximize();
    }
}
