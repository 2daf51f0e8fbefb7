/*
 * Drives like other wheel parts but with scaled power, and damages track obstacles that its wheels
 * stay in contact with. The base class builds the wheels, then this class adds the band, the
 * rattle and the cutting. Each update matches the band to the main wheel.
 */
namespace Dunetrekka.Game;

/// <summary>Drives on its teeth, and cuts through obstacles.</summary>
public sealed class RoverPartChainSawSpecialPhysics : RoverPartWheelSpecialPhysics, IUpdate
{
    ChainRenderer chain = null!;
    Tween rattling = null!;

    protected override float Power => base.Power * PhysicPresets.CHAINSAW_POWER_WHEEL_CONST;

    public void Update() => chain.Speed =
        Part.ElementState == ElementStates.Enabled ? Angle.ToRadians(MainWheel.WheelComponent.WheelRigidbody.AngularVelocity) : 0;

    protected override void OnCreated()
    {
        // Must come first: it fills Wheels, which the loop below subscribes to.
        base.OnCreated();
        chain = AddBand();
        chain.Slacken(Part.Figure.Bodies["hub"]);
        rattling = Part.Figure.Pictures["body"].Object.ShakePosition(0.5f, new(0.008f), perSecond: 40, fadeOut: false).Looped();
        foreach (var wheel in Wheels) wheel.WheelCollider.ContactStayed += Cut;
    }

    protected override void OnPartLost() => rattling.Pause();

    protected override BasicWheelFX MakeEffects() => new ChainFX(Wheels);

    void Cut(Contact contact)
    {
        // Takes base.Power, so the drive multiplier doesn't change the damage.
        if (Part.ElementState == ElementStates.Enabled)
            contact.OtherObject.GetAbove<RoverTrackObstacle>()?.Damage(base.Power * PhysicPresets.CHAINSAW_POWER_DAMAGE_CONST / 1000);
    }
}
