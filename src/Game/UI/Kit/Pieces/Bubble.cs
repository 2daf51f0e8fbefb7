using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A bubble as large as its text needs, with an arrow on one of its edges.</summary>
public sealed class Bubble(Label label, Rect arrow) : Component
{
    const float WidestText = 450, Overlap = 10, FromCorner = 46, FromScreenEdge = 8;

    Edge edge;
    float along;

    public Label Label => label;

    /// <summary>The arrow. Its position is the point that it touches.</summary>
    public Rect Arrow => arrow;

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            label.Sized(Math.Min(label.PreferredWidth, WidestText));
        }
    }

    /// <summary>Stands the arrow on an edge, at a share of the way along it.</summary>
    public void PutArrow(Edge edge, float along = 0.5f)
    {
        this.edge = edge;
        this.along = along;
        var fromCorner = FromCorner * (1 - 2 * along);
        var way = arrow.Height - Overlap;
        var (place, offset, turn) = edge switch
        {
            Edge.Left => (new Vector2(0, along), new Vector2(-way, fromCorner), -90),
            Edge.Top => (new(along, 1), new(fromCorner, way), 180),
            Edge.Right => (new(1, along), new(way, fromCorner), 90),
            _ => (new(along, 0), new(fromCorner, -way), 0),
        };
        arrow.Set(place, place, At.Bottom, offset, arrow.Size);
        arrow.Object.LocalRotation = turn;
    }

    /// <summary>Moves the bubble to where its arrow touches a point, sliding along the arrow to stay on the screen.</summary>
    public void PointAt(Vector2 point)
    {
        App.Interface.LayOutNow(Object.Rect!);
        Object.Position += point - arrow.Object.Position;
        if (WayOntoScreen == Vector2.Zero) return;

        var axis = edge is Edge.Left or Edge.Right ? 1 : 0;
        var room = (Object.Rect!.Size[axis] - 2 * FromCorner) * Object.Scale[axis];
        if (room > 0) PutArrow(edge, Math.Clamp(along - WayOntoScreen[axis] / room, 0, 1));
        Object.Position += point - arrow.Object.Position;
        Object.Position += WayOntoScreen;
    }

    /// <summary>For a bubble without an arrow: puts its middle on a point, or as near as the screen allows.</summary>
    public void CenterOn(Vector2 point)
    {
        App.Interface.LayOutNow(Object.Rect!);
        Object.Position += point - Object.Rect!.WorldCenter;
        Object.Position += WayOntoScreen;
    }

    Vector2 WayOntoScreen
    {
        get
        {
            var area = Object.Rect!.WorldArea.Grow(FromScreenEdge);
            return Vector2.Max(-area.Min, Vector2.Zero) - Vector2.Max(area.Max - App.Screen.Size, Vector2.Zero);
        }
    }
}
