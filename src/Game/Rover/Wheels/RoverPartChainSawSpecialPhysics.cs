namespace Dunetrekka.Game;

/// <summary>Drives on its teeth, and cuts through obstacles.</summary>
public sealed class RoverPartChainSawSpecialPhysics : RoverPartWheelSpecialPhysics, IUpdate
{
    ChainRenderer chain = null!;
    Tween rattling = null!;
    float damagePower, wheelPower;

    public override float Power
    {
        get => wheelPower;
        protected set
        {
            damagePower = value * PhysicPresets.CHAINSAW_POWER_DAMAGE_CONST / 1000;
            wheelPower = value * PhysicPresets.CHAINSAW_POWER_WHEEL_CONST;
        }
    }

    public void Update() => chain.Speed =
        Part.ElementState == ElementStates.Enabled ? Angle.ToRadians(MainWheel.WheelComponent.WheelRigidbody.AngularVelocity) : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        chain = AddBand();
        chain.Slacken(Part.Figure.Bodies["hub"]);
        var body = PictureMotion.AddCause(Part.Figure.Pictures["body"]);
        rattling = Tween.Shake(() => default, offset => body.Offset = offset, 0.5f, new(0.008f), perSecond: 40, fadeOut: false)
            .Looped().BoundTo(this);
        foreach (var wheel in ChildWheels) wheel.WheelCollider.ContactStayed += Cut;
    }

    protected override void OnPartLost() => rattling.Pause();

    protected override BasicWheelFX MakeEffects() => new ChainFX(ChildWheels);

    void Cut(Contact contact)
    {
        // A broken saw has lost its chain.
        if (Part.ElementState != ElementStates.Broken) contact.OtherObject.GetAbove<IObstacle>()?.Damage(damagePower);
    }
}
