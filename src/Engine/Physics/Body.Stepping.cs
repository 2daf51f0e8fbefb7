using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>How the body takes part in the physics steps.</summary>
public sealed partial class Body
{
    // Metres a second. What is faster would leap over the ground.
    const float HighestSpeed = 90;

    // Square metres: how hard a body without solid colliders is to turn, for each kilogram.
    const float BareInertia = 0.05f;

    // Radians. The library turns no body by more than a quarter at once; this leaves it room to gain speed.
    const float LargestTurn = 1.4f;

    readonly Aether.Body native = new() { BodyType = Aether.BodyType.Dynamic };
    readonly List<Collider> colliders = [];
    AetherJoints.WheelJoint? rail;
    Vector2? moveTo;
    float? turnTo;
    Pose before;
    Pose after;
    Pose shown;
    int placed = -1;

    /// <summary>Running and simulated.</summary>
    internal bool IsPresent { get; private set; }

    internal int Depth { get; private set; }

    internal bool IsInWorld => native.World is not null;

    /// <summary>The library's body, where the object stands.</summary>
    internal Aether.Body Current
    {
        get
        {
            if (IsPresent) TakePlacement();
            return native;
        }
    }

    internal void EnterWorld()
    {
        if (IsInWorld) return;
        App.Physics.World.Add(native);
        native.Enabled = false;
        RefreshKind();
    }

    internal void Add(Collider collider)
    {
        EnterWorld();
        colliders.Add(collider);
    }

    internal void Remove(Collider collider) => colliders.Remove(collider);

    internal void RefreshMass()
    {
        var velocity = native.LinearVelocity;
        native.ResetMassData();
        var inertia = native.Inertia > 0 ? native.Inertia / native.Mass * mass : BareInertia * mass;
        inertia += MathF.Max(LeastInertia + native.LocalCenter.LengthSquared() - inertia / mass, 0) * mass;
        native.Mass = mass;
        native.Inertia = inertia;
        if (centerOfMass is { } center && Object is not null) native.LocalCenter = ToFrame(center).ToAether();
        if (!IsPresent) native.LinearVelocity = velocity;
        LeaveRail();
    }

    /// <summary>A point of the object's space in the body's own, which knows no scale.</summary>
    internal Vector2 ToFrame(Vector2 point) => Angle.Rotate(Vector2.TransformNormal(point, Object.ToWorld), -Object.Rotation);

    internal int RefreshDepth()
    {
        Depth = 0;
        for (var above = Object.Parent; above is not null; above = above.Parent) Depth++;
        return Depth;
    }

    /// <summary>Follows the object if it was moved by hand since the body last placed it.</summary>
    internal bool TakePlacement()
    {
        if (placed == Object.PlacementVersion) return false;
        var turn = Angle.Between(Angle.ToDegrees(after.Radians), Object.Rotation);
        var pose = new Pose(Object.Position, after.Radians + Angle.ToRadians(turn));
        if (pose.IsFinite) Place(pose);
        else
        {
            Show(after);
            Report(new InvalidOperationException("The object was moved out of the world; its body puts it back."));
        }
        return true;
    }

    internal void BeforeStep(float seconds)
    {
        if (moveTo is { } position) native.LinearVelocity = ((position - after.Position) / seconds).ToAether();
        if (turnTo is { } rotation)
            native.AngularVelocity = Angle.ToRadians(Angle.Between(Angle.ToDegrees(after.Radians), rotation)) / seconds;
        if (FreezeX && rail is null) EnterRail();
        if (!native.Awake || kind != BodyKind.Dynamic) return;

        var speed = native.LinearVelocity.Length();
        if (speed > HighestSpeed) native.LinearVelocity *= HighestSpeed / speed;
        if (GravityScale is not (0 or 1)) native.ApplyForce(native.World.Gravity * (GravityScale * mass), native.WorldCenter);
    }

    /// <summary>Into how many slices a step must be cut for the body to keep its spin.</summary>
    internal int SlicesFor(float seconds) => (int)MathF.Ceiling(MathF.Abs(native.AngularVelocity) * seconds / LargestTurn);

    /// <summary>Reads the new pose; false when the solver has lost the body.</summary>
    internal bool AfterStep()
    {
        before = after;
        after = new(native.Position.ToEngine(), native.Rotation);
        if (kind == BodyKind.Kinematic)
        {
            if (moveTo is not null) native.LinearVelocity = default;
            if (turnTo is not null) native.AngularVelocity = 0;
        }
        moveTo = null;
        turnTo = null;
        return after.IsFinite;
    }

    /// <summary>Takes a body that the solver has lost out of the world, at the place where it was last seen.</summary>
    internal void GiveUp()
    {
        native.ResetDynamics();
        Place(before);
        Simulated = false;
        Report(new InvalidOperationException("The body got lost and is no longer simulated."));
    }

    internal void ShowBetweenSteps(float share) => Show(before == after ? after : Pose.Between(before, after, share));

    internal void ShowLastStep() => Show(after);

    protected override void OnCreated() => EnterWorld();

    protected override void OnEnabled()
    {
        RefreshPresence();
        foreach (var collider in Object.GetAllBelow<Collider>()) collider.FindBody();
    }

    protected override void OnDisabled() => RefreshPresence();

    protected override void OnDestroyed()
    {
        foreach (var collider in colliders.ToArray()) collider.FindBody();
        App.Physics.World.Remove(native);
    }

    void RefreshKind()
    {
        if (!IsInWorld) return;
        native.BodyType = kind switch
        {
            BodyKind.Static => Aether.BodyType.Static,
            BodyKind.Kinematic => Aether.BodyType.Kinematic,
            _ => Aether.BodyType.Dynamic,
        };
        RefreshMass();
    }

    void RefreshPresence()
    {
        if (IsPresent == (IsRunning && simulated)) return;
        IsPresent = !IsPresent;
        native.Enabled = IsPresent;
        if (IsPresent)
        {
            App.Physics.Add(this);
            TakePlacement();
        }
        else App.Physics.Remove(this);
    }

    /// <summary>Moves the object to a pose of the body, unless it is there.</summary>
    void Show(Pose pose)
    {
        if (placed == Object.PlacementVersion && pose == shown) return;
        Object.Position = pose.Position;
        Object.Rotation = Angle.ToDegrees(pose.Radians);
        Remember(pose);
    }

    void Place(Pose pose)
    {
        native.Place(pose);
        (before, after) = (pose, pose);
        App.Physics.HasPlacedBodies = true;
        LeaveRail();
        Remember(pose);
    }

    // The version tells of later moves only if the placement was read.
    void Remember(Pose pose)
    {
        _ = Object.ToWorld;
        placed = Object.PlacementVersion;
        shown = pose;
    }

    // A wheel joint without a spring lets the body turn and slide along its axis.
    void EnterRail()
    {
        rail = new(App.Physics.Anchor, native, native.LocalCenter, new(0, 1));
        App.Physics.World.Add(rail);
    }

    void LeaveRail()
    {
        rail?.World?.Remove(rail);
        rail = null;
    }
}
