using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Shows a whole texture, such as what a camera draws into; without one it is a plain area of its colour.</summary>
public sealed class Picture : Graphic
{
    public Texture? Texture { get; set; }

    internal override Bounds? SolidArea => Texture is null ? Rect.Area : null;

    public override void Draw(DrawList list, in DrawState place, Color color)
    {
        var quad = list.Quads(place with { Texture = Texture });
        Quad.Fill(quad, Rect.Area, Object.ToWorld, Vector2.Zero, Vector2.One, Vertex.Pack(color), Effects);
    }
}
