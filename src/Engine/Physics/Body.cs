using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Makes its object a rigid body, with every collider on the object and below it that has no nearer body.
/// The object moves with the body, and the body with the object when that is placed by hand.
/// </summary>
public sealed partial class Body : Component
{
    BodyKind kind;
    bool simulated = true;
    float mass = 1;
    Vector2? centerOfMass;

    public BodyKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            RefreshKind();
        }
    }

    /// <summary>Off takes the body out of the world with its colliders; its joints hold nothing meanwhile.</summary>
    public bool Simulated
    {
        get => simulated;
        set
        {
            simulated = value;
            RefreshPresence();
        }
    }

    public Vector2 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    /// <summary>Turn in degrees, from 0 up to 360.</summary>
    public float Rotation
    {
        get => Object.Rotation;
        set => Object.Rotation = value;
    }

    /// <summary>Metres a second, of the centre of mass.</summary>
    public Vector2 Velocity
    {
        get => native.LinearVelocity.ToEngine();
        set => native.LinearVelocity = Checked(value).ToAether();
    }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float AngularVelocity
    {
        get => Angle.ToDegrees(native.AngularVelocity);
        set => native.AngularVelocity = Angle.ToRadians(Checked(value));
    }

    /// <summary>Kilograms. How hard the body is to turn follows from it and from the colliders.</summary>
    public float Mass
    {
        get => mass;
        set
        {
            if (!(value > 0 && float.IsFinite(value))) throw new ArgumentOutOfRangeException(nameof(value), value, "A mass is above zero.");
            mass = value;
            RefreshMass();
        }
    }

    /// <summary>In the object's space; follows from the colliders until it is set.</summary>
    public Vector2 CenterOfMass
    {
        get => centerOfMass ?? Object.WorldToLocal(WorldCenterOfMass);
        set
        {
            centerOfMass = value;
            RefreshMass();
        }
    }

    /// <summary>Square metres: how hard the body is to turn at least, for each kilogram. Joints give way where that is little.</summary>
    public float LeastInertia
    {
        get;
        set
        {
            field = value;
            RefreshMass();
        }
    }

    public Vector2 WorldCenterOfMass => Current.WorldCenter.ToEngine();

    /// <summary>Share of gravity that pulls at the body.</summary>
    public float GravityScale
    {
        get;
        set
        {
            field = value;
            native.IgnoreGravity = value != 1;
            native.Awake = true;
        }
    } = 1;

    public bool FreezeRotation
    {
        get => native.FixedRotation;
        set
        {
            if (native.FixedRotation == value) return;
            native.FixedRotation = value;
            RefreshMass();
        }
    }

    /// <summary>Keeps the centre of mass from moving sideways.</summary>
    public bool FreezeX
    {
        get;
        set
        {
            field = value;
            LeaveRail();
        }
    }

    /// <summary>Keeps the body awake when it lies still, so that its contacts go on being reported.</summary>
    public bool NeverSleeps
    {
        get => !native.SleepingAllowed;
        set => native.SleepingAllowed = !value;
    }

    /// <summary>Surface of the colliders that have no material of their own.</summary>
    public PhysicsMaterial? Material
    {
        get;
        set
        {
            field = value;
            foreach (var collider in colliders) collider.RefreshMaterial();
        }
    }

    /// <summary>Kilogram square metres around the centre of mass.</summary>
    public float Inertia => native.Inertia - native.Mass * native.LocalCenter.LengthSquared();

    /// <summary>Velocity of the spot of the body that is at a point of the world.</summary>
    public Vector2 VelocityAt(Vector2 point) => Current.GetLinearVelocityFromWorldPoint(point.ToAether()).ToEngine();

    /// <summary>Pushes at the centre of mass with so many newtons, until the end of the next step.</summary>
    public void AddForce(Vector2 force) => AddForce(force, WorldCenterOfMass);

    /// <summary>Pushes at a point of the world with so many newtons, until the end of the next step.</summary>
    public void AddForce(Vector2 force, Vector2 at) => Current.ApplyForce(Checked(force).ToAether(), Checked(at).ToAether());

    /// <summary>Newtons in the direction the body is turned to, until the end of the next step.</summary>
    public void AddLocalForce(Vector2 force) => AddForce(Angle.Rotate(force, Rotation));

    /// <summary>Newton metres, counter-clockwise, until the end of the next step.</summary>
    public void AddTorque(float torque) => native.ApplyTorque(Checked(torque));

    /// <summary>Newton seconds, at once.</summary>
    public void AddImpulse(Vector2 impulse) => native.ApplyLinearImpulse(Checked(impulse).ToAether());

    /// <summary>Newton metre seconds, counter-clockwise, at once.</summary>
    public void AddSpin(float impulse) => native.ApplyAngularImpulse(Checked(impulse));

    /// <summary>Moves there during the next step, pushing what is in the way.</summary>
    public void MovePosition(Vector2 position) => moveTo = Checked(position);

    /// <summary>Turns there by the shortest way during the next step, as far as joints and contacts let it.</summary>
    public void MoveRotation(float rotation) => turnTo = Checked(rotation);

    static Vector2 Checked(Vector2 value) =>
        float.IsFinite(value.X + value.Y) ? value : throw new ArgumentException($"A body can't take {value}.");

    static float Checked(float value) => float.IsFinite(value) ? value : throw new ArgumentException($"A body can't take {value}.");
}
