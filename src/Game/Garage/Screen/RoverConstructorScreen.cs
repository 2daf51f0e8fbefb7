using System.Numerics;
using R3;
using static Dunetrekka.Game.ConstructorScreenStateType;

namespace Dunetrekka.Game;

/// <summary>The menu: the rover in its garage with the mission that it is for and the way to the start, or with the part lists.</summary>
public sealed partial class RoverConstructorScreen : ViewUI, IUpdate
{
    /// <summary>For these seconds after a window has closed, and after each stroke in them, Enter is still meant for that window.</summary>
    const double EnterPause = 0.7;

    /// <summary>Seconds after which a tip that comes only once has been read.</summary>
    const float ReadingTime = 2;

    static readonly TopPanel.State MainTopPanelState = new()
    {
        ShowBackground = false, ShowPilotSkinsButton = true, ShowStarRoadButton = true, ShowSettingsButton = true,
    };

    readonly DeafMoment enterPause = new(EnterPause);
    RoverConstructor garage = null!;
    bool isOpen, wasCovered;
    float cargoTipTime;

    public ConstructorScreenStateType ConstructorScreenState { get; private set; }

    public override TopPanel.State TopPanelState => partsStateParent.Object.Active
        ? new() { ShowBackButton = true, WindowTitle = InGameText.PARTS, OnBackButtonClicked = LeaveParts }
        : MainTopPanelState;

    public CustomButton PartsButton => partsButton;

    public UITipAnchorComponent PartsBubbleTip { get; private set; } = null!;

    public ConstructorBackgroundWindow BackgroundWindow => garage.BackgroundGrid;

    public bool IsFirstLaunch => Progress.CompanyMissions.Value.Count == 1;

    public bool CanShowTips => !partsStateParent.Object.Active && UIManager.Instance.OpenWindowsCount == 0;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static bool IsFarming => GameModeManager.Instance.CurrentUserActivityState == UserActivityGameState.Farming;

    static bool IsCargoForTask => Progress.AgendasManager.NeedsCargo(Progress.CurrentMission.ID);

    /// <summary>Whether the player holds something. Keys do nothing meanwhile.</summary>
    bool IsHolding => garage.DraggableElement is not null || App.Input.Primary.IsDown;

    bool IsEnterPlay => ConstructorScreenState == Main && !IsHolding && UIManager.Instance.IsScreenInFront;

    public override void Open(bool isForce = false)
    {
        garage = RoverConstructor.Instance;
        wasCovered = false;
        ConstructorScreenState = Main;
        AudioManager.Instance.SetSnapshot(SnapshotTypes.Default);
        base.Open(isForce);
        SetOpen(true);
        garage.HomeOf = GetPartScreenHomePosition;

        var mission = Progress.CurrentMission;
        planetName.Text = TextPresets.GetLocalization(mission.Location.LocalizationName);
        planetIcon.Sprite = mission.Location.BiomeSprite;
        tasks.SetItems(IsFarming ? [] : mission.DataItem.PartPackagesIDs);
        SetConstructorScreenState(Main);

        Listen(garage.CenterOfMass, BackgroundWindow.SetCenterOfMass);
        Listen(Observable.FromEvent(call => garage.CameToRest += call, call => garage.CameToRest -= call), CheckPlayButtonStatus);
        foreach (var item in tasks.AvailablePackages) Listen(item.PartMover.IsMoving.Where(isMoving => isMoving), () => hand.HideAll());
        Listen(Observable.EveryValueChanged(Progress, progress => progress.OpenedHints.Value.Count), count => hints.Object.Active = count > 0);
        Listen(Progress.FarmingMissions, () => missionStrip.ShowRecord());
        SocialManager.Instance.TrySendSocialDataFromMenu();
        var dailyTasks = Progress.AgendasManager;
        Listen(Observable.FromEvent(call => dailyTasks.Updated += call, call => dailyTasks.Updated -= call), OnAgendasUpdated);
        OnAgendasUpdated();

        CheckRouletteButton();
    }

    public override void Close()
    {
        if (!isOpen) return;
        partScrollSubscriber.Clear();
        foreach (var category in categories) category.OnConstructorClose();
        if (garage.IsAlive()) garage.ComeToRest();
        SetOpen(false);
        hand.HideAll();
        base.Close();
    }

    /// <summary>Much may have changed in the window that has closed.</summary>
    public override void Maximize(bool withAnimation = false)
    {
        if (!isOpen) return;
        wasCovered = false;
        enterPause.Begin();
        base.Maximize(withAnimation);
        if (ConstructorScreenState == Parts) InitConstructorParts();
        SetConstructorScreenState(ConstructorScreenState);
        CheckRouletteButton();
    }

    public override void OnBackButton()
    {
        if (IsHolding) return;
        UIManager.Instance.CloseTooltip();
        if (ConstructorScreenState == Parts) LeaveParts();
        else UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame);
    }

    public void Update()
    {
        if (!isOpen || IsMinimize) return;
        if (UIManager.Instance.HasOpenWindow) wasCovered = true;
        else if (wasCovered) Maximize();
        else
        {
            if (cargoTip.IsShowing && !IsCargoForTask && UIManager.Instance.IsScreenInFront && (cargoTipTime += App.Time.RealDelta) > ReadingTime)
                App.Preferences.Set(PrefsPresets.WithoutCargoBallonShown, 0);
            if (App.Input.WentDown(Key.Enter)) TakeEnter();
        }
    }

    public void SetConstructorScreenState(ConstructorScreenStateType state)
    {
        mainStateParent.Object.Active = state == Main;
        partsStateParent.Object.Active = state == Parts;
        if (state != ConstructorScreenState) hand.HideAll();
        if (state == Main)
        {
            if (ConstructorScreenState == Parts) App.Preferences.Save();
            InitConstructorParts();
            SetupPartsNotification();
            shopMark.AllowTip = CanShowTips && !IsFirstLaunch;
            RefreshNotifiers();
            missionStrip.Init();
            tasks.Object.Active = tasks.AvailablePackages.Count > 0;
            if (CanShowTips) TellAboutCargo();
            farmingInfo.Object.Parent!.Active = IsFarming;
        }
        else if (ConstructorScreenState != Parts) ShowLists();
        CheckPlayButtonStatus();
        if (state != ConstructorScreenState && !UIManager.Instance.HasOpenWindow) UIManager.Instance.TopPanel.SetState(TopPanelState);
        ConstructorScreenState = state;
    }

    /// <summary>Play is grey while something is missing; a click on it then tells what.</summary>
    public void CheckPlayButtonStatus()
    {
        if (!isOpen) return;
        var isComplete = garage.IsRaceAvailable() is not
            (PlayAvailableStatus.MissingPackage or PlayAvailableStatus.MissingBattery or PlayAvailableStatus.LooseWheels);
        play.SetInteractableState(isComplete);
        if (isComplete && IsFirstLaunch && CanShowTips) playBubbleTip.Show();
        else playBubbleTip.Close();
    }

    /// <param name="from">A point of the screen.</param>
    public void MoveHandFromToGridCenter(Vector2 from) => hand.MovePointerFromToOnce(from, grid.Object.Rect!.WorldCenter, delay: 0.2f);

    protected override void InitTextFields()
    {
        (CustomButton Button, InGameText Text)[] captions =
        [
            (play, InGameText.START_CAMPAIGN_BUTTON), (partsButton, InGameText.PARTS), (delete, InGameText.DELETE_ROVER),
            (shop, InGameText.WINDOW_SHOP_HEADER), (agendas, InGameText.AGENDA), (hints, InGameText.HINT), (roulette, InGameText.XMAS_ROULETTE),
        ];
        foreach (var (button, text) in captions) button.Text = TextPresets.GetLocalization(text);
        farmingInfo.Text = TextPresets.GetLocalization(InGameText.ENDLESS_INFO);
    }

    protected override void InitButtons()
    {
        Listen(play.Clicks, Play);
        Listen(partsButton.Clicks, () => SetConstructorScreenState(Parts));
        Listen(delete.Clicks, () => garage.DeleteRoverConstruction());
        Listen(missionStrip.Button.Clicks, () => UIManager.Instance.OpenWindow(UiWindows.Missions));
        Listen(shop.Clicks, () => UIManager.Instance.OpenWindow(UiWindows.Shop));
        Listen(hints.Clicks, () => UIManager.Instance.OpenWindow(UiWindows.PopUpHint));
        Listen(roulette.Clicks, () => UIManager.Instance.OpenWindow(UiWindows.Roulette));
        Listen(agendas.Clicks, () =>
        {
            if (Progress.AgendasManager.Agendas.Count > 0) UIManager.Instance.OpenWindow(UiWindows.DailyActivities);
            else Explain(agendas, InGameText.AGENDA_LOCKED, TaskRules.MissionsBefore);
        });
    }

    static void Explain(CustomButton button, InGameText text, params object[] numbers)
    {
        var place = button.Object.Rect!.WorldArea;
        UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(text, numbers), new(place.Center.X, place.Max.Y));
    }

    /// <summary>A screen that fades out leaves the garage and the camera alone.</summary>
    void SetOpen(bool value)
    {
        isOpen = grid.Object.Active = value;
        if (garage.IsAlive()) BackgroundWindow.ParentCanvas.Active = value;
    }

    void TakeEnter()
    {
        if (!enterPause.IsOver) enterPause.Begin();
        else if (IsEnterPlay) Play();
    }

    void Play()
    {
        switch (garage.IsRaceAvailable())
        {
            case PlayAvailableStatus.Available:
                GameModeManager.Instance.SetGameState(GameModeState.TO_GAME_SCENE_FROM_CONSTRUCTOR);
                break;
            case PlayAvailableStatus.IsRotated or PlayAvailableStatus.IsOutAnimation:
                Explain(play, InGameText.CONSTRUCTOR_NEED_WAIT);
                break;
            case PlayAvailableStatus.MissingBattery:
                Explain(play, InGameText.MISSING_BATTERY);
                break;
            case PlayAvailableStatus.LooseWheels:
                Explain(play, InGameText.LOOSE_WHEELS);
                break;
            default:
                if (tasks.AvailablePackages.FirstOrDefault(item => item.PartMover.IsAvailable) is { } waiting)
                    MoveHandFromToGridCenter(waiting.PartMover.PartImageRect);
                Explain(play, InGameText.MISSING_CARGO);
                break;
        }
    }

    /// <summary>Opens the part lists, at the first part that is new.</summary>
    void ShowLists()
    {
        if (scrollPartsViews.Values.FirstOrDefault(item => !item.IsPartShown) is { } fresh) StartRoutine(DelayedScroll(fresh));
    }

    /// <summary>Whoever has all stars of a mission needs no cargo there, unless for a daily task.</summary>
    void TellAboutCargo()
    {
        if (Progress.CurrentMission is not CompanyUserMission { Stars: 3 }) return;
        if (IsCargoForTask)
        {
            if (tasks.AvailablePackages.Any(item => item.PartMover.IsAvailable))
                cargoTip.Show(
                    TextPresets.GetLocalization(InGameText.BUBBLE_CARGO_FOR_TASK),
                    TextPresets.GetLocalization($"agenda_name_{TaskTypes.FullHealth}"));
        }
        else if (!App.Preferences.Has(PrefsPresets.WithoutCargoBallonShown)) cargoTip.Show();
    }

    void LeaveParts()
    {
        UIManager.Instance.GetWindowByType(UiWindows.PartProgression)?.Close();
        SetConstructorScreenState(Main);
    }

    void SetupPartsNotification()
    {
        const string Wheel = TutorialManager.BasicWheel;
        var isWheelReady = Progress.IsUpgradeByCardsAvailable(Wheel) && Progress.IsUpgradeByCurrenciesAvailable(Wheel);
        partsMark.AllowTip = (isWheelReady || RewardRoadManager.Instance.IsAnyRoverPartClaimed) && CanShowTips && !IsFirstLaunch;
        partsUpgradeAvailable.Active = Progress.RoverParts.Value.Keys.Any(Progress.IsUpgradeByCardsAvailable);
        if (isWheelReady && ConstructorScreenState == Main) TutorialManager.Instance.Step(TutorialStep.WheelBasicUpgradeStart);
    }

    void RefreshNotifiers()
    {
        agendaMark.Refresh(Progress.AgendasManager.Notifier);
        partsMark.Refresh(Progress.GlobalPartsNotifier);
        shopMark.Refresh(Progress.GlobalShopNotifier);
        missionsMark.Refresh(Progress.GlobalMissionsNotifier);
        hintsMark.Refresh(Progress.HintsNotifier);
    }

    void OnAgendasUpdated()
    {
        const float LockedAlpha = 0.6f;
        var hasTasks = Progress.AgendasManager.Agendas.Count > 0;
        agendas.Object.GetOrAdd<Group>().Alpha = hasTasks ? 1 : LockedAlpha;
        behindLockedAgendas.Enabled = !hasTasks;
        agendas.SetInteractableState(hasTasks);
        agendaMark.Refresh(Progress.AgendasManager.Notifier);
    }

    void CheckRouletteButton() => roulette.Object.Active = Season.IsOpen;
}

public enum ConstructorScreenStateType
{
    /// <summary>The menu, with the way to the start.</summary>
    Main = 0,

    /// <summary>The part lists.</summary>
    Parts = 1,
}
