namespace Dunetrekka.Game;

/// <summary>Rides on magic while the boost button is held. Lost, it falls into its pieces.</summary>
public sealed class RoverPartTurboBroomSpecialPhysics : Thruster, IFixedUpdate
{
    const float Strength = 300;

    HingeJointMuscle muscle = null!;
    ParticleSystem magic = null!, stars = null!;
    Light light = null!;

    public void FixedUpdate()
    {
        if (Part.ElementState != ElementStates.Enabled) return;
        var input = IsPartPhysicsDisabled ? 0 : InputController.Instance.BoostForce.Value;
        var isFiring = input > 0 && HasEnergy;
        SetFiring(isFiring);
        if (!isFiring) return;
        Part.PartRigidbody2D.AddLocalForce(new(Force(Strength), 0));
        Spend(input);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        muscle = Part.Figure.Bodies["stick"].Add(new HingeJointMuscle(Part.PartRigidbody2D, force: 5));
        var bristles = Part.Figure.Bodies["bristles"];
        magic = AddEffect("flame", new ParticleSystem(ParticleEffects.Magic() with { Rate = FireRate }), bristles);
        stars = AddEffect("flame", new ParticleSystem(ParticleEffects.Stars() with { Rate = FireRate }), bristles);
        light = AddEffect("flame", new Light { Color = Color.Hex("#D9F78F"), Intensity = 0.5f, Radius = 3, Enabled = false }, bristles);
    }

    protected override void OnPartLost()
    {
        SetFiring(false);
        muscle.EnableMuscle(false);
        foreach (var joint in Part.PartJoints.Values)
        {
            joint.BreakForce = 0;
            joint.BreakTorque = 0;
        }
    }

    void SetFiring(bool isOn)
    {
        SetPlayTurboSound(isOn);
        if (isOn == light.Enabled) return;
        light.Enabled = isOn;
        foreach (var particles in new[] { magic, stars })
            if (isOn) particles.Play();
            else particles.Stop();
    }
}
