using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A disc of light with a soft edge. It grows with its glow, and covers the rectangle at 1.</summary>
sealed class FloodOfLight : Graphic
{
    const int Spokes = 32;

    /// <summary>In shares of the diagonal: more than half, as the disc may lie off the middle.</summary>
    const float FullRadius = 0.65f, Softness = 1.8f;

    static readonly ushort[] Triangles =
    [
        .. from spoke in Enumerable.Range(0, Spokes)
           let here = 1 + 2 * spoke
           let next = 1 + 2 * ((spoke + 1) % Spokes)
           from corner in new[] { 0, here, next, here, here + 1, next + 1, here, next + 1, next }
           select (ushort)corner,
    ];

    /// <summary>Where the light comes from, measured from the middle of the rectangle.</summary>
    public Vector2 Source { get; set; }

    public override void Draw(DrawList list, in DrawState place, Color color)
    {
        var middle = Rect.Area.Center + Source;
        var radius = Effects.Glow * FullRadius * Rect.Size.Length();
        var toWorld = Object.ToWorld;
        var (inside, outside) = (Vertex.Pack(color), Vertex.Pack(color.WithAlpha(0)));
        var vertices = list.Mesh(place with { Texture = null }, 1 + 2 * Spokes, Triangles);
        vertices[0] = Corner(default, inside);
        for (var i = 0; i < Spokes; i++)
        {
            var spoke = Angle.Direction(360f * i / Spokes) * radius;
            (vertices[1 + 2 * i], vertices[2 + 2 * i]) = (Corner(spoke, inside), Corner(spoke * Softness, outside));
        }

        Vertex Corner(Vector2 offset, uint tint) => new(Vector2.Transform(middle + offset, toWorld), default, tint, default);
    }
}
