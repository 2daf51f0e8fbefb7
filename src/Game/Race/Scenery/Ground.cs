using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The ground of a track: a fixed surface to drive on, with its picture.</summary>
/// <param name="heights">The surface's corners from left to right, in metres.</param>
public sealed class Ground(Planet planet, ReadOnlyMemory<Vector2> heights) : Component
{
    public Surface Surface { get; } = new(heights.Span);

    protected override void OnCreated()
    {
        Object.Add<ChainCollider>().Points = Surface.Points;
        GroundPicture.Add(Object, planet, Surface);
    }
}
