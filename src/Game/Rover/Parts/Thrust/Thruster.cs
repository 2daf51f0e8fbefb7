namespace Dunetrekka.Game;

/// <summary>Pushes the rover by itself: hard from a standstill, and the less the faster the rover is.</summary>
public abstract class Thruster : RoverPartBaseSpecialPhysics
{
    /// <summary>Up to this speed the force is full.</summary>
    protected const float MIN_FORCE_SPEED = 2;

    /// <summary>Particles for each physics step in which it fires.</summary>
    const int FIRE_PARTICLE_EMIT = 1;

    bool isPlayingTurboSound;

    public float Power { get; protected set; }

    public float Consumption { get; private set; }

    /// <summary>How much of the boosters' sound it makes while it fires, from 0 to 1.</summary>
    public virtual float Loudness => 1;

    /// <summary>Particles a second.</summary>
    protected static float FireRate => FIRE_PARTICLE_EMIT / App.Time.FixedStep;

    protected static bool HasEnergy => RoverBlackBox.Instance!.RealEnergy.Value > 0;

    protected override void SetupProperties()
    {
        Power = Part.GetProperty(RoverPartProperties.Power) / PhysicPresets.TURBINE_POWER_CONST;
        Consumption = Part.GetProperty(RoverPartProperties.Consumption);
    }

    /// <summary>Newtons at the speed that the rover has.</summary>
    /// <param name="strength">What the kind of thruster makes of its power.</param>
    protected float Force(float strength) =>
        strength * Power * App.Time.FixedStep / MathF.Max(MathF.Abs(RoverBlackBox.Instance!.RealSpeedGlobal.Value), MIN_FORCE_SPEED);

    /// <summary>Takes the energy for a physics step.</summary>
    /// <param name="input">How far the pedal or button is pressed.</param>
    protected void Spend(float input) => RoverBlackBox.Instance!.SpendEnergy(MathF.Abs(input) * Consumption * App.Time.FixedStep);

    /// <summary>Joins or leaves the sound of the rover's thrusters.</summary>
    protected void SetPlayTurboSound(bool isOn)
    {
        if (isOn == isPlayingTurboSound) return;
        isPlayingTurboSound = isOn;
        var audio = RoverBlackBox.Instance?.AudioController;
        if (isOn) audio?.BoostStart(this);
        else audio?.BoostStop(this);
    }
}
