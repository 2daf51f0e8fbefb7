using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What makes a slot of the ground a chasm: a far wall, darkness, and the pit that ends the run.</summary>
/// <param name="depth">From the lower rim to the floor.</param>
sealed class Chasm(Planet planet, Vector2 leftRim, Vector2 rightRim, float depth) : Component
{
    /// <summary>Metres below the lower rim where the pit begins.</summary>
    const float PitTop = 3;

    /// <summary>The least depth. With less, the pilot of a tall rover on the floor would stay above the pit.</summary>
    public const float Shallowest = 9;

    protected override void OnCreated()
    {
        var width = rightRim.X - leftRim.X;
        var rim = MathF.Min(leftRim.Y, rightRim.Y);
        var size = new Vector2(width, depth - PitTop);
        // The pit's object lies below whoever falls in, which tells the race that the way was down.
        new SceneObject("Pit", Object) { LocalPosition = new(leftRim.X, rim - depth - 1), Layer = LayerPresets.DeathTrigger }
            .Add(new BoxCollider { Size = size, Offset = size / 2 + Vector2.UnitY, IsTrigger = true });
        AddWall(rim);
    }

    /// <summary>It begins well below the rims and has no outline, so that nobody takes it for ground.</summary>
    void AddWall(float rim)
    {
        const float Top = 1.1f, Overlap = 0.1f;
        var wall = App.Assets.Pattern(planet.Art("chasm_wall"), detail: Planet.Detail);
        var size = wall.Size / Sprite.UnitsPerMetre;
        float[] sides = [leftRim.X - Overlap, rightRim.X + Overlap];
        var top = rim - Top;
        var middle = top - size.Y;
        var floor = rim - depth - Overlap;
        // Not quite to the pattern's edges, where it would begin again.
        Band(top, middle, 0.99f, 0.02f);
        if (floor < middle) Band(middle, floor, 0.02f, 0.02f);

        void Band(float upper, float lower, float upperShare, float lowerShare) => Strip.Add(Object, wall,
            [.. sides.SelectMany(x => new Vector2[] { new(x, upper), new(x, lower) })],
            [.. sides.SelectMany(x => new Vector2[] { new(x / size.X, upperShare), new(x / size.X, lowerShare) })], DrawOrder.Decor, -1);
    }
}
