using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// The rectangle of an interface object, hung between anchors in its parent's rectangle; y up. It keeps the object's
/// local position, which is the place of its pivot.
/// </summary>
public sealed class Rect : Component
{
    Vector2 anchorMin = new(0.5f);
    Vector2 anchorMax = new(0.5f);
    Vector2 pivot = new(0.5f);
    Vector2 anchoredPosition;
    Vector2 sizeDelta = new(100);
    Vector2 size = new(100);
    Vector2 pivotOfChildren = new(0.5f);

    /// <summary>Raised when the size has changed, also through the parent.</summary>
    public event Action? Resized;

    /// <summary>Lower left anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point of the rectangle that sits on the object's position, as a share of its size.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>Way from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>How much larger the rectangle is than the area between its anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }

    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>The rectangle in the object's own space, whose origin is the pivot.</summary>
    public Bounds Area => new(-pivot * Size, (Vector2.One - pivot) * Size);

    /// <summary>The rectangle's middle in world space, whatever the pivot.</summary>
    public Vector2 WorldCenter => Object.LocalToWorld(Area.Center);

    Rect? ParentRect => Object.Parent?.Rect;

    Vector2 ParentSize => ParentRect?.size ?? Vector2.Zero;

    /// <summary>Where the pivot would sit with an anchored position of zero, in the parent's space.</summary>
    Vector2 AnchorPoint => (anchorMin + (anchorMax - anchorMin) * pivot - (ParentRect?.pivot ?? Vector2.Zero)) * ParentSize;

    /// <summary>Lower left, upper left, upper right and lower right corner in world space.</summary>
    public void GetWorldCorners(Span<Vector2> corners)
    {
        var area = Area;
        corners[0] = Object.LocalToWorld(area.Min);
        corners[1] = Object.LocalToWorld(new(area.Min.X, area.Max.Y));
        corners[2] = Object.LocalToWorld(area.Max);
        corners[3] = Object.LocalToWorld(new(area.Max.X, area.Min.Y));
    }

    public bool Contains(Vector2 worldPoint) => Area.Contains(Object.WorldToLocal(worldPoint));

    /// <summary>Fills the parent, leaving margins.</summary>
    public Rect Stretch(Margins margins = default)
    {
        (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One);
        sizeDelta = -new Vector2(margins.Horizontal, margins.Vertical);
        anchoredPosition = new Vector2(margins.Left, margins.Bottom) + sizeDelta * pivot;
        Refresh();
        return this;
    }

    /// <summary>Pins anchors and pivot to one point of the parent, from 0, 0 at its lower left to 1, 1.</summary>
    public Rect Pin(Vector2 point, Vector2 offset, Vector2 size)
    {
        (anchorMin, anchorMax, pivot) = (point, point, point);
        (anchoredPosition, sizeDelta) = (offset, size);
        Refresh();
        return this;
    }

    /// <summary>Computes size and place anew and hands them on to the children.</summary>
    internal void Refresh()
    {
        Object.PlaceLocally(AnchorPoint + anchoredPosition);

        var newSize = (anchorMax - anchorMin) * ParentSize + sizeDelta;
        var resized = newSize != size;
        size = newSize;
        if (resized || pivotOfChildren != pivot)
        {
            pivotOfChildren = pivot;
            foreach (var child in Object.Children) child.Rect?.Refresh();
        }
        if (resized) Resized?.Invoke();
    }

    /// <summary>Takes over a position that was set on the object itself.</summary>
    internal void ReadBack() => anchoredPosition = Object.LocalPosition - AnchorPoint;

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Refresh();
    }
}
