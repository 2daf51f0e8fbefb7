using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lays grass, snow or whatever grows on a planet along the surface of its ground.</summary>
static class GroundEdge
{
    /// <summary>Parts of the picture's height above and below the surface, in metres.</summary>
    const float Above = 0.3f, Below = 0.5f;

    /// <summary>Steeper ground shows bare soil with an outline.</summary>
    const float Steepest = 70;

    static readonly Color Outline = Color.Hex("#1B2033");

    public static void Add(SceneObject picture, Sprite edge, Vector2[] line)
    {
        for (var (start, end) = (0, 0); start < line.Length - 1; start = end)
        {
            var isWall = IsWall(line[start], line[start + 1]);
            for (end = start + 1; end < line.Length - 1 && IsWall(line[end], line[end + 1]) == isWall; end++) { }
            if (isWall) AddOutline(picture, line.AsSpan(start..(end + 1)));
            else AddStretch(picture, edge, line.AsSpan(start..(end + 1)));
        }
    }

    static bool IsWall(Vector2 from, Vector2 to) => MathF.Abs(Angle.Of(to - from)) > Steepest;

    static void AddOutline(SceneObject picture, ReadOnlySpan<Vector2> wall)
    {
        var outline = picture.Add<LineRenderer>();
        (outline.Width, outline.Color, outline.SortingLayer, outline.SortingOrder) = (0.07f, Outline, DrawOrder.Edge, -1);
        outline.SetPoints(wall);
    }

    static void AddStretch(SceneObject picture, Sprite edge, ReadOnlySpan<Vector2> line)
    {
        var (points, texturePoints) = (new Vector2[line.Length * 2], new Vector2[line.Length * 2]);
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
        Strip.Add(picture, edge, points, texturePoints, DrawOrder.Edge);
    }

    /// <summary>Stretches the picture a little, so that it ends where it would begin again.</summary>
    static float RepeatsPerMetre(Sprite edge, float length)
    {
        const float MostStretched = 0.05f;
        var natural = Sprite.UnitsPerMetre / edge.Size.X;
        return Math.Clamp(MathF.Round(length * natural) / length, natural * (1 - MostStretched), natural * (1 + MostStretched));
    }
}
