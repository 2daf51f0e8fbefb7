using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lays objects along a path, and again whenever the path changes.</summary>
public sealed class ObjectInSplineSetter : Component
{
    const float Nearby = 0.01f;

    public required Spline Spline { get; init; }

    public required IReadOnlyList<SceneObject> ObjectForMoving { get; init; }

    public ObjectsAllocationType ObjectsAllocationType { get; init; }

    /// <summary>Room that an object takes when they lie in order, in widths.</summary>
    public float OffsetXMult { get; init; } = 1;

    protected override void OnCreated()
    {
        Spline.Rebuilt += Place;
        Place();
    }

    protected override void OnDestroyed() => Spline.Rebuilt -= Place;

    void Place()
    {
        if (ObjectsAllocationType == ObjectsAllocationType.Uniform) PlaceEvenly();
        else PlaceInOrder();
    }

    void PlaceEvenly()
    {
        var gap = Spline.Length / Math.Max(1, ObjectForMoving.Count - 1);
        for (var i = 0; i < ObjectForMoving.Count; i++) ObjectForMoving[i].Position = Spline.At(gap * i);
    }

    void PlaceInOrder()
    {
        var end = 0f;
        foreach (var thing in ObjectForMoving)
        {
            if (thing.Get<SpriteRenderer>() is not { } renderer) continue;
            thing.Rotation = 0;
            var size = renderer.WorldBounds.Size;
            var room = size.X * OffsetXMult;
            var middle = end + room / 2;
            end += room;
            var place = Spline.At(middle);
            thing.Rotation = Angle.Of(place - Spline.At(middle - Nearby));
            thing.Position = place - new Vector2(0, size.Y / 2);
        }
    }
}

public enum ObjectsAllocationType
{
    /// <summary>Evenly from the path's start to its end.</summary>
    Uniform = 0,

    /// <summary>One behind the other by their widths, turned along the path.</summary>
    InOrder = 1,
}
