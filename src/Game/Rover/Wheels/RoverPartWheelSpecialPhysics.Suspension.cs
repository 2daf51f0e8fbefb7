using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How a wheel springs, and what wears it.</summary>
partial class RoverPartWheelSpecialPhysics
{
    const float HurtingSpringRatio = 99;

    /// <summary>A tyre that meets something with less than this share of its speed rolls on to it, as at the seam between two slabs.</summary>
    const float GlancingShare = 0.4f;

    Hub hub = null!;

    protected Spring Spring { get; private set; } = null!;

    /// <summary>Whether the spring is pressed so far that it can hurt.</summary>
    protected bool IsBottomedOut => Part.ElementState != ElementStates.Broken && !RoverPhysicsElement.IsIndestructible
        && Drive.UseSpring && GetSpringRatio() >= HurtingSpringRatio;

    /// <summary>From 0, stretched to its limit, to 100, pressed to its limit.</summary>
    public static float GetSpringRationBySpring(Spring spring)
    {
        var (lower, upper) = (MathF.Abs(spring.LowerTranslation), MathF.Abs(spring.UpperTranslation));
        return 100 - MathF.Max(lower + spring.Translation, 0) * 100 / (upper + lower);
    }

    /// <summary>0 within its limits; it passes 100 when it's forced further than is allowed.</summary>
    public static float GetSpringRationByHingeSpring(HingeSpring spring)
    {
        var angle = spring.Joint.CurrentAngle;
        return MathF.Max(MathF.Max(spring.LowerAngle - angle, angle - spring.UpperAngle), 0) / spring.MaxAngleAllowable * 100;
    }

    /// <summary>How far the spring is pressed: from 0, free, to 100, at its limit.</summary>
    public virtual float GetSpringRatio() => GetSpringRationBySpring(Spring);

    protected virtual void SetupSpring()
    {
        if (Drive.UseSpring && Spring.HasJoints) Spring.Setup(Drive.Angle);
    }

    protected virtual void SpringUpdate()
    {
        if (Drive.UseSpring && Spring.HasJoints) Spring.Tune(GetSpringRatio());
    }

    protected virtual bool IsSpringMayMakeDamage() => IsSpringMayMakeDamageByWheel(MainWheel.WheelComponent, Spring);

    /// <summary>Whether the wheel spins much faster than it moves.</summary>
    protected static bool IsSpringMayMakeDamageByWheel(RoverPartWheelComponentPhysics wheel, Spring spring) =>
        Math.Abs(wheel.RadianAngularVelocity) - wheel.CenterVelocity > spring.AnglAndCentrDifference * Spring.ANGLE_AND_CENTER_DIFF_COEFF;

    /// <summary>Takes a point of health for each 100 of the ratio. A part that hasn't that many is torn off, spinning or not.</summary>
    protected void Strain(float ratio, bool isSpinning)
    {
        var damage = ratio / 100;
        if (damage > Part.Health.CurrentValue) MakeSpringBreak();
        else if (isSpinning)
        {
            Part.BringDamageToPart(damage);
            MakeSpringDamage();
        }
    }

    void ListenToContacts()
    {
        foreach (var wheel in ChildWheels)
            foreach (var tyre in wheel.WheelColliders.Prepend(wheel.WheelCollider)) tyre.ContactBegan += HitTyre;
        var main = MainWheel.WheelComponent.WheelCollider;
        main.ContactBegan += contact =>
        {
            if (contact.OtherObject.IsTerrain())
                RoverBlackBox.Instance?.AudioController.PlayPartHitEffect(
                    SpecialAudioFX.WheelGroundHit, contact.Other, contact.RelativeVelocity, contact[0].Position);
        };
        main.ContactStayed += _ => MakeWheelDamage();
    }

    /// <summary>Only the speed into an obstacle hurts a tyre, not that along it.</summary>
    void HitTyre(Contact contact)
    {
        if (contact.OtherObject.Layer == LayerPresets.RoverPhysicFender) return;
        var into = -Vector2.Dot(contact.RelativeVelocity, contact[0].Normal);
        if (into > GlancingShare * contact.RelativeVelocity.Length()) Part.TakeHit(contact, into);
    }

    void MakeWheelDamage()
    {
        if (IsBottomedOut) Strain(GetSpringRatio(), IsSpringMayMakeDamage());
    }

    void MakeSpringDamage()
    {
        if (!hub.UseJointDamage) return;
        if (hub.Joints.Length == 0) App.Log.Error($"RoverPartWheelSpecialPhysics.MakeSpringDamage HingeJoint2D of part {Object.Name} not added!");
        hub.Wear();
    }

    void MakeSpringBreak()
    {
        App.Log.Info($"RoverPartWheelSpecialPhysics.MakeSpringDamage {Object.Name} Reason: Current Part was Broken!");
        Part.BreakLoose();
    }
}
