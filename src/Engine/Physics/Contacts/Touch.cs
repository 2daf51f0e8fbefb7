using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Everything that two colliders have in common, however many edges they touch each other with.</summary>
sealed class Touch(Collider first, Collider second, bool isTrigger)
{
    public Collider First => first;
    public Collider Second => second;
    public bool IsTrigger => isTrigger;

    /// <summary>How many pairs of the library's shapes overlap.</summary>
    public int Overlaps { get; set; }

    /// <summary>Whether the listeners have been told of the beginning.</summary>
    public bool HasBegun { get; set; }

    /// <summary>The last step's points, as seen from the first collider.</summary>
    public List<ContactPoint> Points { get; } = [];

    /// <summary>The slice of that step in which they were found.</summary>
    public int Slice { get; set; }

    public Vector2 Velocity { get; set; }
}
