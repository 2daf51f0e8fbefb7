using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Fires as long as the boost button is held. If it has a nozzle, that points the same way however the rover leans.</summary>
public sealed class RoverPartTurboSpecialPhysics : Turbine
{
    const string Nozzle = "nozzle";

    /// <summary>Seconds after which a lost turbine begins to tumble, and the degrees a second that it turns then.</summary>
    const float DeadRotationDelay = 0.5f, DeadRotationTorque = 500;

    const float DeadStrength = 300_000;

    SceneObject? nozzle;
    float direction;
    Flame flame = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        nozzle = Part.Figure.Pictures.GetValueOrDefault(Nozzle)?.Object.Parent;
        direction = Part.Object.Rotation;
        flame = AddEffect("flame", new Flame(), nozzle);
        var smoke = AddEffect("flame", new ParticleSystem(ParticleEffects.TurbineSmoke()), nozzle);
        smoke.Play();
        Part.PartWasBroken += _ => smoke.Stop();
    }

    public override void BeforeDraw()
    {
        base.BeforeDraw();
        if (Part.ElementState == ElementStates.Enabled) nozzle?.Rotation = direction;
    }

    protected override void Accelerate()
    {
        var input = InputController.Instance.BoostForce.Value;
        var isFiring = input > 0 && HasEnergy;
        SetFiring(isFiring);
        if (!isFiring) return;
        flame.Burn();
        Part.PartRigidbody2D.AddForce(Force(Strength) * (nozzle is null ? Part.Object.Right : Angle.Direction(direction)));
        Spend(input);
    }

    protected override void FlyAway(float time)
    {
        var body = Part.PartRigidbody2D;
        flame.Burn();
        body.AddLocalForce(new(OwnForce(DeadStrength), 0));
        if (time >= DeadRotationDelay) body.MoveRotation(body.Rotation + DeadRotationTorque * App.Time.FixedStep);
    }
}
