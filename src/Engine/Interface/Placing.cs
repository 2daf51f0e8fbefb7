using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The short ways to place a piece of the interface. Each returns the piece, so that calls can follow one another.</summary>
public static class Placing
{
    /// <summary>Fills the parent, leaving margins.</summary>
    public static T Stretch<T>(this T piece, Margins margins = default) where T : Component
    {
        var rect = RectOf(piece);
        var sizeDelta = -new Vector2(margins.Horizontal, margins.Vertical);
        rect.Set(At.BottomLeft, At.TopRight, rect.Pivot, new Vector2(margins.Left, margins.Bottom) + sizeDelta * rect.Pivot, sizeDelta);
        return piece;
    }

    /// <summary>Pins the same point of the piece and of its parent to each other, an offset apart; see <see cref="At"/>.</summary>
    public static T Pin<T>(this T piece, Vector2 point, Vector2 offset = default) where T : Component
    {
        var rect = RectOf(piece);
        rect.Set(point, point, point, offset, rect.Size);
        return piece;
    }

    public static T Pin<T>(this T piece, Vector2 point, Vector2 offset, Vector2 size) where T : Component =>
        piece.Pin(point, offset).Sized(size.X, size.Y);

    /// <summary>Lies along a whole edge of the parent, as thick as told or as its content needs.</summary>
    public static T Dock<T>(this T piece, Edge edge, float thickness = -1, Margins margins = default) where T : Component
    {
        var rect = RectOf(piece);
        rect.Pivot = edge switch { Edge.Left => At.Left, Edge.Top => At.Top, Edge.Right => At.Right, _ => At.Bottom };
        piece.Stretch(margins);
        rect.TieTo(edge, margins[edge], Math.Max(thickness, 0));
        return edge is Edge.Left or Edge.Right ? piece.Sized(width: thickness) : piece.Sized(height: thickness);
    }

    /// <summary>Gives it a size that holds inside rows and columns too; −1 leaves a side to the content.</summary>
    public static T Sized<T>(this T piece, float width = -1, float height = -1) where T : Component
    {
        var rect = RectOf(piece);
        var element = piece.Object.GetOrAdd<LayoutElement>();
        if (width >= 0) rect.Width = element.MinWidth = element.PreferredWidth = width;
        if (height >= 0) rect.Height = element.MinHeight = element.PreferredHeight = height;
        return piece;
    }

    /// <summary>Takes a share of the room that its row or column has left.</summary>
    public static T Grow<T>(this T piece, float share = 1) where T : Component
    {
        var element = piece.Object.GetOrAdd<LayoutElement>();
        if (piece.Object.Parent?.Get<Stack>() is { IsColumn: true }) element.FlexibleHeight = share;
        else element.FlexibleWidth = share;
        return piece;
    }

    /// <summary>Gets as much room as every other piece of its row or column that shares it, whatever they hold.</summary>
    public static T ShareRoom<T>(this T piece) where T : Component =>
        (piece.Object.Parent?.Get<Stack>() is { IsColumn: true } ? piece.Sized(height: 0) : piece.Sized(width: 0)).Grow();

    /// <summary>Keeps its own place and size inside a row, column or grid.</summary>
    public static T IgnoringLayout<T>(this T piece) where T : Component
    {
        piece.Object.GetOrAdd<LayoutElement>().IgnoresLayout = true;
        return piece;
    }

    static Rect RectOf(Component piece) => piece.Object.GetOrAdd<Rect>();
}
