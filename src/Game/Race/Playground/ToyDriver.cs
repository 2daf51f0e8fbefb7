using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Turns what the player wants into forces on wheels, gyroscope and rocket.</summary>
public sealed class ToyDriver : Component, IUpdate, IFixedUpdate
{
    const float TopSpeed = 16, WheelTorque = 150, BalanceTorque = 260, Thrust = 900;

    /// <summary>Turns a rover back that lies on its side or roof.</summary>
    const float RightingTorque = 4500, MostTilted = 80;

    readonly List<(Body Body, float Radius)> wheels = [];
    Body balance = null!;
    Body rocket = null!;
    SceneObject flame = null!;
    float drive;
    float boost;

    /// <summary>1 forwards, −1 backwards, 0 to roll.</summary>
    public int Wanted { get; set; }

    public bool WantsRocket { get; set; }

    public Body Cockpit { get; private set; } = null!;

    /// <summary>Kilometres an hour.</summary>
    public float Speed => Cockpit.Velocity.Length() * 3.6f;

    public void Update()
    {
        drive = Wanted * drive < 0 ? 0 : Approach(drive, Wanted, App.Time.Delta * (Wanted == 0 ? 4 : 2));
        boost = Approach(boost, WantsRocket ? 1 : 0, App.Time.Delta * 8);
        flame.LocalScale = new Vector2(boost * (1 + 0.12f * MathF.Sin((float)App.Time.Now * 50)), boost);
    }

    public void FixedUpdate()
    {
        foreach (var (wheel, radius) in wheels)
        {
            var rimSpeed = RimSpeed(wheel, radius);
            wheel.AddTorque(-drive * WheelTorque * radius * Math.Clamp(1 - rimSpeed * MathF.Sign(drive) / TopSpeed, 0, 1));
        }
        var tilt = Angle.Between(0, Cockpit.Rotation);
        balance.AddTorque(MathF.Abs(tilt) < MostTilted ? drive * BalanceTorque : -MathF.Sign(tilt) * RightingTorque);
        rocket.AddLocalForce(new(boost * Thrust, 0));
    }

    protected override void OnCreated()
    {
        foreach (var body in Object.GetAllBelow<Body>())
        {
            if (body.Get<CircleCollider>() is { } tyre) AddWheel(body, tyre);
            if (body.Object.Name == "gyroscope") balance = body;
            if (body.Object.Name == "turbine_basic") rocket = body;
            if (body.Object.Name == ToyRover.CockpitName) Cockpit = body;
        }
        flame = rocket.Object.Find("Flame")!;
    }

    void AddWheel(Body wheel, CircleCollider tyre)
    {
        wheels.Add((wheel, tyre.Radius));
        var dust = wheel.Object.Parent!.GetBelow<ParticleSystem>()!;
        tyre.ContactStayed += _ =>
        {
            var chance = (MathF.Abs(RimSpeed(wheel, tyre.Radius)) / TopSpeed - 0.2f) / 2;
            if (App.Random.NextSingle() < chance) dust.Emit(1);
        };
    }

    static float RimSpeed(Body wheel, float radius) => -Angle.ToRadians(wheel.AngularVelocity) * radius;

    static float Approach(float value, float goal, float step) =>
        value < goal ? Math.Min(value + step, goal) : Math.Max(value - step, goal);
}
