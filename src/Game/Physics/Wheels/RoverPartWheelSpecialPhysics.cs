using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Drives the rover: chases the speed that the pedals ask for, springs over the ground and wears down when it is pressed too hard.
/// </summary>
public class RoverPartWheelSpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate
{
    /// <summary>From here a pressed spring hurts a wheel that spins faster than it moves by more than this (radians and metres a second).</summary>
    const float HurtingSpringRatio = 99, HurtingSpin = 7.5f;

    /// <summary>Degrees a second that a wheel turns at least when it begins to brake behind the finish.</summary>
    const float SlowestBrakingSpin = -900;

    /// <summary>
    /// Metres a second that the rim of a wheel without drive loses in a second: next to nothing while it coasts, and enough below
    /// walking pace to bring a rover to rest.
    /// </summary>
    const float CoastingLoss = 0.3f, StoppingLoss = 8;

    /// <summary>Metres a second.</summary>
    const float WalkingPace = 1.4f;

    /// <summary>A tyre that meets something with less than this share of its speed rolls on to it, as at the seam between two slabs.</summary>
    const float GlancingShare = 0.4f;

    readonly List<RoverPartWheelComponentPhysics> childWheels = [];
    Spring? spring;
    Hub? hub;
    float consumption;
    float brakingStart, brakingDistance, brakingSpin;

    /// <summary>What the wheel was last asked for, from −1 to 1.</summary>
    public float CurrentAcceleration { get; private set; }

    public Wheel MainWheel { get; private set; } = null!;

    /// <summary>Every body of the part that rolls, the main wheel first.</summary>
    protected IReadOnlyList<RoverPartWheelComponentPhysics> Wheels => childWheels;

    /// <summary>The share of its highest speed at which the wheel turns.</summary>
    public virtual float CurrentRPM =>
        MainWheel.MaxWheelRPM == 0 ? 1 : MathF.Min(MainWheel.WheelComponent.RealRPM / MainWheel.MaxWheelRPM, 1);

    protected virtual float Power => Part.GetProperty(RoverPartProperties.Power);

    /// <summary>Newton metres against a wheel that turns the wrong way.</summary>
    protected virtual float BreakingMotorTorque => 400;

    /// <summary>From 0, free, to 100, pressed to its limit.</summary>
    protected virtual float SpringRatio => spring?.Ratio ?? 0;

    public override void DisablePartPhysicsUntilInput()
    {
        base.DisablePartPhysicsUntilInput();
        foreach (var wheel in childWheels) wheel.WheelRigidbody.FreezeRotation = true;
    }

    public override void EnablePartPhysicsOnInput()
    {
        base.EnablePartPhysicsOnInput();
        foreach (var wheel in childWheels) wheel.WheelRigidbody.FreezeRotation = false;
    }

    public void FixedUpdate()
    {
        if (Part.ElementState != ElementStates.Enabled) return;
        if (RoverBlackBox.Instance!.CurrentAutopilotMode == RoverAutopilotMode.None) Accelerate(InputController.Instance.HorizontalForce.Value);
        else AutoBraking();
        SpringUpdate();
    }

    /// <summary>Begins to roll to a stop over some metres.</summary>
    public void StartAutoBraking(float distance)
    {
        (brakingStart, brakingDistance) = (RoverBlackBox.Instance!.BlackBoxRigidbody.Position.X, distance);
        brakingSpin = MathF.Min(MainWheel.WheelComponent.WheelRigidbody.AngularVelocity, SlowestBrakingSpin);
    }

    protected override void OnCreated()
    {
        foreach (var body in Part.Figure.Bodies.Values)
            if (body.Layer == LayerPresets.RoverPhysicWheels) childWheels.Add(body.Add<RoverPartWheelComponentPhysics>());
        var main = Part.Figure.Bodies["wheel"].Get<RoverPartWheelComponentPhysics>()!;
        var curves = Part.Blueprint.Curves;
        MainWheel = new(main, curves["torque"]);
        if (Part.PartJoints.GetValueOrDefault("spring") is WheelJoint joint && Part.PartJoints.GetValueOrDefault("slider") is SliderJoint slider)
        {
            spring = new(joint, slider, curves["springForce"], curves["springDamping"]);
            hub = new([.. Part.PartJoints.Values.Where(joint => joint.ConnectedBody == main.WheelRigidbody)], curves["hubShift"]);
        }
        base.OnCreated();
        Object.Add(MakeEffects());
        foreach (var wheel in childWheels) wheel.WheelCollider.ContactBegan += HitTyre;
        main.WheelCollider.ContactBegan += contact =>
        {
            if (contact.OtherObject.IsTerrain())
                RoverBlackBox.Instance?.AudioController.PlayPartHitEffect(
                    SpecialAudioFX.WheelGroundHit, contact.Other, contact.RelativeVelocity, contact[0].Position);
        };
        main.WheelCollider.ContactStayed += contact =>
        {
            if (contact.OtherObject.Layer != LayerPresets.RoverPhysicFender) MakeWheelDamage();
        };
    }

    protected override void SetupProperties()
    {
        var radius = MainWheel.WheelComponent.WheelCollider.Radius;
        var speed = Part.GetProperty(RoverPartProperties.MaxSpeed) / PhysicPresets.WHEEL_MAX_SPEED_CONST_1;
        MainWheel.AddModificator(this,
            speed * PhysicPresets.WHEEL_MAX_SPEED_CONST_2 / (radius * MathF.Tau), Power / PhysicPresets.WHEEL_POWER_CONST * radius);
        foreach (var wheel in childWheels) wheel.SetFriction(Part.GetProperty(RoverPartProperties.Friction));
        consumption = Part.GetProperty(RoverPartProperties.Consumption);
        SpringUpdate();
    }

    protected virtual BasicWheelFX MakeEffects() => new(childWheels);

    /// <summary>Lays a band around the wheels, which comes off when the part breaks and they roll away one by one.</summary>
    protected ChainRenderer AddBand()
    {
        var band = Object.Add(new ChainRenderer(Part.Figure));
        Part.PartWasBroken += _ => Shards.Release(Part, band.TakeOff(), Object.Up);
        return band;
    }

    void SpringUpdate() => spring?.Update(SpringRatio);

    /// <summary>Turns all wheels towards a speed; those without a motor go with the main wheel.</summary>
    /// <param name="input">From −1 to 1.</param>
    protected virtual void AccelerateWheels(float input, float targetRPM)
    {
        var main = MainWheel.WheelComponent;
        AccelerateWheel(main, input, targetRPM);
        foreach (var wheel in childWheels)
            if (wheel != main) wheel.RealRPM = main.RealRPM * main.WheelCollider.Radius / wheel.WheelCollider.Radius;
    }

    /// <summary>Pushes a wheel that is too slow, and holds one that is too fast at the speed that was asked for.</summary>
    protected void AccelerateWheel(RoverPartWheelComponentPhysics wheel, float input, float targetRPM)
    {
        var rpm = wheel.RealRPM;
        if (input == 0) wheel.RealRPM = Math.Clamp(rpm, MainWheel.MaxWheelBackRPM, MainWheel.MaxWheelRPM);
        else if (targetRPM < 0 != rpm < 0) Push(BreakingMotorTorque);
        else if (MathF.Abs(rpm) < MathF.Abs(targetRPM)) Push(MainWheel.MotorForceCurve.At(rpm));
        else wheel.RealRPM = targetRPM;

        void Push(float torque) => wheel.WheelRigidbody.AddTorque(-MathF.Sign(input) * torque);
    }

    /// <summary>Whether the wheel spins on the spot while its spring is pressed to the limit.</summary>
    protected virtual bool IsSpringMayMakeDamage() => IsSpinning(MainWheel.WheelComponent);

    protected static bool IsSpinning(RoverPartWheelComponentPhysics wheel) =>
        MathF.Abs(Angle.ToRadians(wheel.WheelRigidbody.AngularVelocity)) - wheel.WheelRigidbody.Velocity.Length() > HurtingSpin;

    void Accelerate(float input)
    {
        var blackBox = RoverBlackBox.Instance!;
        var hasEnergy = blackBox.RealEnergy.Value > 0;
        if (input == 0 || !hasEnergy) Roll();
        if (!hasEnergy) return;
        CurrentAcceleration = input;
        AccelerateWheels(input, input < 0 ? -input * MainWheel.MaxWheelBackRPM : input * MainWheel.MaxWheelRPM);
        if (input != 0) blackBox.SpendEnergy(MathF.Abs(input) * consumption * App.Time.FixedStep);
    }

    void Roll()
    {
        foreach (var wheel in childWheels)
        {
            var speed = MathF.Abs(wheel.RimSpeed);
            wheel.RealRPM *= MathF.Max(1 - (speed > WalkingPace ? CoastingLoss : StoppingLoss) * App.Time.FixedStep / speed, 0);
        }
    }

    void AutoBraking()
    {
        var way = RoverBlackBox.Instance!.BlackBoxRigidbody.Position.X - brakingStart;
        CurrentAcceleration = Part.Blueprint.Curves["autoBraking"].At(way / brakingDistance);
        foreach (var wheel in childWheels) wheel.WheelRigidbody.AngularVelocity = brakingSpin * CurrentAcceleration;
        if (brakingDistance - way < 0.1f) RoverBlackBox.Instance.SetAutopilotMode(RoverAutopilotMode.None);
    }

    /// <summary>Only the speed into an obstacle hurts a tyre, not that along it.</summary>
    void HitTyre(Contact contact)
    {
        if (contact.OtherObject.Layer == LayerPresets.RoverPhysicFender) return;
        var into = -Vector2.Dot(contact.RelativeVelocity, contact[0].Normal);
        if (into > GlancingShare * contact.RelativeVelocity.Length()) Part.TakeHit(contact, into);
    }

    void MakeWheelDamage()
    {
        if (Part.ElementState != ElementStates.Enabled || RoverPhysicsElement.IsIndestructible) return;
        if (SpringRatio < HurtingSpringRatio || !IsSpringMayMakeDamage()) return;
        Part.BringDamageToPart(1);
        hub?.Wear(1 - Part.HPPercent);
    }
}
