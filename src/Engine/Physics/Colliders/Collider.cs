using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// A shape that others touch. It belongs to the nearest body on its object or above and follows its object
/// there. Without a body it is fixed ground.
/// </summary>
public abstract partial class Collider : Component
{
    PhysicsMaterial? material;
    HashSet<Collider>? ignored;

    /// <summary>What this collider alone begins, goes on and ceases to touch; delivered after each physics step.</summary>
    public event Action<Contact>? ContactBegan, ContactStayed, ContactEnded;

    /// <summary>Who enters and leaves this trigger, or which trigger this collider enters and leaves.</summary>
    public event Action<Collider>? TriggerEntered, TriggerExited;

    public Body? Body => home ?? Object.GetAbove<Body>();

    /// <summary>Lets everything through and only tells who is inside.</summary>
    public bool IsTrigger { get; set => Set(ref field, value); }

    /// <summary>The surface; that of the body until the collider gets its own.</summary>
    public PhysicsMaterial Material
    {
        get => material ?? Body?.Material ?? PhysicsMaterial.Default;
        set
        {
            material = value;
            RefreshMaterial();
        }
    }

    /// <summary>The upright box around the shape in the world.</summary>
    public virtual Bounds Bounds
    {
        get
        {
            var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
            foreach (var corner in Outline)
            {
                var point = Object.LocalToWorld(corner);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
            return new(min, max);
        }
    }

    /// <summary>Corners in the object's space.</summary>
    internal abstract ReadOnlySpan<Vector2> Outline { get; }

    internal void Ignore(Collider other, bool ignore)
    {
        if (ignore) (ignored ??= []).Add(other);
        else ignored?.Remove(other);
    }

    internal bool Ignores(Collider other) => ignored is not null && ignored.Contains(other);

    internal void Tell(Contact contact, ContactNews.Kind news)
    {
        var listeners = news switch
        {
            ContactNews.Kind.Began => ContactBegan,
            ContactNews.Kind.Stayed => ContactStayed,
            _ => ContactEnded,
        };
        listeners?.Invoke(contact);
    }

    internal void Tell(Collider other, ContactNews.Kind news) =>
        (news == ContactNews.Kind.Began ? TriggerEntered : TriggerExited)?.Invoke(other);
}
