using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>What the player sees and holds while racing. The first press of a pedal begins the run.</summary>
public sealed class RaceScreen : ViewUI, IUpdate
{
    const float TopSpeed = 90, SlowEnoughForRepairs = 10;

    static readonly PerRun<GameModeState> stateBeforePause = new(NONE);

    Pedal brake = null!, throttle = null!;
    BoostRing boost = null!;
    CustomButton repair = null!, pause = null!;
    RoverControlButton[] controls = [];
    Speedometer dial = null!;
    CargoInfoUI cargo = null!;
    RestartProposalUI stuckProposal = null!, fuelEmptyProposal = null!;
    bool awaitsFirstPress;

    /// <summary>Where the game goes on after the pause.</summary>
    public static GameModeState StateBeforePause => stateBeforePause.Value;

    public override TopPanel.State TopPanelState => new()
    {
        ShowBackground = false,
        CurrenciesToShow =
            CoreData.BasicUserProgress!.CurrentMission is CompanyUserMission mission ? [mission.Location.LootCurrency] : null,
    };

    static RoverBlackBox Rover => RoverBlackBox.Instance!;

    RaceScreenAnimation Pulse => (RaceScreenAnimation)UiAnimation!;

    public static void PauseRace()
    {
        stateBeforePause.Value = GameModeManager.Instance.State;
        GameModeManager.Instance.SetGameState(PAUSE);
    }

    public override void OnBackButton() => PauseRace();

    public void Update()
    {
        if (RoverBlackBox.Instance is not { } rover) return;
        var speed = MathF.Abs(rover.RealSpeedGlobal.Value);
        (dial.Needle, dial.Speed) = (speed / TopSpeed, ((int)speed).ToString());
        var energy = rover.MaxEnergy.Value > 0 ? MathF.Max(rover.RealEnergy.Value / rover.MaxEnergy.Value, 0) : 0;
        (dial.Battery, dial.Charge) = (energy, MathF.Ceiling(energy * 100).ToString());
        repair.Interactable = GameModeManager.Instance.State == GAME_RUNING && speed < SlowEnoughForRepairs && rover.IsRepairAvailable;
        if (awaitsFirstPress && GameModeManager.Instance.State == WAITING_RUN && Array.Exists(controls, control => control.IsPressed))
            DisableWaitingRoom();
    }

    protected internal override void Compose()
    {
        var stage = this.AddChild<Stage>("Stage");
        brake = stage.AddBrake("Brake").Pin(At.BottomLeft, new(28, 24));
        brake.AddKeycap("Key", "←").OnCorner();
        throttle = stage.AddThrottle("Throttle").Pin(At.BottomRight, new(-28, 24));
        throttle.AddKeycap("Key", "→").Pin(At.TopLeft, new(-28, 10));
        boost = stage.AddBoostRing("Boost", "boost").Pin(At.BottomRight, new(-60, 370));
        boost.AddKeycap("Key", "Space").Pin(At.Top, new(0, 44));
        Object.Add(new NitroButton(stage.AddBoostRing("Nitro", "nitro", ButtonColor.Neutral).Pin(At.BottomRight, new(-250, 370))));
        repair = stage.AddRoundButton("Repair", "repair", ButtonColor.Secondary, 120).Pin(At.BottomLeft, new(60, 370));
        dial = stage.AddSpeedometer("Speedometer").Pin(At.Bottom);
        pause = stage.AddRoundButton("Pause", "pause").Pin(At.TopRight, new(-24, -20));
        var panels = stage.AddRow("Panels", 24, alignment: At.BottomLeft).Pin(At.TopLeft, new(24, -4));
        cargo = panels.AddCargoInfo("Cargo");
        panels.AddRaceProgress("Progress");
        stuckProposal = this.AddView("Stuck", new RestartProposalUI());
        fuelEmptyProposal = this.AddView("FuelEmpty", new RestartProposalUI());
        Object.Add(new RaceScreenAnimation(throttle.Object, brake.Object, boost.Object));
    }

    protected override void InitButtons()
    {
        var buttons = TouchInput.Instance;
        buttons.UiButtonBrake ??= MakeControl(brake, Key.Left, Key.A);
        buttons.UiButtonThrottle ??= MakeControl(throttle, Key.Right, Key.D);
        buttons.UiButtonBoost ??= MakeControl(boost.Button, Key.Space, Key.Up, Key.W);
        controls = [buttons.UiButtonBrake, buttons.UiButtonThrottle, buttons.UiButtonBoost];
        pause.Clicks.Subscribe(_ => PauseRace()).AddTo(WindowActiveSubscriber);
        repair.Clicks.Subscribe(_ => GameModeManager.Instance.SetGameState(REPAIRING)).AddTo(WindowActiveSubscriber);
        repair.Object.Active = Rover.IsRepairAvailable;
        Rover.GuiRoverControllers.Subscribe(needed => boost.Object.Active = needed.HasFlag(GUI_ROVER_CONTROLLERS.Boost))
            .AddTo(WindowActiveSubscriber);
        cargo.Show(Rover.Packages);
        ListenForTrouble();

        awaitsFirstPress = false;
        Pulse.AwakeIdleAnimation(() => awaitsFirstPress = true);
    }

    static RoverControlButton MakeControl(Control control, params Key[] keys) =>
        control.Get<RoverControlButton>() ?? control.Object.Add(new RoverControlButton(control, keys));

    void DisableWaitingRoom()
    {
        awaitsFirstPress = false;
        Pulse.StopIdleAnimation();
        GameModeManager.Instance.SetGameState(RUN_GAME);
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
        }).AddTo(WindowActiveSubscriber);
    }

    void ProposeWhenStuck(bool isStuck) => Propose(stuckProposal, isStuck && !fuelEmptyProposal.IsActive, isFuelEmpty: false);

    void ProposeWhenEmpty(bool isEmpty)
    {
        if (isEmpty) stuckProposal.Close();
        Propose(fuelEmptyProposal, isEmpty, isFuelEmpty: true);
    }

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
