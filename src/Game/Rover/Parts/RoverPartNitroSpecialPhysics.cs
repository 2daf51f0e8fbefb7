using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Makes all wheels faster and stronger for some seconds, once in a race. A badly hurt bottle only blows off its gas.</summary>
public sealed class RoverPartNitroSpecialPhysics : RoverPartBaseSpecialPhysics, IUpdate, IFixedUpdate
{
    const float SmallestUsableHealth = 0.5f;

    /// <summary>Seconds in which the jet of gas reaches its full strength.</summary>
    const float PS_EMISSION_CHANGING_DURATION = 0.5f;

    readonly ReactiveProperty<float> timer = new();
    ParticleSystem gas = null!;
    float speedFactor, torqueFactor;
    float deflatesFor;
    Vector2 deflation;

    /// <summary>Seconds of the boost that are left.</summary>
    public ReadOnlyReactiveProperty<float> Timer => timer;

    public int Power { get; private set; }

    /// <summary>Whether it has boosted to the end.</summary>
    public bool Used { get; private set; }

    public bool CanUse { get; private set; }

    public bool IsBoosting { get; private set; }

    /// <summary>Whether it can fire, or is firing.</summary>
    public bool IsAvailable => Part.ElementState == ElementStates.Enabled && Power > 0 && !Used && CanUse;

    public void ActivateNitro()
    {
        if (Used || !CanUse || Power <= 0 || IsBoosting) return;
        IsBoosting = true;
        timer.Value = PhysicPresets.NITRO_DURATION;
        foreach (var wheel in RoverBlackBox.Instance!.Wheels) wheel.MainWheel.AddModificator(this, speedFactor, torqueFactor);
    }

    /// <summary>Breaks off a boost, which doesn't count as used.</summary>
    public void ForceResetNitro()
    {
        if (IsBoosting) ResetNitro();
    }

    public void ResetNitro()
    {
        IsBoosting = false;
        foreach (var wheel in RoverBlackBox.Instance!.Wheels) wheel.MainWheel.RemoveModificator(this);
    }

    public void Update()
    {
        var change = App.Time.Delta / PS_EMISSION_CHANGING_DURATION;
        gas.Settings.RateMultiplier = Math.Clamp(gas.Settings.RateMultiplier + (deflatesFor > 0 ? change : -change), 0, 1);

        if (!IsBoosting) return;
        timer.Value = MathF.Max(timer.Value - App.Time.Delta, 0);
        if (timer.Value > 0) return;
        Used = true;
        ResetNitro();
    }

    public void FixedUpdate()
    {
        if (deflatesFor <= 0) return;
        deflatesFor -= App.Time.FixedStep;
        Part.PartRigidbody2D.AddLocalForce(deflation);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        gas = AddEffect("gas", new ParticleSystem(ParticleEffects.Gas()));
        gas.Settings.RateMultiplier = 0;
        gas.Play();
        Part.PartWasBroken += _ => this.After(0, HandGasToSplinter);
    }

    protected override void SetupProperties()
    {
        Power = (int)Part.GetProperty(RoverPartProperties.Power);
        speedFactor = PhysicPresets.NITRO_RPM_CONST_1 * MathF.Pow(Power, PhysicPresets.NITRO_RPM_CONST_2);
        torqueFactor = PhysicPresets.NITRO_TORQ_CONST_1 * MathF.Pow(Power, PhysicPresets.NITRO_TORQ_CONST_2);
        CanUse = true;
        Part.Health.Select(_ => Part.HPPercent >= SmallestUsableHealth).DistinctUntilChanged().Skip(1).Subscribe(SetUsable).EndWith(this);
    }

    protected override void OnPartLost() => ForceResetNitro();

    void SetUsable(bool canUse)
    {
        CanUse = canUse;
        Part.Figure.Pictures[PictureBlueprint.Whole].Object.Active = canUse;
        Part.Figure.Pictures["broken"].Object.Active = !canUse;
        if (canUse) DeactivateDeflation();
        else
        {
            ForceResetNitro();
            ActivateDeflation();
        }
    }

    void ActivateDeflation()
    {
        if (deflatesFor > 0)
        {
            App.Log.Warning("RoverPartNitroSpecialPhysics.ActivateDeflation: already deflating.");
            return;
        }
        deflatesFor = PhysicPresets.NITRO_DEFLATE_DURATION;
        var angle = 360 * App.Random.NextSingle();
        deflation = Angle.Direction(angle) * MathF.Sqrt(App.Random.NextSingle()) * PhysicPresets.NITRO_RANDOM_DIRECTION_FORCE;
        gas.Object.LocalRotation = angle + 180;
    }

    void DeactivateDeflation()
    {
        if (deflatesFor <= 0) App.Log.Warning("RoverPartNitroSpecialPhysics.DeactivateDeflation: no deflation.");
        deflatesFor = 0;
    }

    void HandGasToSplinter()
    {
        if (Object.GetBelow<BrokenPartDestroyer>() is { } splinter) gas.Object.SetParent(splinter.Object, keepPlace: false);
    }
}
