namespace Dunetrekka.Game;

/// <summary>
/// Turns a hinged body back to the angle at which it was built, as long as the muscle is enabled. It moves the body itself and
/// doesn't push against what the body hangs on.
/// </summary>
/// <param name="parent">The body against which the angle is held; the world if there is none.</param>
/// <param name="force">The share of the missing angle that is made up in a second, if any.</param>
/// <param name="speed">Degrees a second by missing degrees, if any.</param>
public sealed class HingeJointMuscle(Body? parent, float? force = null, Curve? speed = null) : Component, IFixedUpdate
{
    float targetAngle;
    float power = 1;
    bool isMuscleEnabled = true;

    public Body MuscleRigidbody => field ??= Get<Body>()!;

    /// <summary>Degrees from 0 to 360.</summary>
    public float CurrentRotation => (MuscleRigidbody.Rotation % 360 + 360) % 360;

    /// <summary>Degrees in the world at which it aimed in the last step.</summary>
    public float TargetRotation { get; private set; }

    /// <summary>Degrees to which its force last turned the body.</summary>
    public float ForceFactor { get; private set; }

    public void EnableMuscle(bool enabled) => isMuscleEnabled = enabled;

    /// <param name="newPower">Multiplies the speed.</param>
    public void SetPower(float newPower) => power = newPower;

    /// <summary>Takes the present pose for the one to hold.</summary>
    public void CalcucateAngle() => targetAngle = Angle.Between(parent?.Rotation ?? 0, MuscleRigidbody.Rotation);

    public void FixedUpdate()
    {
        if (!isMuscleEnabled) return;
        var body = MuscleRigidbody;
        TargetRotation = (parent?.Rotation ?? 0) + targetAngle;
        var missing = Angle.Between(body.Rotation, TargetRotation);
        if (force is { } rate) body.MoveRotation(ForceFactor = body.Rotation + missing * MathF.Min(rate * App.Time.FixedStep, 1));
        if (speed is not null) body.AngularVelocity = MathF.CopySign(speed.At(MathF.Abs(missing)) * power, missing);
    }

    protected override void OnCreated() => CalcucateAngle();
}
