using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>
/// Drives the rover: chases the speed that the pedals ask for, springs over the ground and wears down when it is pressed too hard.
/// </summary>
public partial class RoverPartWheelSpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate
{
    /// <summary>Metres a second that the rim loses in a second behind the finish; harder, and tall rovers would turn over.</summary>
    const float GentlestBraking = 3, HardestBraking = 10;

    /// <summary>
    /// Metres a second that the rim of a wheel without drive loses in a second: next to nothing while it coasts, and enough below
    /// walking pace to bring a rover to rest.
    /// </summary>
    const float CoastingLoss = 0.3f, StoppingLoss = 8;

    /// <summary>Metres a second.</summary>
    const float WalkingPace = 1.4f;

    /// <summary>Metres a second below which a wheel locks behind the finish, so that the rover stays on a slope.</summary>
    const float Standing = 0.3f;

    float brakingSpeed, brakingLoss;

    /// <summary>What the wheel was last asked for, from −1 to 1.</summary>
    public float CurrentAcceleration { get; private set; }

    /// <summary>Energy a second at full throttle.</summary>
    public float Consumption { get; private set; } = float.NaN;

    public bool DisableExternalPropertes => Drive.DisableExternalPropertes;

    public Wheel MainWheel { get; private set; } = null!;

    /// <summary>The bodies that roll along with the main wheel; it may be one of them.</summary>
    public virtual RoverPartWheelComponentPhysics[] AdditionalWheel => ChildWheels;

    /// <summary>The share of its highest speed at which the wheel turns.</summary>
    public virtual float CurrentRPM =>
        MainWheel.MaxWheelRPM == 0 ? 1 : MathF.Min(MainWheel.WheelComponent.RealRPM / MainWheel.MaxWheelRPM, 1);

    public virtual float Power { get; protected set; }

    /// <summary>Newton metres against a wheel that turns the wrong way.</summary>
    public virtual float BreakingMotorTorque => MainWheel.BreakingMotorTorque;

    /// <summary>Every body of the part that rolls.</summary>
    protected RoverPartWheelComponentPhysics[] ChildWheels { get; private set; } = [];

    /// <summary>Metres a second along the ground, or ahead in the air.</summary>
    float RollingSpeed
    {
        get
        {
            var main = MainWheel.WheelComponent;
            var ahead = main.HasCollision ? new(main.CollisionNormal.Y, -main.CollisionNormal.X) : Vector2.UnitX;
            return Vector2.Dot(main.WheelRigidbody.Velocity, ahead);
        }
    }

    protected DriveBlueprint Drive => Part.Blueprint.Drive;

    public override void Initialize()
    {
        InitIfNull();
        base.Initialize();
    }

    public override void DisablePartPhysicsUntilInput()
    {
        base.DisablePartPhysicsUntilInput();
        foreach (var wheel in ChildWheels) wheel.WheelRigidbody.FreezeRotation = true;
    }

    public override void EnablePartPhysicsOnInput()
    {
        base.EnablePartPhysicsOnInput();
        foreach (var wheel in ChildWheels) wheel.WheelRigidbody.FreezeRotation = false;
    }

    public void FixedUpdate()
    {
        if (Part.ElementState != ElementStates.Enabled || RoverBlackBox.Instance is not { } blackBox) return;
        if (blackBox.CurrentAutopilotMode == RoverAutopilotMode.None) Accelerate(InputController.Instance.HorizontalForce.Value);
        else AutoBraking();
        SpringUpdate();
    }

    /// <summary>Begins to roll to a stop, over some metres if that is neither too gentle nor too hard.</summary>
    public void StartAutoBraking(float distance)
    {
        brakingSpeed = RollingSpeed;
        brakingLoss = Math.Clamp(brakingSpeed * brakingSpeed / (2 * distance), GentlestBraking, HardestBraking);
    }

    protected override void OnCreated()
    {
        ChildWheels =
        [
            .. from body in Part.Blueprint.Bodies
               where body.Value.Layer == BodyLayer.Wheel
               select Part.Figure.Bodies[body.Key].Add(new RoverPartWheelComponentPhysics { Driven = body.Value.Driven }),
        ];
        var main = Part.Figure.Bodies["wheel"].Get<RoverPartWheelComponentPhysics>()!;
        MainWheel = new(main, Part.Blueprint);
        Spring = new(Part);
        hub = new(Part, main);
        Part.Health.Subscribe(_ => hub.Mend()).EndWith(this);
        base.OnCreated();
        Object.Add(MakeEffects());
        ListenToContacts();
    }

    /// <summary>Makes up the curves that the part's description leaves out.</summary>
    protected virtual void InitIfNull()
    {
        var rising = Curve.Linear((0, 0), (100, 20));
        if (Spring.SpringForceCurve.Keys.Count == 0) Spring.SpringForceCurve = rising;
        if (Spring.SpringDampingCurve.Keys.Count == 0) Spring.SpringDampingCurve = rising;
        if (hub.DistanseOfHubDamageCurve.Keys.Count == 0) hub.DistanseOfHubDamageCurve = Curve.Linear((0, 0), (1, 3));
        MainWheel.GenerateDefaultMotorCurveIfEmpty();
    }

    protected override void SetupProperties()
    {
        if (DisableExternalPropertes)
        {
            Consumption = Drive.Consumption;
            MainWheel.Recalculate();
        }
        else ReadConfiguration();
        SetupSpring();
    }

    protected virtual BasicWheelFX MakeEffects() => new(ChildWheels);

    /// <summary>Lays a band around the wheels, which comes off when the part breaks and they roll away one by one.</summary>
    protected ChainRenderer AddBand()
    {
        var band = Object.Add(new ChainRenderer(Part.Figure));
        Part.PartWasBroken += _ => Shards.Release(Part, band.TakeOff(), Object.Up);
        return band;
    }

    /// <summary>Turns the main wheel towards a speed, and those that it drives with it.</summary>
    /// <param name="input">From −1 to 1.</param>
    protected virtual void AccelerateWheels(float input, float targetRPM)
    {
        var main = MainWheel.WheelComponent;
        AccelerateWheel(main, input, targetRPM);
        foreach (var wheel in AdditionalWheel)
            if (wheel.Driven) wheel.RealRPM = main.RealRPM * main.WheelCollider.Radius / wheel.WheelCollider.Radius;
    }

    /// <summary>Pushes a wheel that is too slow, and holds one that is too fast at the speed that was asked for.</summary>
    protected void AccelerateWheel(RoverPartWheelComponentPhysics wheel, float input, float targetRPM)
    {
        var rpm = wheel.RealRPM;
        if (input == 0) wheel.RealRPM = Math.Clamp(rpm, MainWheel.MaxWheelBackRPM, MainWheel.MaxWheelRPM);
        else if (MustBrake(rpm, targetRPM)) Push(BreakingMotorTorque);
        else if (IsTooSlow(input, rpm, targetRPM)) Push(MainWheel.MotorForceCurve.At(rpm));
        else wheel.RealRPM = targetRPM;

        void Push(float torque) => wheel.WheelRigidbody.AddTorque(-MathF.Sign(input) * torque);
    }

    protected bool MustBrake(float rpm, float targetRPM) => targetRPM != 0 && targetRPM < 0 != rpm < 0 && MainWheel.MaxWheelMotorTorque > 0;

    protected static bool IsTooSlow(float input, float rpm, float targetRPM) => input > 0 ? rpm < targetRPM : input < 0 && rpm > targetRPM;

    void ReadConfiguration()
    {
        Power = Part.GetProperty(RoverPartProperties.Power);
        var radius = MainWheel.WheelComponent.WheelCollider.Radius;
        var speed = Part.GetProperty(RoverPartProperties.MaxSpeed) / PhysicPresets.WHEEL_MAX_SPEED_CONST_1;
        MainWheel.AddModificator(this,
            speed * PhysicPresets.WHEEL_MAX_SPEED_CONST_2 / (radius * MathF.Tau), Power / PhysicPresets.WHEEL_POWER_CONST * radius);
        foreach (var wheel in ChildWheels) wheel.Friction = Part.GetProperty(RoverPartProperties.Friction);
        Consumption = Part.GetProperty(RoverPartProperties.Consumption);
    }

    void Accelerate(float input)
    {
        var blackBox = RoverBlackBox.Instance!;
        var hasEnergy = blackBox.RealEnergy.Value > 0;
        if (input == 0 || !hasEnergy) Roll();
        if (!hasEnergy) return;
        CurrentAcceleration = input;
        AccelerateWheels(input, input < 0 ? -input * MainWheel.MaxWheelBackRPM : input * MainWheel.MaxWheelRPM);
        if (input != 0) blackBox.SpendEnergy(MathF.Abs(input) * Consumption * App.Time.FixedStep);
    }

    void Roll()
    {
        foreach (var wheel in ChildWheels)
        {
            var speed = MathF.Abs(wheel.RimSpeed);
            wheel.RealRPM *= MathF.Max(1 - (speed > WalkingPace ? CoastingLoss : StoppingLoss) * App.Time.FixedStep / speed, 0);
        }
    }

    /// <summary>In the air the rim keeps up with the rover, which would turn over on landing otherwise.</summary>
    void AutoBraking()
    {
        CurrentAcceleration = 0;
        var isOnGround = MainWheel.WheelComponent.HasCollision;
        brakingSpeed = isOnGround ? MathF.Min(brakingSpeed - brakingLoss * App.Time.FixedStep, RollingSpeed) : RollingSpeed;
        var holds = brakingSpeed < Standing;
        foreach (var wheel in ChildWheels)
        {
            wheel.WheelRigidbody.FreezeRotation = holds;
            wheel.RimSpeed = holds ? 0 : brakingSpeed;
        }
    }
}
