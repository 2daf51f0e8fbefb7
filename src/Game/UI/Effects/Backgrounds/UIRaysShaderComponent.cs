using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Beams of light out of the middle of the rectangle. They turn and breathe; the rectangle itself stands still.</summary>
public sealed class UIRaysShaderComponent : Graphic, IUpdate
{
    /// <summary>Each beam is a net: its two edges and the two sides of its core, crossed by rings of which one is at the middle point.</summary>
    const int Spokes = 4, Rings = 9;

    readonly List<(Vector2 Place, Color Color)> corners = [];
    ushort[] triangles = [];
    float breath;

    public Color StartColor { get; set; } = Color.White;
    public Color MiddleColor { get; set; } = new(0.5f, 0.5f, 0.5f, 0.5f);
    public Color EndColor { get; set; } = new(0, 0, 0, 0);

    /// <summary>The share of the way outwards at which a beam has the middle colour.</summary>
    public float MiddlePoint { get; set; } = 0.5f;

    public int Rays { get; set; } = 12;

    /// <summary>At 1 the beams are as wide as the gaps, at 2 they touch.</summary>
    public float Width { get; set; } = 1;

    /// <summary>The share of the width of a beam that does not fade towards its edges.</summary>
    public float Hardness { get; set; } = 1;

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float RotationSpeed { get; set; }

    /// <summary>Breaths in or out a second.</summary>
    public float ScaleSpeed { get; set; }

    /// <summary>The smallest and the largest size.</summary>
    public Vector2 ScaleFromTo { get; set; }

    public float Turn { get; private set; }

    public float Scale => float.Lerp(ScaleFromTo.X, ScaleFromTo.Y, 1 - MathF.Abs(breath - 1));

    public override Bounds DrawnArea => Bounds.Around(Rect.Area.Center, Rect.Area.Size * Scale);

    /// <summary>To be called when colours or shape were set while it shows.</summary>
    public void ValuesChanged()
    {
        corners.Clear();
        List<int> indices = [];
        var edge = 90f / Rays * Math.Clamp(Width, 0, 2);
        var core = edge * Math.Clamp(Hardness, 0, 1);
        (float Angle, float Alpha)[] spokes = [(-edge, 0), (-core, 1), (core, 1), (edge, 0)];
        for (var ray = 0; ray < Rays; ray++)
            for (var spoke = 0; spoke < Spokes; spoke++)
                for (var ring = 0; ring < Rings; ring++)
                {
                    var here = corners.Count;
                    var (angle, alpha) = spokes[spoke];
                    var (radius, color) = RingAt(2f * ring / (Rings - 1));
                    corners.Add((Angle.Direction(360f * ray / Rays + angle) * radius, color.WithAlpha(color.A * alpha)));
                    if (spoke == 0 || ring == 0) continue;
                    // The meshes are cut the other way round on the second edge, so that both fade alike.
                    var (bright, faint) = spoke == 1 ? (here, here - Rings) : (here - Rings, here);
                    indices.AddRange(bright, bright - 1, faint - 1, bright, faint - 1, faint);
                }
        triangles = [.. indices.Select(index => (ushort)index)];
    }

    public void Update()
    {
        Turn = (Turn + RotationSpeed * App.Time.Delta) % 360;
        breath = (breath + ScaleSpeed * App.Time.Delta) % 2;
    }

    public override void Draw(DrawList list, in DrawState place, Color color)
    {
        if (corners.Count == 0) return;
        var toWorld = Matrix3x2.CreateRotation(Angle.ToRadians(Turn)) * Matrix3x2.CreateScale(Rect.Area.Size / 2 * Scale)
            * Matrix3x2.CreateTranslation(Rect.Area.Center) * Object.ToWorld;
        var vertices = list.Mesh(place with { Texture = null }, corners.Count, triangles);
        for (var i = 0; i < corners.Count; i++)
            vertices[i] = new(Vector2.Transform(corners[i].Place, toWorld), default, Vertex.Pack(corners[i].Color * color), Effects);
    }

    protected override void OnEnabled()
    {
        Turn = breath = 0;
        ValuesChanged();
    }

    /// <param name="way">0 at the start, 1 at the middle point, 2 at the end.</param>
    (float Radius, Color Color) RingAt(float way) => way <= 1
        ? (MiddlePoint * way, Color.Lerp(StartColor, MiddleColor, way))
        : (float.Lerp(MiddlePoint, 1, way - 1), Color.Lerp(MiddleColor, EndColor, way - 1));
}
