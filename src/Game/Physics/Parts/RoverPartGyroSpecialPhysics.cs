namespace Dunetrekka.Game;

/// <summary>Lifts the rover's nose with the throttle and lowers it with the brake, the harder the longer the pedal is held.</summary>
public sealed class RoverPartGyroSpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate, IBeforeDraw
{
    static readonly PerRun<bool> rotateAroundGyro = new(true);

    SceneObject rotor = null!;
    float power, tapTime;

    /// <summary>Whether gyroscopes turn themselves, and the rover with them, instead of the cockpit; to try things out.</summary>
    public static bool RotateAroundGyro { get => rotateAroundGyro.Value; set => rotateAroundGyro.Value = value; }

    public void FixedUpdate()
    {
        var input = InputController.Instance.HorizontalForce.Value;
        tapTime = input == 0 ? 0 : tapTime + App.Time.FixedStep;
        if (Part.ElementState != ElementStates.Enabled) return;
        var body = RotateAroundGyro ? Part.PartRigidbody2D : RoverBlackBox.Instance!.BlackBoxRigidbody;
        body.AddTorque(power * input * Part.Blueprint.Curves["holding"].At(tapTime));
    }

    /// <summary>The top stands upright whatever the rover does.</summary>
    public void BeforeDraw() => rotor.Rotation = 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        rotor = Part.Figure.Pictures["rotor"].Object.Parent!;
    }

    protected override void SetupProperties() => power =
        PhysicPresets.GYRO_POWER_CONST_1 * MathF.Pow(Part.GetProperty(RoverPartProperties.Power), PhysicPresets.GYRO_POWER_CONST_2);
}
