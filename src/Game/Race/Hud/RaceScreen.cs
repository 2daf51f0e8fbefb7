using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>What the player sees and holds while racing. The first press of a pedal begins the run.</summary>
public sealed partial class RaceScreen : ViewUI, IUpdate, ILateUpdate
{
    /// <summary>How much longer than elsewhere a rover may stand with a reason.</summary>
    const float Patience = 6;

    /// <summary>Metres to a geyser, whose turn it awaits, to a wall, which it saws, and to a cart that still rolls.</summary>
    const float GeyserReach = 20, WallReach = 8, CartReach = 30;

    /// <summary>Seconds in which it sets off once it has cut through a wall.</summary>
    const float SetOff = 2;

    static readonly PerRun<GameModeState> stateBeforePause = new(NONE);

    readonly CompositeDisposable startMovingSubscriber = [];
    readonly SerialDisposable patience = new();

    /// <summary>Where the game goes on after the pause.</summary>
    public static GameModeState StateBeforePause => stateBeforePause.Value;

    public override TopPanel.State TopPanelState => new()
    {
        ShowBackground = false,
        ShiftCurrencies = false,
        CurrenciesToShow = CoreData.BasicUserProgress!.CurrentMission.Location is var planet && (IsCampaign || planet.Biome.PaysInBells())
            ? [planet.LootCurrency]
            : CurrencyManager.MainCurrencies,
    };

    /// <summary>Lets the pedals pulse.</summary>
    public RaceScreenAnimation Pulse { get; private set; } = null!;

    /// <summary>Whether a press would begin the run now.</summary>
    public bool IsWaitingForPress => Game.State == WAITING_RUN && startMovingSubscriber.Count > 0;

    public Rect Dial => speedometer.Object.Rect!;

    public Rect CargoPanel => cargoInfo.Object.Rect!;

    static GameModeManager Game => GameModeManager.Instance;

    static RoverBlackBox Rover => RoverBlackBox.Instance!;

    static bool IsCampaign => Game.CurrentUserActivityState == UserActivityGameState.Campaign;

    static bool HasReasonToStand => Near<GeyserObst>(GeyserReach).Any()
        || Near<RoverTrackObstacle>(WallReach).Any(wall => wall.BurstAt > App.Time.Now - SetOff)
        || Near<MoveableObst>(CartReach).Any(thing => thing.IsOnTheMove);

    public static void PauseRace()
    {
        stateBeforePause.Value = Game.State;
        Game.SetGameState(PAUSE);
    }

    public override void Open(bool isForce = false)
    {
        var buttons = TouchInput.Instance;
        buttons.UiButtonThrottle = throttle;
        buttons.UiButtonBrake = brake;
        buttons.UiButtonBoost = boost;
        cargoInfo.Object.Active = IsCampaign && Rover.Packages.Any();
        PlaceWayPanel();
        ResetGadgets();
        AimAtFinish();
        ArmFirstPress();
        base.Open(isForce);
        PlaceAgendas();
    }

    public override void Close()
    {
        base.Close();
        startMovingSubscriber.Clear();
        Calm();
        checkpointDistancePointer.DisablePointer();
        refuelDistancePointer.DisablePointer();
        finishDistancePointer.DisablePointer();
    }

    public override void Minimize(bool withAnimation = false)
    {
        base.Minimize(withAnimation: true);
        // An opening that was cut short has armed it just now.
        startMovingSubscriber.Clear();
    }

    public override void Maximize(bool withAnimation = false)
    {
        if (Game.State == WAITING_RUN) ArmFirstPress();
        base.Maximize(withAnimation: true);
    }

    public override void OnBackButton() => PauseRace();

    /// <summary>Begins the run.</summary>
    public void DisableWaitingRoom()
    {
        Pulse.StopIdleAnimation();
        Game.SetGameState(RUN_GAME);
    }

    public void Update()
    {
        if (RoverBlackBox.Instance is not { } rover) return;
        speedometer.Show(rover);
        UpdateGadgets();
        WatchPilot(rover.PilotController.Angle);
    }

    /// <summary>Aims at the next energy cell.</summary>
    public void LateUpdate()
    {
        if (RoverBlackBox.Instance is not { } rover) return;
        if (TrackController.Instance.TrackObjectsController?.NextEnergyAfter(rover.Object.Position.X) is { } cell)
        {
            if (!refuelDistancePointer.IsActive) refuelDistancePointer.EnablePointer();
            refuelDistancePointer.SetTarget(cell.X, cell.Y);
        }
        else if (refuelDistancePointer.IsActive) refuelDistancePointer.DisablePointer();
    }

    protected override void InitTextFields()
    {
        checkpointBanner.Instance();
        repairHint.Text = TextPresets.GetLocalization(InGameText.TAP_TO_REPAIR);
        driveOnButton.Text = TextPresets.GetLocalization(InGameText.CONTINUE);
        ShowRepairPoints(Rover.RepairPoints.Value);
        Listen(Rover.RepairPoints, CountRepairPoints);
    }

    protected override void InitButtons()
    {
        Listen(pauseButton.Clicks, PauseRace);
        ListenToGadgets();
        ListenForTrouble();
    }

    /// <summary>Only a press that comes after the opening counts, and none behind a window.</summary>
    void ArmFirstPress() => Pulse.AwakeIdleAnimation(() =>
    {
        startMovingSubscriber.Clear();
        Observable.Merge(boost.Presses, brake.Presses, throttle.Presses).Where(_ => !UIManager.Instance.HasOpenWindow).Take(1)
            .Subscribe(_ => DisableWaitingRoom()).AddTo(startMovingSubscriber);
    });

    void AimAtFinish()
    {
        if (TrackController.Instance.TrackObjectsController?.Finish is not { } finish) return;
        var target = finish.Position - CheckpointObst.TriggerOffset;
        finishDistancePointer.SetTarget(target.X, target.Y);
        finishDistancePointer.EnablePointer();
    }

    /// <summary>Offers to end a run that can't go on.</summary>
    void ListenForTrouble()
    {
        stuckProposal.ForceClose();
        fuelEmptyProposal.ForceClose();
        var rover = Rover;
        rover.OnRoverStuck += ProposeWhenStuck;
        rover.OnFuelEmpty += ProposeWhenEmpty;
        Disposable.Create(() =>
        {
            rover.OnRoverStuck -= ProposeWhenStuck;
            rover.OnFuelEmpty -= ProposeWhenEmpty;
            patience.Disposable = null;
        }).AddTo(WindowActiveSubscriber);
    }

    void ProposeWhenStuck(bool isStuck)
    {
        patience.Disposable = isStuck && HasReasonToStand ? this.After(Patience, () => Propose(Game.State == GAME_RUNING)) : null;
        if (patience.Disposable is null) Propose(isStuck);

        void Propose(bool isNeeded) => RaceScreen.Propose(stuckProposal, isNeeded && !fuelEmptyProposal.IsActive, isFuelEmpty: false);
    }

    void ProposeWhenEmpty(bool isEmpty)
    {
        if (isEmpty) stuckProposal.Close();
        Propose(fuelEmptyProposal, isEmpty, isFuelEmpty: true);
    }

    static IEnumerable<T> Near<T>(float reach) where T : Component => TrackController.Instance.Object.GetAllBelow<T>()
        .Where(thing => MathF.Abs(thing.Object.Position.X - Rover.CockpitPosition.Value.X) < reach);

    static void Propose(RestartProposalUI proposal, bool isNeeded, bool isFuelEmpty)
    {
        if (isNeeded == proposal.IsActive) return;
        if (!isNeeded)
        {
            proposal.Close();
            return;
        }
        proposal.SetProposalState(isFuelEmpty);
        proposal.Open();
    }
}
