using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lays grass, snow or whatever grows on a planet along the surface of its ground.</summary>
static class GroundEdge
{
    /// <summary>Parts of the picture's height above and below the surface, in metres.</summary>
    const float Above = 0.3f, Below = 0.5f;

    /// <summary>Steeper ground shows bare soil with an outline.</summary>
    const float Steepest = 70;

    const float OutlineWidth = 0.07f;

    /// <param name="line">The soil lies to the right of who walks along it, so an underside is given from right to left.</param>
    public static void Add(SceneObject picture, string pattern, Vector2[] line, string layer = DrawOrder.Edge, int order = 0)
    {
        var edge = App.Assets.Pattern(pattern, detail: Planet.Detail);
        for (int start = 0, end; start < line.Length - 1; start = end)
        {
            var isWall = IsWall(line[start], line[start + 1]);
            for (end = start + 1; end < line.Length - 1 && IsWall(line[end], line[end + 1]) == isWall; end++) { }
            if (isWall) picture.Add(new DarkLine(line[start..(end + 1)], OutlineWidth, layer, order - 1));
            else AddStretch(picture, edge, line.AsSpan(start..(end + 1)), layer, order);
        }
    }

    static bool IsWall(Vector2 from, Vector2 to) => Angle.Of(Vector2.Abs(to - from)) > Steepest;

    static void AddStretch(SceneObject picture, Sprite edge, ReadOnlySpan<Vector2> line, string layer, int order)
    {
        var points = new Vector2[line.Length * 2];
        var texturePoints = new Vector2[line.Length * 2];
        var length = 0f;
        for (var i = 0; i < line.Length; i++)
        {
            if (i > 0) length += Vector2.Distance(line[i - 1], line[i]);
            var along = Vector2.Normalize(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            var up = new Vector2(-along.Y, along.X);
            (points[i * 2], points[i * 2 + 1]) = (line[i] + up * Above, line[i] - up * Below);
            (texturePoints[i * 2], texturePoints[i * 2 + 1]) = (new(length, 1), new(length, 0));
        }
        var repeats = RepeatsPerMetre(edge, length);
        foreach (ref var point in texturePoints.AsSpan()) point.X *= repeats;
        Strip.Add(picture, edge, points, texturePoints, layer, order);
    }

    /// <summary>Stretches the picture a little, so that it ends where it would begin again.</summary>
    static float RepeatsPerMetre(Sprite edge, float length)
    {
        const float MostStretched = 0.05f;
        var natural = Sprite.UnitsPerMetre / edge.Size.X;
        return Math.Clamp(MathF.Round(length * natural) / length, natural * (1 - MostStretched), natural * (1 + MostStretched));
    }
}
