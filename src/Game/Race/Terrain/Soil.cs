using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The picture of a planet's soil between two lines, which grows darker away from the first.</summary>
/// <remarks>Making it does the sums and touches no scene, so that may be done beside the frame.</remarks>
sealed class Soil
{
    /// <summary>How far in each band begins, and its share of the depth's tint.</summary>
    static readonly (float Depth, float Tint)[] Bands = [(0, 0), (1.7f, 0.2f), (3.6f, 0.4f)];

    readonly Planet planet;
    readonly (Vector2[] Points, Palette? Tint)[] bands;

    /// <param name="far">The height at which it ends, below or above a point of the line.</param>
    public Soil(Planet planet, Vector2[] line, Func<Vector2, float> far)
    {
        this.planet = planet;
        bands = [.. Bands.Select((band, index) => (Outline(index), planet.SoilTint(band.Tint)))];

        Vector2[] Outline(int band) => [.. line.SelectMany(point => new[] { Sink(point, band), Sink(point, band + 1) })];

        Vector2 Sink(Vector2 point, int band)
        {
            var room = far(point) - point.Y;
            var depth = band == 0 ? 0 : band == Bands.Length ? float.MaxValue : Bands[band].Depth + Wobble(point.X, band);
            return point with { Y = point.Y + MathF.CopySign(MathF.Min(depth, MathF.Abs(room)), room) };
        }

        // It dies down at the ends, where a neighbour's bands go on.
        float Wobble(float x, int band)
        {
            const float Height = 0.2f, Length = 2.5f;
            var fromEnd = MathF.Min(MathF.Min(x - line[0].X, line[^1].X - x) / Length, 1);
            return (Noise.Perlin(x / Length, band + 0.5f) * 2 - 1) * Height * fromEnd;
        }
    }

    /// <summary>Fills a band between pairs of points; the pattern lies as it does in all other soil of the piece.</summary>
    public static void Fill(SceneObject picture, Sprite soil, Vector2[] points, string layer, int order) =>
        Strip.Add(picture, soil, points, Array.ConvertAll(points, point => point * Sprite.UnitsPerMetre / soil.Size), layer, order);

    public void AddTo(SceneObject picture, int order)
    {
        foreach (var (band, (points, tint)) in bands.Index()) Fill(picture, planet.Soil(tint), points, DrawOrder.Ground, order + band);
    }
}
