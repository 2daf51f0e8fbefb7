using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// A pool: it carries and slows what is in it, and may suck at it or eat it. Its object lies at its lower left corner, deep in the ground.
/// </summary>
public sealed class FluidObject(Fluid fluid, float width, Surface floor) : BaseObst, IFixedUpdate
{
    /// <summary>Metres from its bottom to its resting surface.</summary>
    public const float Depth = 6;

    /// <summary>The share a second by which the force on a part follows its speed.</summary>
    const float SinkDamping = 3;

    static readonly uint swimmers = ~(TouchingLayers.Ground | LayerMask.Of(LayerPresets.Water, LayerPresets.TransparentFX));

    readonly List<Collider> inside = [];
    readonly HashSet<RoverPhysicsElement> parts = [];
    BoxCollider trigger = null!;
    BuoyancyEffector buoyancy = null!;
    FluidWaves waves = null!;
    FluidSpray spray = null!;
    bool isSmthInside;
    float timeLeftToDamage = fluid.DamageTimeout;

    /// <summary>Fills a hollow of the ground.</summary>
    /// <param name="place">A point of the pool's surface.</param>
    public static FluidObject Fill(SceneObject ground, Surface floor, Vector2 place, Fluid fluid)
    {
        var (left, right) = floor.ShoresAround(place);
        var (top, bottom) = (place.Y, place.Y - Depth);
        // The map sees further than pools are awake.
        ground.ShowOnMinimap(MinimapShapeKind.Pool, new Bounds(new(left, bottom), new(right, top)));
        return new SceneObject("Pool", ground) { LocalPosition = new(left, bottom), Layer = LayerPresets.Water }
            .Add(new FluidObject(fluid, right - left, floor));
    }

    public override void SetDefaultState()
    {
        buoyancy.FlowMagnitude = 0;
        timeLeftToDamage = fluid.DamageTimeout;
        spray.IsSeething = false;
        base.SetDefaultState();
    }

    public void FixedUpdate()
    {
        if (!isSmthInside || fluid is { GoUnderSpeed: 0, DamageValue: 0 }) return;
        UpdateOverlapedPartColliders();
        waves.IsFilled = isSmthInside = inside.Count > 0;
        if (!isSmthInside)
        {
            buoyancy.FlowMagnitude = 0;
            return;
        }
        if (fluid.GoUnderSpeed > 0) GoUnder();
        if (fluid.DamageValue > 0) DamageParts();
    }

    protected override void OnCreated()
    {
        const float Down = 270;
        var size = new Vector2(width, Depth);
        trigger = Object.Add(new BoxCollider { Size = size, Offset = size / 2, IsTrigger = true, Material = fluid.Material });
        trigger.TriggerEntered += OnTriggerEntered;
        trigger.TriggerExited += OnTriggerExited;
        buoyancy = Object.Add(new BuoyancyEffector
        {
            Layers = swimmers, SurfaceLevel = Depth, Density = fluid.Density, LinearDrag = fluid.Drag, FlowAngle = Down,
        });
        waves = Object.Add(new FluidWaves(fluid, width, floor));
        spray = Object.Add(new FluidSpray(fluid, width));
    }

    void OnTriggerEntered(Collider other)
    {
        isSmthInside = true;
        EmitWave(other);
        if (!fluid.IsAcid) return;
        other.Object.GetAbove<RoverPartDirtFX>()?.AcidPart(GetBottomColliderPoint(other), other.Body?.Velocity.Length() ?? 0);
        other.Object.GetAbove<RoverPhysicsElement>()?.OnAcidEnter();
        spray.IsSeething = fluid.DamageValue > 0;
    }

    void OnTriggerExited(Collider other)
    {
        buoyancy.FlowMagnitude /= 2;
        spray.IsSeething = false;
        // A rover that is put away leaves too.
        if (!other.IsAlive()) return;
        other.Object.GetAbove<RoverPhysicsElement>()?.OnAcidExit();
        EmitWave(other);
    }

    void EmitWave(Collider other)
    {
        if (waves.IsSplashing || !IsRunning || other.Body is not { } body) return;
        waves.Push(body.Velocity.X);
        var place = Object.WorldToLocal(GetBottomPoint(other)).X;
        if (place <= 0 || place > width) return;
        waves.Splash(place);
        spray.Splash(place, toTheLeft: body.AngularVelocity >= 0);
    }

    void UpdateOverlapedPartColliders()
    {
        App.Physics.FindInside(trigger.Bounds, inside, swimmers);
        inside.RemoveAll(static collider => collider.Body is not { Kind: BodyKind.Dynamic });
        parts.Clear();
        foreach (var collider in inside)
            if (collider.Object.GetAbove<RoverPhysicsElement>() is { } part) parts.Add(part);
    }

    void GoUnder()
    {
        var step = App.Time.FixedStep;
        var speeds = 0f;
        var masses = 0f;
        foreach (var collider in inside)
        {
            speeds += MathF.Abs(collider.Body!.Velocity.X);
            masses += collider.Body.Mass;
        }
        buoyancy.FlowMagnitude = MathF.Min(buoyancy.FlowMagnitude + step * masses * fluid.GoUnderSpeed / speeds, fluid.GoUnderMax);

        foreach (var part in parts)
        {
            if (!part.UseSinkPhysics) continue;
            var velocity = Vector2.Abs(part.PartRigidbody2D.Velocity);
            var down = part.SinkFactorDown;
            var up = part.SinkFactorUp;
            var pace = fluid.SinkSpeed == 0 ? 0 : MathF.Min((velocity.X + (velocity.X > 0.01f ? velocity.Y : 0)) / fluid.SinkSpeed, 1);
            part.CurrentSinkFactor = float.Lerp(part.CurrentSinkFactor, float.Lerp(down, up, pace), step * SinkDamping);
            part.PartRigidbody2D.AddForce(new(0, part.CurrentSinkFactor));
        }
    }

    void DamageParts()
    {
        if ((timeLeftToDamage -= App.Time.FixedStep) > 0) return;
        timeLeftToDamage = fluid.DamageTimeout;
        foreach (var part in parts) part.BringAcidDamage(fluid.DamageValue);
    }

    static Vector2 GetBottomPoint(Collider collider) => collider.Bounds.Center with { Y = collider.Bounds.Min.Y };

    /// <summary>The corner that dips in first.</summary>
    static Vector2 GetBottomColliderPoint(Collider collider)
    {
        var middle = collider.Bounds.Center;
        var half = collider.Bounds.Size / 2;
        var turn = collider.Object.Rotation;
        Vector2[] corners = [half, half with { Y = -half.Y }, half with { X = -half.X }, -half];
        return corners.Select(corner => middle + Angle.Rotate(corner, turn)).MinBy(corner => corner.Y);
    }
}
