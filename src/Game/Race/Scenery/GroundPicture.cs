using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Fills the ground below a surface with the planet's soil, which grows darker further down.</summary>
/// <remarks>Making it does the sums and touches no scene, so that may be done beside the frame.</remarks>
public sealed class GroundPicture
{
    const float LongestStep = 0.25f;
    const float Deepest = 40;

    /// <summary>How far below the surface each band of soil begins, and its share of the depth's tint.</summary>
    static readonly (float Depth, float Tint)[] Bands = [(0, 0), (1.7f, 0.2f), (3.6f, 0.4f)];

    readonly Vector2[] line;
    readonly (Vector2[] Points, Palette? Tint)[] soils;

    public GroundPicture(Planet planet, Surface surface)
    {
        (Planet, Surface, line) = (planet, surface, Divide(surface.Points));
        soils = [.. Bands.Select((band, index) => (Outline(index), planet.SoilTint(band.Tint)))];
    }

    public Planet Planet { get; }

    public Surface Surface { get; }

    public void AddTo(SceneObject ground)
    {
        var picture = new SceneObject("Picture", ground);
        foreach (var (band, (points, tint)) in soils.Index())
        {
            var soil = Planet.Soil(tint);
            var size = soil.Size / Sprite.UnitsPerMetre;
            Strip.Add(picture, soil, points, Array.ConvertAll(points, point => point / size), DrawOrder.Ground, band);
        }
        GroundEdge.Add(picture, App.Assets.Pattern(Planet.Art("ground_edge"), detail: Planet.Detail), line);
    }

    static Vector2[] Divide(IReadOnlyList<Vector2> corners)
    {
        var line = new List<Vector2> { corners[0] };
        for (var i = 1; i < corners.Count; i++)
        {
            var steps = (int)MathF.Ceiling(Vector2.Distance(corners[i - 1], corners[i]) / LongestStep);
            for (var step = 1; step <= steps; step++) line.Add(Vector2.Lerp(corners[i - 1], corners[i], (float)step / steps));
        }
        return [.. line];
    }

    Vector2[] Outline(int band)
    {
        var bottom = line.Min(point => point.Y) - Deepest;
        var points = new Vector2[line.Length * 2];
        for (var i = 0; i < line.Length; i++)
        {
            points[i * 2] = Sink(line[i], band);
            points[i * 2 + 1] = band + 1 < Bands.Length ? Sink(line[i], band + 1) : line[i] with { Y = bottom };
        }
        return points;
    }

    /// <summary>Where a band of soil begins under a point of the surface.</summary>
    static Vector2 Sink(Vector2 point, int band)
    {
        const float Wobble = 0.2f, WobbleLength = 2.5f;
        if (band == 0) return point;
        var wave = Noise.Perlin(point.X / WobbleLength, band + 0.5f) * 2 - 1;
        return point with { Y = point.Y - Bands[band].Depth + wave * Wobble };
    }
}
