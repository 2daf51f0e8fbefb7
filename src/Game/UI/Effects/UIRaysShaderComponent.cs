using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Beams of light that turn slowly around the middle of the rectangle and fade towards its edge.</summary>
public sealed class UIRaysShaderComponent : Graphic, IUpdate
{
    const int Beams = 14;
    const float DegreesPerSecond = 12, BeamDegrees = 12;

    static readonly ushort[] Triangles = [.. Enumerable.Range(0, Beams * 3).Select(i => (ushort)i)];

    float turn;

    public override Bounds DrawnArea => Bounds.Around(Rect.Area.Center, new(Rect.Area.Size.Length()));

    public void Update() => turn = (turn + DegreesPerSecond * App.Time.Delta) % 360;

    public override void Draw(DrawList list, in DrawState place, Color color)
    {
        var (middle, toWorld) = (Rect.Area.Center, Object.ToWorld);
        var radius = Rect.Area.Size / 2;
        var (inside, outside) = (Vertex.Pack(color), Vertex.Pack(color.WithAlpha(0)));
        var vertices = list.Mesh(place with { Texture = null }, Beams * 3, Triangles);
        for (var i = 0; i < Beams; i++)
        {
            var angle = 360f * i / Beams - turn;
            vertices[i * 3] = Corner(middle, inside);
            vertices[i * 3 + 1] = Corner(middle + Angle.Direction(angle) * radius, outside);
            vertices[i * 3 + 2] = Corner(middle + Angle.Direction(angle + BeamDegrees) * radius, outside);
        }

        Vertex Corner(Vector2 point, uint tint) => new(Vector2.Transform(point, toWorld), default, tint, Effects);
    }
}
