namespace Dunetrekka.Game;

/// <summary>
/// Turns a hinged body back to the angle at which it was built, as long as the muscle is enabled. It moves the body itself and
/// doesn't push against what the body hangs on.
/// </summary>
/// <param name="parent">The body against which the angle is held; the world if there is none.</param>
/// <param name="force">The share of the missing angle that is made up in a second.</param>
/// <param name="speed">Degrees a second by missing degrees, instead of the force.</param>
public sealed class HingeJointMuscle(Body? parent, float force = 0, Curve? speed = null) : Component, IFixedUpdate
{
    Body body = null!;
    float targetAngle;

    /// <summary>Multiplies the speed.</summary>
    public float Power { get; set; } = 1;

    /// <summary>Takes the present pose for the one to hold.</summary>
    public void CalcucateAngle() => targetAngle = Angle.Between(parent?.Rotation ?? 0, body.Rotation);

    public void FixedUpdate()
    {
        var missing = Angle.Between(body.Rotation, (parent?.Rotation ?? 0) + targetAngle);
        if (speed is null) body.MoveRotation(body.Rotation + missing * MathF.Min(force * App.Time.FixedStep, 1));
        else body.AngularVelocity = MathF.CopySign(speed.At(MathF.Abs(missing)) * Power, missing);
    }

    protected override void OnCreated()
    {
        body = Get<Body>()!;
        CalcucateAngle();
    }
}
