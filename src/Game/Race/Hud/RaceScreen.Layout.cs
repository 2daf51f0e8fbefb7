namespace Dunetrekka.Game;

partial class RaceScreen
{
    /// <summary>Where the panels begin, beside the pause button.</summary>
    const float PanelsLeft = 140, FromTop = -20;

    RoverControlButton brake = null!, throttle = null!, boost = null!;
    RoverControlBoostButton nitroButton = null!;
    CustomButton pauseButton = null!, repairKitButton = null!, driveOnButton = null!;
    Rect hideOnRepairKitGroup = null!, showOnRepairKitGroup = null!;
    (Rect Rect, float Rise)[] transformsToShape = [];
    SpeedometerUI speedometer = null!;
    CargoInfoUI cargoInfo = null!;
    RaceAgendaViews agendas = null!;
    Stack wayPanel = null!;
    Label repairHint = null!;
    Label[] repairKitPower = [];
    CustomSliderUI repairKitSlider = null!;
    DistancePointerUI refuelDistancePointer = null!, checkpointDistancePointer = null!, finishDistancePointer = null!;
    RestartProposalUI stuckProposal = null!, fuelEmptyProposal = null!;
    UiRaceTooltip checkpointBanner = null!;
    Image explosionFlashOverlay = null!;

    protected internal override void Compose()
    {
        explosionFlashOverlay = this.AddImage("Flash", Art.Kit("flash")).Stretch();
        explosionFlashOverlay.Object.Active = explosionFlashOverlay.CatchesPointer = false;

        var controls = this.AddFullStage("Controls");
        finishDistancePointer = controls.AddFinishPointer("FinishPointer").Pin(At.BottomRight, new(0, 870));
        checkpointDistancePointer = controls.AddFinishPointer("CheckpointPointer").Pin(At.BottomRight, new(0, 870));
        refuelDistancePointer = controls.AddEnergyPointer("EnergyPointer").Pin(At.BottomRight, new(0, 592));
        agendas = RaceAgendaViews.AddTo(controls);
        hideOnRepairKitGroup = controls.AddRect("Driving").Dock(Edge.Bottom, 600);
        var dial = hideOnRepairKitGroup.AddRect("Dial").Stretch();
        speedometer = dial.AddSpeedometer("Speedometer").Pin(At.Bottom);
        boost = hideOnRepairKitGroup.AddBoostButton("Boost").Pin(At.BottomRight, new(-60, 370));
        boost.Object.Add<TutorialBoosterButton>();
        nitroButton = hideOnRepairKitGroup.AddNitroButton("Nitro").Pin(At.BottomRight, new(-250, 370));
        repairKitButton = hideOnRepairKitGroup.AddRoundButton("Repair", "repair", ButtonColor.Secondary, 136)
            .Pin(At.BottomLeft, new(390, 48)).WithKeycap(App.Device.PrintedOn(RaceKeys.Repair));
        var points = repairKitButton.AddRect("Points").InWell().IgnoringLayout().Pin(At.Bottom, new(0, -24), new(88, 48));

        showOnRepairKitGroup = controls.AddRect("Repairing").Dock(Edge.Bottom, 200);
        var kit = showOnRepairKitGroup.AddRow("Kit", 20, new(24, 16, 28, 20)).OnPanel().Pin(At.Bottom, new(0, 24));
        kit.AddIcon("repair", 100);
        var supply = kit.AddColumn("Supply", 8, stretches: true);
        repairHint = supply.AddLabel("Hint", "", Texts.Label with { Size = 34, Wraps = false });
        repairKitSlider = supply.AddProgressBar("Left", BarColor.Teal).Sized(400);
        repairKitPower =
        [
            points.AddLabel("Count", "", Texts.Count).Stretch(),
            kit.AddLabel("Count", "", Texts.Number with { Size = 66, Color = Colors.Reward }).Sized(96),
        ];
        driveOnButton = kit.AddButton("DriveOn").WithKeycap(App.Device.PrintedOn(RaceKeys.Repair));

        brake = controls.AddBrake("Brake").Pin(At.BottomLeft, new(28, 24));
        throttle = controls.AddThrottle("Throttle").Pin(At.BottomRight, new(-28, 24));

        var stage = this.AddFullStage("Stage");
        pauseButton = stage.AddRoundButton("Pause", "pause").Pin(At.TopLeft, new(24, FromTop));
        var panels = stage.AddRect("Panels").Stretch();
        cargoInfo = panels.AddCargoInfo("Cargo").Pin(At.TopLeft, new(PanelsLeft, FromTop));
        wayPanel = panels.AddWayPanel("Way");
        checkpointBanner = UiRaceTooltip.AddTo(stage).Pin(At.Top, new(0, -300));
        stuckProposal = stage.AddView("Stuck", new RestartProposalUI());
        fuelEmptyProposal = stage.AddView("FuelEmpty", new RestartProposalUI());

        // Each with how far it may rise: the dial would show its lower edge, and the panels would leave the screen.
        transformsToShape = [(dial, 0), (panels, -FromTop)];
        Pulse = Object.Add(new RaceScreenAnimation(throttle.Object, brake.Object, boost.Object));
    }

    /// <summary>Puts the daily tasks below the cargo, whose height depends on the mission.</summary>
    void PlaceAgendas()
    {
        var cargo = cargoInfo.Object.Rect!;
        App.Interface.LayOutNow(cargo);
        agendas.Pin(At.TopLeft, new(0, FromTop - Math.Max(cargo.Height, pauseButton.Object.Rect!.Height) - 4));
    }

    /// <summary>Three currencies need the right half of the screen.</summary>
    void PlaceWayPanel() => wayPanel.Pin(IsCampaign ? At.Top : At.TopLeft, new(IsCampaign ? 0 : PanelsLeft, FromTop));
}
