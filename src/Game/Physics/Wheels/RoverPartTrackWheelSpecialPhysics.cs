namespace Dunetrekka.Game;

/// <summary>A caterpillar: a band makes all rollers turn together, so that it pulls with whichever touches the ground.</summary>
public sealed class RoverPartTrackWheelSpecialPhysics : RoverPartWheelSpecialPhysics, IUpdate
{
    /// <summary>Degrees. The arms give way at every bump.</summary>
    const float MaxAngleAllowable = 20;

    HingeSpring[] swings = [];
    ChainRenderer band = null!;

    protected override float SpringRatio => swings.Max(swing => swing.Ratio);

    public void Update() => band.Speed = Angle.ToRadians(MainWheel.WheelComponent.WheelRigidbody.AngularVelocity);

    protected override void OnCreated()
    {
        swings =
        [
            .. from joint in Part.PartJoints
               where joint.Key.StartsWith("swing")
               select new HingeSpring((HingeJoint)joint.Value, MaxAngleAllowable),
        ];
        base.OnCreated();
        band = AddBand();
    }

    /// <summary>The ground may turn the rollers faster than was asked for. Against the driver's will they turn for no moment.</summary>
    protected override void AccelerateWheels(float input, float targetRPM)
    {
        var main = MainWheel.WheelComponent;
        if (input == 0) main.RealRPM = Math.Clamp(main.RealRPM, MainWheel.MaxWheelBackRPM, MainWheel.MaxWheelRPM);
        else if (targetRPM < 0 != main.RealRPM < 0)
            main.WheelRigidbody.AngularVelocity = -(input > 0 ? MainWheel.MaxWheelRPM : MainWheel.MaxWheelBackRPM);
        else Push(main, MathF.Sign(input));

        foreach (var roller in Wheels)
            if (roller != main) Push(roller, input);
        TurnTogether(main);

        void Push(RoverPartWheelComponentPhysics roller, float share)
        {
            var rpm = roller.RealRPM;
            if (input > 0 ? rpm < targetRPM : rpm > targetRPM) roller.WheelRigidbody.AddTorque(-share * MainWheel.MotorForceCurve.At(rpm));
        }
    }

    protected override bool IsSpringMayMakeDamage()
    {
        foreach (var roller in Wheels)
            if (IsSpinning(roller)) return true;
        return false;
    }

    /// <summary>As fast as the main roller, or as the slowest of the others on the ground if that is faster.</summary>
    void TurnTogether(RoverPartWheelComponentPhysics main)
    {
        var slowest = float.PositiveInfinity;
        foreach (var roller in Wheels)
            if (roller != main && roller.HasCollision) slowest = MathF.Min(slowest, MathF.Abs(roller.RealRPM));
        var limit = main.RealRPM < 0 ? -MainWheel.MaxWheelBackRPM : MainWheel.MaxWheelRPM;
        slowest = float.IsFinite(slowest) ? MathF.Min(slowest, limit) : 0;

        var rpm = MathF.CopySign(MathF.Max(MathF.Abs(main.RealRPM), slowest), main.RealRPM);
        foreach (var roller in Wheels) roller.RealRPM = rpm;
    }
}
