using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>A collider whose shape is given by its corners.</summary>
public abstract class CornerCollider : Collider
{
    Vector2[] points = [];

    /// <summary>The corners in order, in the object's space.</summary>
    public IReadOnlyList<Vector2> Points
    {
        get => points;
        set
        {
            points = [.. value];
            Rebuild();
        }
    }

    internal override ReadOnlySpan<Vector2> Outline => points;
}
