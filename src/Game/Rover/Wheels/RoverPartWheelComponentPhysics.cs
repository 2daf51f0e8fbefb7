using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>On each body that rolls: how fast it turns and what it rolls on.</summary>
public sealed class RoverPartWheelComponentPhysics : Component, IContactListener, ITriggerListener, IFixedUpdate
{
    /// <summary>Degrees a second in a turn a minute.</summary>
    public const int RPMToAngVel = 6;

    const float RadiansPerDegree = 0.01745f;

    readonly List<Collider> surfaceTriggers = [];
    Collider? hardSurface;

    public Body WheelRigidbody { get; private set; } = null!;

    public CircleCollider WheelCollider { get; private set; } = null!;

    /// <summary>The wheel's circles besides the main one.</summary>
    public IReadOnlyList<CircleCollider> WheelColliders { get; private set; } = [];

    /// <summary>Whether its rim is kept as fast as that of the part's main wheel.</summary>
    public bool Driven { get; init; }

    /// <summary>Turns a minute; positive is clockwise, and drives the rover to the right.</summary>
    public float RealRPM
    {
        get => WheelRigidbody.AngularVelocity / -RPMToAngVel;
        set => WheelRigidbody.AngularVelocity = value * -RPMToAngVel;
    }

    /// <summary>Metres a second; positive drives the rover to the right.</summary>
    public float RimSpeed
    {
        get => -Angle.ToRadians(WheelRigidbody.AngularVelocity) * WheelCollider.Radius;
        set => WheelRigidbody.AngularVelocity = -Angle.ToDegrees(value / WheelCollider.Radius);
    }

    public int RadianAngularVelocity => (int)MathF.Round(WheelRigidbody.AngularVelocity * RadiansPerDegree);

    /// <summary>Whole metres a second.</summary>
    public int CenterVelocity => (int)MathF.Round(WheelRigidbody.Velocity.Length());

    public bool HasCollision { get; private set; }

    /// <summary>Where the wheel touches the ground, and the way from there to the wheel.</summary>
    public Vector2 CollisionPoint { get; private set; }

    public Vector2 CollisionNormal { get; private set; }

    /// <summary>The ground areas and fluids that the wheel is in, the latest last.</summary>
    public IReadOnlyList<Collider> SurfaceTriggersList => surfaceTriggers;

    public bool IsInFluid => surfaceTriggers.Exists(static trigger => trigger.Object.IsFluid());

    /// <summary>What the wheel is in counts before what it rolls on.</summary>
    public ReactiveProperty<GroundSurface> CollisionSurface { get; } = new();

    public ReactiveProperty<PhysicsMaterial?> CollisionSurfacePhysicsMaterial { get; } = new();

    public float Friction { set => WheelRigidbody.Material = new("wheel", value / PhysicPresets.WHEEL_FRICTION_CONST); }

    protected override void OnCreated()
    {
        WheelRigidbody = Get<Body>()!;
        WheelRigidbody.NeverSleeps = true;
        WheelCollider = Get<CircleCollider>()!;
        WheelColliders = [.. Object.GetAll<CircleCollider>().Skip(1)];
    }

    public void FixedUpdate()
    {
        var surface = surfaceTriggers.Count > 0 ? surfaceTriggers[^1] : hardSurface;
        CollisionSurface.Value = surface is null ? GroundSurface.Normal : SurfaceOf(surface.Object);
        CollisionSurfacePhysicsMaterial.Value = surface?.Material;
    }

    public void OnContactBegan(Contact contact) => OnContactStayed(contact);

    public void OnContactStayed(Contact contact)
    {
        if (contact.OtherObject.Layer == LayerPresets.RoverPhysicWheels) return;
        HasCollision = true;
        CollisionPoint = contact[0].Position;
        CollisionNormal = contact[0].Normal;
        hardSurface = contact.Other;
    }

    public void OnContactEnded(Contact contact)
    {
        HasCollision = false;
        CollisionPoint = default;
        CollisionNormal = default;
        hardSurface = null;
    }

    public void OnTriggerEntered(Collider other)
    {
        if (other.Object.IsTerrainOrFluid() && !surfaceTriggers.Contains(other)) surfaceTriggers.Add(other);
    }

    public void OnTriggerExited(Collider other) => surfaceTriggers.Remove(other);

    static GroundSurface SurfaceOf(SceneObject ground) => ground.Layer switch
    {
        LayerPresets.Water => GroundSurface.Swamp,
        LayerPresets.TerrainDust => GroundSurface.Dust,
        LayerPresets.RoverPhysicFender => GroundSurface.Fender,
        LayerPresets.TerrainDirt => GroundSurface.Dirt,
        LayerPresets.TerrainGrass => GroundSurface.Grass,
        _ => GroundSurface.Normal,
    };
}

/// <summary>What a wheel rolls on.</summary>
public enum GroundSurface
{
    Normal = 0,
    Swamp = 1,
    Fender = 2,
    Dirt = 3,
    Grass = 4,
    Dust = 5,
}
