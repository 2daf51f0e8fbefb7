using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What sparkles and flies around rewards. It goes on while the game stands still.</summary>
static class RewardParticles
{
    /// <summary>Sparks that leave a point once.</summary>
    public static ParticleSettings Burst(int count, EmitterShape shape) => new()
    {
        Sprites = [App.Assets.Sprite("effects/star"), App.Assets.Sprite("effects/twinkle")],
        Bursts = [new(count)], Duration = 0.1f, Shape = shape, Speed = (3, 9), Drag = 3, Lifetime = (0.5f, 0.9f), Size = (0.25f, 0.6f),
        SizeOverLife = Curve.Smooth((0, 0.4f), (0.2f, 1), (1, 0)), Rotation = (0, 360), Spin = (-200, 200), MovesWithObject = true,
    };

    /// <summary>Sparks that keep rising.</summary>
    public static ParticleSettings Fountain() =>
        Burst(10, EmitterShape.Edge(2)) with { Rate = 14, Duration = float.PositiveInfinity, Speed = (2, 7), Drag = 1 };

    /// <summary>Clouds to the right of something that lands.</summary>
    public static ParticleSettings Dust() => Burst(7, EmitterShape.Circle(0.2f, arc: 22)) with
    {
        Sprites = [App.Assets.Sprite("effects/puff")],
        Size = (0.4f, 0.9f),
        Lifetime = (0.4f, 0.7f),
        Drag = 5,
    };

    /// <param name="scale">Canvas units for a metre of the effect.</param>
    public static ParticleSystem AddParticles(
        this Component parent, string name, ParticleSettings settings, float scale, Vector2 place = default)
    {
        var point = parent.AddRect(name).Pin(At.Center, place, default).Object;
        point.LocalScale = new(scale);
        return point.Add(new ParticleSystem(settings with { InRealTime = true }));
    }
}
