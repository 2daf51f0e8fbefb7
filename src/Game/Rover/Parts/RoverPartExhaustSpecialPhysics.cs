using R3;

namespace Dunetrekka.Game;

/// <summary>Makes all wheels faster as long as the rover has it. It smokes and rattles with the throttle.</summary>
public sealed class RoverPartExhaustSpecialPhysics : RoverPartBaseSpecialPhysics, IUpdate
{
    /// <summary>Degrees and seconds of a swing of the pipe.</summary>
    static readonly (float Turn, float Seconds) idling = (8, 0.1f), accelerating = (7, 0.05f);

    ParticleSystem hardSmoke = null!, idleSmoke = null!;
    ValueTween<float> shakePipe = null!;
    float hardEmission, idleEmission;

    /// <param name="force">The share of the particles a second that it began with.</param>
    public static void SetEmission(ParticleSystem smoke, float force, float startEmission) => smoke.Settings.Rate = force * startEmission;

    public void Update()
    {
        var force = MathF.Abs(InputController.Instance.HorizontalForce.Value);
        SetEmission(hardSmoke, force, hardEmission);
        SetEmission(idleSmoke, 1 - force, idleEmission);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        hardSmoke = AddSmoke(ParticleEffects.ExhaustSmoke());
        idleSmoke = AddSmoke(ParticleEffects.IdleSmoke());
        hardEmission = hardSmoke.Settings.Rate;
        idleEmission = idleSmoke.Settings.Rate;
        var pipe = Part.Figure.Pictures["pipe"].Object.Parent!;
        shakePipe = pipe.TweenLocalRotation(idling.Turn, idling.Seconds).Looped(yoyo: true);
    }

    protected override void OnStart()
    {
        if (Part.ElementState != ElementStates.Enabled) return;
        var speedFactor = Part.GetProperty(RoverPartProperties.Power) / PhysicPresets.EXHAUST_POWER_CONST;
        foreach (var wheel in RoverBlackBox.Instance!.Wheels) wheel.MainWheel.AddModificator(this, speedFactor, 1);
        InputController.Instance.HorizontalForce.Select(force => force > 0).DistinctUntilChanged()
            .Subscribe(isAccelerating => Shake(isAccelerating ? accelerating : idling)).EndWith(this);
    }

    protected override void OnPartLost()
    {
        foreach (var wheel in RoverBlackBox.Instance!.Wheels) wheel.MainWheel.RemoveModificator(this);
        hardEmission = idleEmission = 0;
        shakePipe.Kill();
    }

    ParticleSystem AddSmoke(ParticleSettings settings)
    {
        var smoke = AddEffect("smoke", new ParticleSystem(settings));
        smoke.Play();
        return smoke;
    }

    void Shake((float Turn, float Seconds) swing)
    {
        if (shakePipe.IsActive) shakePipe.Redirect(swing.Turn, swing.Seconds);
    }
}
