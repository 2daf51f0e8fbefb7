namespace Dunetrekka.Game;

/// <summary>Lifts the rover's nose with the throttle and lowers it with the brake, the harder the longer the pedal is held.</summary>
public sealed class RoverPartGyroSpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate, IBeforeDraw
{
    static readonly PerRun<bool> rotateAroundGyro = new(true);

    SceneObject rotor = null!;
    float tapTime;

    /// <summary>Whether gyroscopes turn themselves, and the rover with them, instead of the cockpit; to try things out.</summary>
    public static bool RotateAroundGyro { get => rotateAroundGyro.Value; set => rotateAroundGyro.Value = value; }

    /// <summary>Newton metres at full throttle.</summary>
    public float Power { get; set; } = float.NaN;

    /// <summary>The bounds of the torque.</summary>
    public float ForwardSpeed { get; set; } = float.NaN;

    public float BackwardSpeed { get; set; } = float.NaN;

    public void FixedUpdate()
    {
        var input = InputController.Instance.HorizontalForce.Value;
        tapTime = input == 0 ? 0 : tapTime + App.Time.FixedStep;
        if (Part.ElementState != ElementStates.Enabled || RoverBlackBox.Instance is not { } blackBox) return;
        var body = RotateAroundGyro ? Part.PartRigidbody2D : blackBox.BlackBoxRigidbody;
        body.AddTorque(Math.Clamp(Power * input, BackwardSpeed, ForwardSpeed) * Part.Blueprint.Curves["holding"].At(tapTime));
    }

    /// <summary>The top stands upright whatever the rover does.</summary>
    public void BeforeDraw() => rotor.Rotation = 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        rotor = Part.Figure.Pictures["rotor"].Object.Parent!;
    }

    protected override void SetupProperties()
    {
        Power = PhysicPresets.GYRO_POWER_CONST_1 * MathF.Pow(Part.GetProperty(RoverPartProperties.Power), PhysicPresets.GYRO_POWER_CONST_2);
        ForwardSpeed = Power / PhysicPresets.GYRO_FORWARD_MODIFIER;
        BackwardSpeed = ForwardSpeed * PhysicPresets.GYRO_BACKWARD_MODIFIER;
    }
}
