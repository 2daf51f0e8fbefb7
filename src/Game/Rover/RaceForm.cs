namespace Dunetrekka.Game;

/// <summary>Builds parts as they race.</summary>
static class RaceForm
{
    public static Template Of(RoverPartDataItem part) => new(part.ID, thing => Build(thing, part));

    static void Build(SceneObject thing, RoverPartDataItem part)
    {
        var blueprint = PartBlueprints.All[part.ID];
        thing.Add(new SortingGroup { SortingLayer = DrawOrder.Rover, SortingOrder = blueprint.Order });
        var figure = new Figure(blueprint, thing, DrawOrder.Rover);
        thing.Add(new RoverPhysicsElement(part, figure, figure.AddPhysics()));
        figure.LetSpringsFollow();
        ShadowItems.AddTo(figure, blueprint.Kind);
        if (figure.Pilot is { } pilot) AddPilot(pilot);
        if (BehaviourOf(blueprint.Kind) is { } behaviour) thing.Add(behaviour);
        if (OwnsCapacityExtra(part.ID)) thing.GetOrAdd<RoverPartBatterySpecialPhysics>();
        foreach (var (name, picture) in blueprint.Pictures)
            if (picture.Shown is PictureShown.WithExtra or PictureShown.WithoutExtra)
                thing.Add(new RoverPartExtraSpecialPhysics(figure.Pictures[name].Object, picture.Shown == PictureShown.WithExtra));
        foreach (var glow in blueprint.Lights)
        {
            var light = new SceneObject("Light", thing) { LocalPosition = glow.At }.Add(glow.MakeLight());
            light.Object.Add(new RoverLightObjectFX(light));
        }
        AddEffects(thing);
    }

    static bool OwnsCapacityExtra(string part) =>
        RoverPartsManager.Instance.IsExtraPropertyOwned(part) && RoverPartsManager.Instance.HasExtraProperty(part, RoverPartProperties.Capacity, out _);

    static void AddEffects(SceneObject thing)
    {
        thing.Add<BoundFX>();
        thing.Add<PartDamageShineFX>();
        thing.Add<RoverPartBrokeFX>();
        thing.Add<RoverPartDirtFX>();
    }

    static void AddPilot(Figure pilot)
    {
        var seat = pilot.Bodies[PartBlueprint.MainBody];
        seat.Add(new PilotController(pilot, pilot.AddPhysics()));
        seat.Add(new PilotSkinner(pilot));
        seat.Add(new PilotFace(pilot.Pictures["head"], pilot.Bodies["hips"].Get<Body>()!));
    }

    /// <summary>Packages have none.</summary>
    static RoverPartBaseSpecialPhysics? BehaviourOf(PartKind kind) => kind switch
    {
        PartKind.Frame => new RoverPartFrameSpecialPhysics(),
        PartKind.Engine => new RoverPartEngineSpecialPhysics(),
        PartKind.Lamp => new RoverPartLampSpecialPhysics(),
        PartKind.Exhaust => new RoverPartExhaustSpecialPhysics(),
        PartKind.RepairKit => new RoverPartRepairKitSpecialPhysics(),
        PartKind.Package => null,
        PartKind.CargoBomb => new RoverPartCargoBombSpecialPhysics(),
        PartKind.Damper => new RoverPartDamperSpecialPhysics(),
        PartKind.Battery => new RoverPartBatterySpecialPhysics(),
        PartKind.SpeedPackBattery => new RoverPartSpeedPackBatterySpecialPhysics(),
        PartKind.StarterCockpit => new RoverPartStarterCockpitSpecialPhysics(),
        PartKind.AcidCockpit => new RoverPartAcidCockpitSpecialPhysics(),
        PartKind.IceCockpit => new RoverPartIceCockpitSpecialPhysics(),
        PartKind.Wheel => new RoverPartWheelSpecialPhysics(),
        PartKind.FenderedWheel => new RoverPartFenderedWheelSpecialPhysics(),
        PartKind.BigWheel => new RoverPartBigWheelSpecialPhysics(),
        PartKind.StickyWheel => new RoverPartStickyWheelSpecialPhysics(),
        PartKind.AcidWheelMulti => new RoverPartAcidWheelMultiSpecialPhysics(),
        PartKind.ChainSaw => new RoverPartChainSawSpecialPhysics(),
        PartKind.TrackWheel => new RoverPartTrackWheelSpecialPhysics(),
        PartKind.Turbo => new RoverPartTurboSpecialPhysics(),
        PartKind.AutoTurbo => new RoverPartAutoTurboSpecialPhysics(),
        PartKind.Propeller => new RoverPartPropellerSpecialPhysics(),
        PartKind.TurboBroom => new RoverPartTurboBroomSpecialPhysics(),
        PartKind.Nitro => new RoverPartNitroSpecialPhysics(),
        PartKind.Gravity => new RoverPartGravitySpecialPhysics(),
        PartKind.Gyro => new RoverPartGyroSpecialPhysics(),
        PartKind.Gyroplatform => new RoverPartGyroplatformSpecialPhysics(),
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, "Parts of this kind have no behaviour."),
    };
}
