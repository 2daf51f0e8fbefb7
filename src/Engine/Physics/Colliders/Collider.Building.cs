using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Dunetrekka.Engine;

/// <summary>What the collider is made of inside the physics library.</summary>
public abstract partial class Collider
{
    readonly List<Aether.Fixture> fixtures = [];
    Body? home;
    Aether.Body? ground;
    (Matrix3x2 Place, Vector2 Scale) fit;
    int placed;
    int layer;

    /// <summary>Running, on a simulated body if on any.</summary>
    internal bool IsPresent => IsRunning && home is null or { IsPresent: true };

    internal bool IsFixed => home is null or { Kind: BodyKind.Static };

    /// <summary>The library's shapes; the matrix leads from the object's space to the body's.</summary>
    internal abstract IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density);

    /// <summary>Joins the nearest body, when there is a new one or the old one has gone.</summary>
    internal void FindBody()
    {
        if (IsRunning && Object.GetAbove<Body>() != home) Rebuild();
    }

    /// <summary>Follows changes of the object's layer, place, scale and parent.</summary>
    internal void Follow()
    {
        if (layer != Object.Layer) Refilter();
        if (placed == Object.PlacementVersion) return;
        if (Object.GetAbove<Body>() != home || Fit() != fit)
        {
            Rebuild();
            home?.Current.Wake();
        }
        else if (ground is not null)
        {
            ground.Place(ObjectPose());
            if (IsTrigger) App.Physics.Wake(Bounds);
        }
        // The version tells of later moves only if the placement was read.
        _ = Object.ToWorld;
        placed = Object.PlacementVersion;
    }

    internal void RefreshMaterial()
    {
        if (fixtures.Count == 0) return;
        foreach (var fixture in fixtures)
        {
            fixture.Friction = Material.Friction;
            fixture.Restitution = Material.Bounce;
        }
        for (var edge = fixtures[0].Body.ContactList; edge is not null; edge = edge.Next)
        {
            edge.Contact.ResetFriction();
            edge.Contact.ResetRestitution();
        }
    }

    /// <summary>Has every pair with this collider decided anew.</summary>
    internal void Refilter()
    {
        layer = Object.Layer;
        foreach (var fixture in fixtures)
        {
            // The group itself has no use here; changing it is the library's way to ask again.
            fixture.CollisionGroup = 1;
            fixture.CollisionGroup = 0;
        }
        if (IsTrigger && IsRunning) App.Physics.Wake(Bounds);
    }

    protected override void OnEnabled()
    {
        App.Physics.Add(this);
        Build();
    }

    protected override void OnDisabled()
    {
        Clear();
        App.Physics.Remove(this);
    }

    private protected void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        Rebuild();
    }

    private protected void Rebuild()
    {
        if (!IsRunning) return;
        Clear();
        Build();
    }

    void Build()
    {
        home = Object.GetAbove<Body>();
        home?.Add(this);
        var body = home?.Current ?? MakeGround();
        var origin = home?.Object ?? Object;
        var toBody = Object.ToWorld;
        toBody.Translation -= origin.Position;
        toBody *= Matrix3x2.CreateRotation(-Angle.ToRadians(origin.Rotation));

        const float NextToNothing = 1e-6f;
        var hasSize = MathF.Abs(toBody.GetDeterminant()) > NextToNothing;
        foreach (var shape in hasSize ? Shapes(toBody, IsTrigger ? 0 : 1) : [])
        {
            var fixture = new Aether.Fixture(shape) { Tag = this, IsSensor = IsTrigger };
            fixtures.Add(fixture);
            body.Add(fixture);
        }
        home?.RefreshMass();
        RefreshMaterial();
        layer = Object.Layer;
        fit = Fit();
        placed = Object.PlacementVersion;
        if (IsTrigger) App.Physics.Wake(Bounds);
    }

    void Clear()
    {
        // Ground goes as a whole: a long one has thousands of edges.
        if (ground is not null) App.Physics.World.Remove(ground);
        foreach (var fixture in fixtures)
        {
            if (ground is null) fixture.Body.Remove(fixture);
            // The world holds on to the fixture until its place is taken by another.
            fixture.Tag = null;
        }
        fixtures.Clear();
        ground = null;
        home?.Remove(this);
        home?.RefreshMass();
    }

    Aether.Body MakeGround()
    {
        // The library pairs two bodies only if one is dynamic. Nothing pushes a trigger, so it stays where it is all the same.
        ground = new() { BodyType = IsTrigger ? Aether.BodyType.Dynamic : Aether.BodyType.Static, IgnoreGravity = true };
        App.Physics.World.Add(ground);
        ground.Place(ObjectPose());
        return ground;
    }

    /// <summary>How the shape sits on its body. Made of local placements alone, it is exactly the same wherever the body goes.</summary>
    (Matrix3x2 Place, Vector2 Scale) Fit()
    {
        var place = Matrix3x2.Identity;
        var origin = home?.Object ?? Object;
        for (var below = Object; below != origin; below = below.Parent!) place *= below.ToParent;
        return (place, origin.Scale);
    }

    Pose ObjectPose() => new(Object.Position, Angle.ToRadians(Object.Rotation));
}
