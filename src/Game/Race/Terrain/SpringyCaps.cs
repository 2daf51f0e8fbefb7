using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Throws a rover up as a whole. A bouncy material alone throws only its tyres, and their springs swallow that.</summary>
static class SpringyCaps
{
    /// <summary>The share of a fall's speed that comes back.</summary>
    public const float Bounce = 0.85f;

    /// <summary>Metres a second: a rover that rolls faster than a creep is thrown at least so hard.</summary>
    const float Creep = 2.5f, LeastThrow = 6.5f;

    /// <summary>Metres a second below which hopping on the spot ends.</summary>
    const float SlowestFall = 3.5f;

    /// <summary>The end that came down first goes up first: degrees a second for each degree of tilt, up to the steepest.</summary>
    const float Righting = 1, SteepestTilt = 60;

    public static void GrowOn(Collider ground)
    {
        ground.ContactBegan += Throw;
        ground.ContactStayed += Throw;
    }

    static void Throw(Contact contact)
    {
        if (!contact.OtherObject.IsRoverAndHero() || RoverBlackBox.Instance is not { } rover) return;
        var cockpit = rover.BlackBoxRigidbody;
        var up = -contact[0].Normal;
        var rise = Vector2.Dot(cockpit.Velocity, up);
        var rolls = MathF.Abs(cockpit.Velocity.X) > Creep;
        if (rise > (rolls ? Creep : -SlowestFall)) return;

        var bodies = rover.GetRoverPhysicsModel.Where(part => part.ElementState == ElementStates.Enabled)
            .SelectMany(part => part.Object.GetAllBelow<Body>()).ToList();
        var centre = Mean(body => body.WorldCenterOfMass);
        var velocity = Mean(body => body.Velocity);
        var fall = -Vector2.Dot(velocity, up);
        velocity += up * (fall + MathF.Max(Bounce * fall, rolls ? LeastThrow : 0));
        var spin = Righting * Math.Clamp(Angle.Between(cockpit.Rotation, Angle.Of(up) - 90), -SteepestTilt, SteepestTilt);
        var moreSpin = spin - cockpit.AngularVelocity;
        foreach (var body in bodies)
        {
            body.Velocity = velocity + Angle.ToRadians(spin) * Angle.Rotate(body.WorldCenterOfMass - centre, 90);
            body.AngularVelocity += moreSpin;
        }

        Vector2 Mean(Func<Body, Vector2> value) =>
            bodies.Aggregate(Vector2.Zero, (sum, body) => sum + body.Mass * value(body)) / bodies.Sum(body => body.Mass);
    }
}
