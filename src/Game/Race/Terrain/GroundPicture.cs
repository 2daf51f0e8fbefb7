using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The soil below a surface, and what covers it.</summary>
/// <remarks>Making it does the sums and touches no scene, so that may be done beside the frame.</remarks>
public sealed class GroundPicture
{
    const float Deepest = 40;

    readonly Soil soil;

    /// <param name="patches">From left to right.</param>
    public GroundPicture(Planet planet, Surface surface, params IReadOnlyList<Patch> patches)
    {
        Planet = planet;
        Surface = surface;
        var bottom = surface.Points.Min(point => point.Y) - Deepest;
        soil = new(planet, Strip.Divide(surface.Points), _ => bottom);

        var pieces = new List<(Vector2[] Line, Patch? Patch)>();
        var from = surface.Points[0].X;
        foreach (var patch in patches)
        {
            pieces.AddRange([(surface.Between(from, patch.From), null), (surface.Between(patch.From, patch.To), patch)]);
            from = patch.To;
        }
        pieces.Add((surface.Between(from, surface.Points[^1].X), null));
        Pieces = pieces.FindAll(piece => piece.Line.Length > 1);
    }

    public Planet Planet { get; }

    public Surface Surface { get; }

    /// <summary>The surface, cut where its material changes.</summary>
    public IReadOnlyList<(Vector2[] Line, Patch? Patch)> Pieces { get; }

    /// <returns>The object of the soil alone.</returns>
    public SceneObject AddTo(SceneObject ground)
    {
        var fill = new SceneObject("Soil", ground);
        var edge = new SceneObject("Edge", ground);
        soil.AddTo(fill, order: 0);
        foreach (var (line, patch) in Pieces) GroundEdge.Add(edge, patch?.Edge ?? Planet.Art("ground_edge"), Strip.Divide(line));
        return fill;
    }
}
