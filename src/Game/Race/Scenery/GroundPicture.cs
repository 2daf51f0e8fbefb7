using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Game;

/// <summary>Lays soil below a surface and the planet's edge along it, in pieces that the camera can leave out.</summary>
static class GroundPicture
{
    const float LongestStep = 0.25f;
    const int StepsPerPiece = 60;
    const float Deepest = 40;

    /// <summary>Parts of the edge's height above and below the surface, in metres.</summary>
    const float EdgeAbove = 0.3f, EdgeBelow = 0.5f;

    /// <summary>Steeper ground shows bare soil.</summary>
    const float SteepestEdge = 70;

    static readonly Color Outline = Color.Hex("#1B2033");

    /// <summary>How far below the surface each band of soil begins, and its share of the depth's tint.</summary>
    static readonly (float Depth, float Tint)[] Bands = [(0, 0), (1.7f, 0.2f), (3.6f, 0.4f)];

    public static void Add(SceneObject ground, Planet planet, Surface surface)
    {
        var line = Divide(surface.Points);
        var bottom = line.Min(point => point.Y) - Deepest;
        var soils = Bands.Select(band => planet.Soil(band.Tint)).ToArray();
        var pieces = new List<SceneObject>();
        for (var first = 0; first < line.Count - 1; first += StepsPerPiece)
        {
            var piece = new SceneObject("Piece", ground);
            pieces.Add(piece);
            var points = CollectionsMarshal.AsSpan(line).Slice(first, Math.Min(StepsPerPiece + 1, line.Count - first));
            for (var band = 0; band < Bands.Length; band++) AddSoil(piece, soils[band], points, band, bottom);
        }
        AddEdge(pieces, App.Assets.Pattern(planet.Art("ground_edge"), detail: Planet.Detail), line);
    }

    static List<Vector2> Divide(IReadOnlyList<Vector2> corners)
    {
        var line = new List<Vector2> { corners[0] };
        for (var i = 1; i < corners.Count; i++)
        {
            var steps = (int)MathF.Ceiling(Vector2.Distance(corners[i - 1], corners[i]) / LongestStep);
            for (var step = 1; step <= steps; step++) line.Add(Vector2.Lerp(corners[i - 1], corners[i], (float)step / steps));
        }
        return line;
    }

    static void AddSoil(SceneObject piece, Sprite soil, ReadOnlySpan<Vector2> line, int band, float bottom)
    {
        var points = new Vector2[line.Length * 2];
        for (var i = 0; i < line.Length; i++)
        {
            points[i * 2] = Sink(line[i], band);
            points[i * 2 + 1] = band + 1 < Bands.Length ? Sink(line[i], band + 1) : line[i] with { Y = bottom };
        }
        var size = soil.Size / Sprite.UnitsPerMetre;
        var texturePoints = points.Select(point => point / size).ToArray();
        Strip.Add(piece, soil, points, texturePoints, DrawOrder.Ground, band);
    }

    /// <summary>Where a band of soil begins under a point of the surface.</summary>
    static Vector2 Sink(Vector2 point, int band)
    {
        const float Wobble = 0.2f, WobbleLength = 2.5f;
        if (band == 0) return point;
        var wave = Noise.Perlin(point.X / WobbleLength, band + 0.5f) * 2 - 1;
        return point with { Y = point.Y - Bands[band].Depth + wave * Wobble };
    }

    /// <summary>Lays the edge's picture along the surface; only walls too steep for it get a plain outline.</summary>
    static void AddEdge(List<SceneObject> pieces, Sprite edge, List<Vector2> line)
    {
        for (var (start, end) = (0, 0); start < line.Count - 1; start = end)
        {
            var isWall = IsWall(line[start], line[start + 1]);
            var length = 0f;
            for (end = start; end < line.Count - 1 && IsWall(line[end], line[end + 1]) == isWall; end++)
                length += Vector2.Distance(line[end], line[end + 1]);
            if (isWall) AddOutline(pieces[start / StepsPerPiece], CollectionsMarshal.AsSpan(line)[start..(end + 1)]);
            else AddEdge(pieces, edge, line, start, end, RepeatsPerMetre(edge, length));
        }
    }

    /// <summary>Stretches the picture a little, so that it ends where it would begin again.</summary>
    static float RepeatsPerMetre(Sprite edge, float length)
    {
        const float MostStretched = 0.05f;
        var natural = Sprite.UnitsPerMetre / edge.Size.X;
        return Math.Clamp(MathF.Round(length * natural) / length, natural * (1 - MostStretched), natural * (1 + MostStretched));
    }

    static void AddOutline(SceneObject piece, ReadOnlySpan<Vector2> wall)
    {
        var outline = piece.Add<LineRenderer>();
        (outline.Width, outline.Color, outline.SortingLayer, outline.SortingOrder) = (0.07f, Outline, DrawOrder.Edge, -1);
        outline.SetPoints(wall);
    }

    static void AddEdge(List<SceneObject> pieces, Sprite edge, List<Vector2> line, int start, int end, float repeatsPerMetre)
    {
        var (points, texturePoints, way) = (new List<Vector2>(), new List<Vector2>(), 0f);
        for (var i = start; i <= end; i++)
        {
            if (i > start) way += Vector2.Distance(line[i - 1], line[i]);
            var along = Vector2.Normalize(line[Math.Min(i + 1, end)] - line[Math.Max(i - 1, start)]);
            var up = new Vector2(-along.Y, along.X);
            points.AddRange([line[i] + up * EdgeAbove, line[i] - up * EdgeBelow]);
            texturePoints.AddRange([new(way * repeatsPerMetre, 1), new(way * repeatsPerMetre, 0)]);
            if (i == start || i % StepsPerPiece != 0 && i != end) continue;

            Strip.Add(pieces[(i - 1) / StepsPerPiece], edge, points.ToArray(), texturePoints.ToArray(), DrawOrder.Edge);
            points.RemoveRange(0, points.Count - 2);
            texturePoints.RemoveRange(0, texturePoints.Count - 2);
        }
    }

    static bool IsWall(Vector2 from, Vector2 to) => MathF.Abs(Angle.Of(to - from)) > SteepestEdge;
}
