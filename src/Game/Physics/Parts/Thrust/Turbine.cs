namespace Dunetrekka.Game;

/// <summary>A rocket. Cut off in a running race it flies away by itself and bursts.</summary>
public abstract class Turbine : Thruster, IFixedUpdate, IBeforeDraw
{
    protected const float Strength = 300;

    /// <summary>Seconds that a turbine lasts on its own.</summary>
    const float DeadDelay = 3;

    /// <summary>Metres by which a firing turbine trembles.</summary>
    const float ShakeWidth = 0.02f;

    bool isFiring;
    float flightTime;

    public void FixedUpdate()
    {
        if (Part.ElementState == ElementStates.Enabled) Accelerate();
        else if (Part.ElementState == ElementStates.Disabled && !IsPartPhysicsDisabled) FlyAway();
    }

    public virtual void BeforeDraw() => Part.Figure.Pictures["body"].Object.LocalPosition =
        isFiring ? ShakeWidth * Angle.Direction(360 * App.Random.NextSingle()) : default;

    protected void SetFiring(bool isOn)
    {
        isFiring = isOn;
        SetPlayTurboSound(isOn);
    }

    /// <summary>In every physics step on the rover.</summary>
    protected abstract void Accelerate();

    /// <summary>In every physics step without the rover.</summary>
    /// <param name="time">Seconds since the turbine was cut off.</param>
    protected abstract void FlyAway(float time);

    /// <summary>Newtons of a turbine that has only itself to move.</summary>
    protected float OwnForce(float strength)
    {
        const float SlowestSpeed = 2;
        return strength * App.Time.FixedStep / MathF.Max(Part.PartRigidbody2D.Velocity.Length(), SlowestSpeed);
    }

    protected override void SetupProperties()
    {
        base.SetupProperties();
        Power = MathF.Truncate(Power);
    }

    protected override void OnPartLost() => SetFiring(false);

    void FlyAway()
    {
        FlyAway(flightTime);
        flightTime += App.Time.FixedStep;
        if (flightTime >= DeadDelay) Part.BringDamageToPart(float.MaxValue);
    }
}
