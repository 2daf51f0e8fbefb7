using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Shows a whole texture, such as what a camera draws into; without one it is a plain area of its colour.</summary>
public sealed class Picture : Graphic
{
    public Texture? Texture { get; set; }

    public override void Draw(DrawList list, in DrawState place, Color color)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        Rect.GetWorldCorners(corners);
        var tint = Vertex.Pack(color);
        var quad = list.Quads(place with { Texture = Texture });
        quad[0] = new(corners[1], new(0, 0), tint, Effects);
        quad[1] = new(corners[2], new(1, 0), tint, Effects);
        quad[2] = new(corners[3], new(1, 1), tint, Effects);
        quad[3] = new(corners[0], new(0, 1), tint, Effects);
    }
}
