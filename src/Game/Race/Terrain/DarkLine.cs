using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A line in the colour of all outlines, which stays with its object wherever a chunk is laid.</summary>
/// <param name="points">In the object's own space.</param>
sealed class DarkLine(Vector2[] points, float width, string layer, int order) : Component
{
    LineRenderer line = null!;

    protected override void OnCreated() =>
        line = Object.Add(new LineRenderer { Width = width, Color = Color.Hex("#1B2033"), SortingLayer = layer, SortingOrder = order });

    protected override void OnEnabled() => line.SetPoints(Array.ConvertAll(points, Object.LocalToWorld));
}
