namespace Dunetrekka.Game;

/// <summary>Follows the pedals in its own time: pushes both ways as long as its blade turns.</summary>
public sealed class RoverPartPropellerSpecialPhysics : Thruster, IUpdate, IFixedUpdate
{
    const float Strength = 40;

    /// <summary>Shares of the full spin a second, gained at full throttle and lost without it.</summary>
    const float Acceleration = 1, Deceleration = 0.5f;

    /// <summary>Degrees that the blade turns in a step for each unit of its curve.</summary>
    const float InputToSpeedMultiplier = 100;

    /// <summary>Metres a second at a full turn of the curve.</summary>
    const float SlowWind = 10, FastWind = 18;

    Blade blade = null!;
    ParticleSystem wind = null!;

    /// <summary>The share of the full spin that it has, and how fast the blade turned in the last step. Both are negative backwards.</summary>
    float speed, spin;

    public override float Loudness => MathF.Abs(spin);

    /// <summary>What is heard and blown about comes from a blade that turns.</summary>
    public void Update()
    {
        SetPlayTurboSound(spin != 0);
        wind.Settings.RateMultiplier = MathF.Abs(spin);
        wind.Settings.Speed = (SlowWind * spin, FastWind * spin);
    }

    public void FixedUpdate()
    {
        spin = 0;
        if (IsPartPhysicsDisabled || Part.ElementState != ElementStates.Enabled) return;
        // Behind the finish the blade only runs down.
        var isDriven = !RoverBlackBox.Instance!.HasFinished;
        var input = isDriven ? InputController.Instance.HorizontalForce.Value : 0;
        if (isDriven && HasEnergy) Accelerate(input);
        else if (input == 0) Turn();
        if (input == 0) RunDown();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        blade = Blade.Of(Part.Figure);
        wind = AddEffect("wind", new ParticleSystem(ParticleEffects.Wind()));
        wind.Play();
    }

    void Accelerate(float input)
    {
        speed = Math.Clamp(speed + Acceleration * input * App.Time.FixedStep, -1, 1);
        Turn();
        Part.PartRigidbody2D.AddLocalForce(new(speed * Force(Strength), 0));
        if (input != 0) Spend(input);
    }

    void RunDown() =>
        speed = MathF.CopySign(MathF.Max(MathF.Abs(speed) - Deceleration * App.Time.FixedStep, 0), speed);

    void Turn()
    {
        spin = MathF.CopySign(Part.Blueprint.Curves["spin"].At(MathF.Abs(speed)), speed);
        blade.Turn += spin * InputToSpeedMultiplier;
    }
}
