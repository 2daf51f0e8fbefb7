using nkast.Aether.Physics2D.Collision;
using AetherContact = nkast.Aether.Physics2D.Dynamics.Contacts.Contact;

namespace Dunetrekka.Engine;

/// <summary>
/// Gathers what the library reports of its shapes during a step into one touch for each pair of colliders, and tells the
/// listeners afterwards.
/// </summary>
sealed class Contacts
{
    readonly Dictionary<(int First, int Second, bool IsTrigger), Touch> byPair = [];
    readonly List<Touch> touches = [];

    public Contacts(Aether.World world)
    {
        world.ContactManager.BeginContact = Begin;
        world.ContactManager.EndContact = End;
        world.ContactManager.PreSolve = Measure;
    }

    /// <summary>Which slice of the step is being solved. A touch keeps the points of its first.</summary>
    public int Slice { get; set; }

    /// <summary>Adds the colliders that are inside a trigger.</summary>
    public void Collect(Collider trigger, List<Collider> inside)
    {
        foreach (var touch in touches)
        {
            if (!touch.IsTrigger || touch.Overlaps == 0) continue;
            if (touch.First == trigger) inside.Add(touch.Second);
            else if (touch.Second == trigger) inside.Add(touch.First);
        }
    }

    public void Tell()
    {
        var kept = 0;
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (Tell(touch)) touches[kept++] = touch;
            else byPair.Remove(Key(touch.First, touch.Second, touch.IsTrigger));
            touch.Points.Clear();
        }
        touches.RemoveRange(kept, touches.Count - kept);
    }

    /// <summary>Tells the news of one touch; false when it is over.</summary>
    static bool Tell(Touch touch)
    {
        if (!touch.HasBegun)
        {
            // Another listener may just have taken one of them out of the world.
            if (!touch.First.IsPresent || !touch.Second.IsPresent) return false;
            touch.HasBegun = true;
            ContactNews.Tell(touch, ContactNews.Kind.Began);
            return true;
        }
        if (touch.Overlaps == 0)
        {
            ContactNews.Tell(touch, ContactNews.Kind.Ended);
            return false;
        }
        if (touch.Points.Count > 0) ContactNews.Tell(touch, ContactNews.Kind.Stayed);
        return true;
    }

    bool Begin(AetherContact contact)
    {
        if (Find(contact) is not { } touch)
        {
            var (first, second) = Colliders(contact);
            touch = new(first, second, IsTrigger(contact));
            touches.Add(touch);
            byPair.Add(Key(first, second, touch.IsTrigger), touch);
        }
        touch.Overlaps++;
        return true;
    }

    void End(AetherContact contact)
    {
        if (Find(contact) is { } touch) touch.Overlaps--;
    }

    // Runs before the solver, when the bodies still have the speed of the impact.
    void Measure(AetherContact contact, ref Manifold previous)
    {
        if (!contact.IsTouching || Find(contact) is not { } touch) return;
        if (touch.Points.Count > 0 && touch.Slice != Slice) return;
        touch.Slice = Slice;
        contact.GetWorldManifold(out var normal, out var points);
        var (first, second) = (contact.FixtureA.Body, contact.FixtureB.Body);
        if (contact.FixtureA.Tag == touch.First) normal = -normal;
        else (first, second) = (second, first);

        if (touch.Points.Count == 0) touch.Velocity = (first.LinearVelocity - second.LinearVelocity).ToEngine();
        for (var i = 0; i < contact.Manifold.PointCount; i++)
        {
            var point = points[i];
            var velocity = first.GetLinearVelocityFromWorldPoint(ref point) - second.GetLinearVelocityFromWorldPoint(ref point);
            touch.Points.Add(new(point.ToEngine(), normal.ToEngine(), velocity.ToEngine()));
        }
    }

    Touch? Find(AetherContact contact)
    {
        var (first, second) = Colliders(contact);
        return byPair.GetValueOrDefault(Key(first, second, IsTrigger(contact)));
    }

    // The older one is the first, whatever order the library keeps.
    static (Collider First, Collider Second) Colliders(AetherContact contact)
    {
        var (a, b) = ((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
        return a.Serial < b.Serial ? (a, b) : (b, a);
    }

    static bool IsTrigger(AetherContact contact) => contact.FixtureA.IsSensor || contact.FixtureB.IsSensor;

    static (int, int, bool) Key(Collider first, Collider second, bool isTrigger) => (first.Serial, second.Serial, isTrigger);
}
