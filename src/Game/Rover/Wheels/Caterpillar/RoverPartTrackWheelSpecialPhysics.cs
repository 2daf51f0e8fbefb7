namespace Dunetrekka.Game;

/// <summary>A caterpillar: a band makes all rollers turn together, so that it pulls with whichever touches the ground.</summary>
public sealed class RoverPartTrackWheelSpecialPhysics : RoverPartWheelSpecialPhysics, IUpdate
{
    RollerComponent mainRoller = null!;
    RoverPartWheelComponentPhysics[] otherWheels = [];
    ChainRenderer band = null!;

    public Wheel MainRoller => mainRoller.Roller;

    public RollerComponent[] OtherRollers { get; private set; } = [];

    public override RoverPartWheelComponentPhysics[] AdditionalWheel => otherWheels;

    public void Update() => band.Speed = Angle.ToRadians(MainRoller.WheelComponent.WheelRigidbody.AngularVelocity);

    /// <summary>How far the arm that is strained most is pressed.</summary>
    public override float GetSpringRatio()
    {
        var most = 0f;
        foreach (var roller in OtherRollers) most = MathF.Max(most, RatioOf(roller));
        return most;
    }

    /// <summary>Wears the part by what one roller goes through.</summary>
    public void MakeWheelDamage(RollerComponent roller)
    {
        if (IsBottomedOut) Strain(RatioOf(roller), IsSpringMayMakeDamageByWheel(roller.Roller.WheelComponent, roller.Spring));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mainRoller = Mount(MainWheel);
        otherWheels = Array.FindAll(ChildWheels, wheel => wheel != MainWheel.WheelComponent);
        OtherRollers = [.. otherWheels.Select(wheel => Mount(new(wheel, Part.Blueprint)))];
        band = AddBand();
        Object.Add<RoverPartTrackSpecialPhysics>();
    }

    protected override void InitIfNull() => MainRoller.GenerateDefaultMotorCurveIfEmpty();

    /// <summary>The ground may turn the rollers faster than was asked for. Against the driver's will they turn for no moment.</summary>
    protected override void AccelerateWheels(float input, float targetRPM)
    {
        var main = MainRoller.WheelComponent;
        if (input == 0) main.RealRPM = WithinLimits(main.RealRPM);
        else if (MustBrake(main.RealRPM, targetRPM))
            main.WheelRigidbody.AngularVelocity = -(input > 0 ? MainRoller.MaxWheelRPM : MainRoller.MaxWheelBackRPM);
        else Push(main, MathF.Sign(input));

        foreach (var roller in otherWheels) Push(roller, input);
        if (Drive.SyncWheelsRotationSpeed) TurnTogether();

        void Push(RoverPartWheelComponentPhysics roller, float share)
        {
            var rpm = roller.RealRPM;
            if (IsTooSlow(input, rpm, targetRPM)) roller.WheelRigidbody.AddTorque(-share * MainRoller.MotorForceCurve.At(rpm));
        }
    }

    protected override bool IsSpringMayMakeDamage()
    {
        foreach (var roller in otherWheels)
            if (IsSpringMayMakeDamageByWheel(roller, Spring)) return true;
        return IsSpringMayMakeDamageByWheel(MainRoller.WheelComponent, mainRoller.Spring);
    }

    static float RatioOf(RollerComponent roller) => roller.HingeSpring is { } arm ? GetSpringRationByHingeSpring(arm) : 0;

    RollerComponent Mount(Wheel roller)
    {
        var hub = new Hub(Part, roller.WheelComponent);
        var arms =
            from joint in Part.PartJoints
            where joint.Key.StartsWith("swing") && hub.Joints.Any(axle => axle.Object == joint.Value.ConnectedBody!.Object)
            select new HingeSpring((HingeJoint)joint.Value, Drive);
        return new(roller, hub, Spring, arms.FirstOrDefault());
    }

    float WithinLimits(float rpm) => Math.Clamp(rpm, MainRoller.MaxWheelBackRPM, MainRoller.MaxWheelRPM);

    /// <summary>Turns all rollers as fast as the main one, or as the slowest other one on the ground if that is faster.</summary>
    void TurnTogether()
    {
        var main = MainRoller.WheelComponent;
        var slowest = float.PositiveInfinity;
        foreach (var roller in otherWheels)
            if (roller.HasCollision) slowest = MathF.Min(slowest, MathF.Abs(roller.RealRPM));
        var limit = main.RealRPM < 0 ? -MainRoller.MaxWheelBackRPM : MainRoller.MaxWheelRPM;
        slowest = float.IsFinite(slowest) ? MathF.Min(slowest, limit) : 0;

        var rpm = MathF.CopySign(MathF.Max(MathF.Abs(main.RealRPM), slowest), main.RealRPM);
        foreach (var roller in ChildWheels) roller.RealRPM = rpm;
    }

    /// <summary>A roller, and what holds it.</summary>
    /// <param name="HingeSpring">That of its arm, if it sits on one.</param>
    public sealed record RollerComponent(Wheel Roller, Hub Hub, Spring Spring, HingeSpring? HingeSpring);
}
