namespace Dunetrekka.Game;

/// <summary>On a mudguard: it strikes sparks on its wheel, comes loose as the part wears, and falls off.</summary>
public sealed class BaseFenderFX(RoverPartWheelComponentPhysics wheel) : BasePartFX, IContactListener
{
    const float LooseHealth = 0.8f, LostHealth = 0.6f;

    /// <summary>Radians a second of the wheel above its metres a second.</summary>
    const float SparkingSpin = 5;

    static readonly FloatRange SparkSpeed = (1, 10);

    ParticleSystem sparks = null!;

    public void OnContactStayed(Contact contact)
    {
        sparks.Object.Position = contact[0].Position;
        var body = wheel.WheelRigidbody;
        if (contact.OtherObject.Layer == LayerPresets.RoverPhysicWheels
            && MathF.Abs(Angle.ToRadians(body.AngularVelocity)) - body.Velocity.Length() > SparkingSpin)
            MakeEmmitWelding(SparkSpeed.Pick(), 1);
    }

    /// <param name="startSpeed">Metres a second.</param>
    public void MakeEmmitWelding(float startSpeed, int emitCount)
    {
        sparks.Settings.Speed = MathF.Abs(startSpeed);
        sparks.Emit(emitCount);
    }

    protected override void OnCreated()
    {
        sparks = new SceneObject("Sparks", Object).Add(new ParticleSystem(ParticleEffects.Sparks() with
        {
            Size = (0.15f, 0.35f),
            SortingOrder = 100,
        }));
        Part.Damaged += (_, _) => Wear();
    }

    void Wear()
    {
        if (Part.HPPercent <= LooseHealth) Part.PartJoints["fender_spring"].Destroy();
        if (Part.HPPercent > LostHealth) return;
        Part.PartJoints["fender_hinge"].Destroy();
        Part.Drop(Object);
    }
}
