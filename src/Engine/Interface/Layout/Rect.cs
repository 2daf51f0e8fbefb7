using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// The rectangle of an interface object, hung between anchors in its parent's rectangle; y up. It keeps the object's
/// local position, which is the place of its pivot. <see cref="Placing"/> has the short ways to place it.
/// </summary>
public sealed class Rect : Component
{
    Vector2 anchorMin = new(0.5f);
    Vector2 anchorMax = new(0.5f);
    Vector2 pivot = new(0.5f);
    Vector2 anchoredPosition;
    Vector2 sizeDelta = new(100);
    Vector2 size;
    Vector2 pivotOfChildren = new(0.5f);

    /// <summary>Lower left anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point of the rectangle that sits on the object's position, as a share of its size.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>Way from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>How much larger the rectangle is than the area between its anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>The rectangle's size; setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }

    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>The rectangle in the object's own space, whose origin is the pivot.</summary>
    public Bounds Area => new(-pivot * Size, (Vector2.One - pivot) * Size);

    /// <summary>The upright box around the rectangle in world space, which is screen pixels.</summary>
    public Bounds WorldArea => Area.Transform(Object.ToWorld);

    /// <summary>The rectangle's middle in world space, whatever the pivot.</summary>
    public Vector2 WorldCenter => Object.LocalToWorld(Area.Center);

    /// <summary>Where one of its points is in the world; see <see cref="At"/>.</summary>
    public Vector2 WorldPoint(Vector2 point) => Object.LocalToWorld(Area.Min + Size * point);

    /// <summary>Whether a row, column or grid above gives it place and size.</summary>
    public bool IsArranged =>
        Object.Parent?.Get<Arranger>() is { Enabled: true } && Object.Get<LayoutElement>() is not { Enabled: true, IgnoresLayout: true };

    internal bool AwaitsLayout { get; set; }

    internal Vector2 ParentSize => ParentRect?.size ?? Vector2.Zero;

    Rect? ParentRect => Object.Parent?.Rect;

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

    /// <summary>False for everything when the object is scaled to nothing.</summary>
    public bool Contains(Vector2 worldPoint) =>
        Matrix3x2.Invert(Object.ToWorld, out var toLocal) && Area.Contains(Vector2.Transform(worldPoint, toLocal));

    /// <summary>Sets everything at once.</summary>
    public void Set(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 anchoredPosition, Vector2 sizeDelta)
    {
        (this.anchorMin, this.anchorMax) = (anchorMin, anchorMax);
        this.pivot = pivot;
        this.anchoredPosition = anchoredPosition;
        this.sizeDelta = sizeDelta;
        Refresh();
    }

    /// <summary>Ties it to one edge of the parent: a distance from there and a length in the same direction.</summary>
    public void TieTo(Edge edge, float distance, float length)
    {
        var axis = edge is Edge.Left or Edge.Right ? 0 : 1;
        var isFarEdge = edge is Edge.Right or Edge.Top;
        anchorMin[axis] = anchorMax[axis] = isFarEdge ? 1 : 0;
        anchoredPosition[axis] = isFarEdge ? -distance - length * (1 - pivot[axis]) : distance + length * pivot[axis];
        sizeDelta[axis] = length;
        Refresh();
    }

    /// <summary>Has rows, columns and whatever else lays out around or below it look at it again this frame.</summary>
    public void MarkLayoutChanged() => App.Interface.MarkLayoutChanged(this);

    /// <summary>Computes size and place anew and hands them on to the children.</summary>
    internal void Refresh()
    {
        Object.PlaceLocally(AnchorPoint + anchoredPosition);

        var newSize = (anchorMax - anchorMin) * ParentSize + sizeDelta;
        if (newSize == size && pivotOfChildren == pivot) return;
        if (newSize != size)
        {
            size = newSize;
            MarkLayoutChanged();
        }
        pivotOfChildren = pivot;
        for (var i = 0; i < Object.Children.Count; i++) Object.Children[i].Rect?.Refresh();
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
