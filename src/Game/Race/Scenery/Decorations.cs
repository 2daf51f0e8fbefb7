using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Spreads a planet's plants and stones over the ground in small groups, and prints of lost things below it.</summary>
sealed class Decorations(Ground ground, Planet planet, int seed)
{
    const float RoomBeforeObstacle = 2;
    const float SteepestForLarge = 35;

    readonly Random random = new(seed);
    string? last;

    public void Grow()
    {
        var (start, end) = (ground.Surface.Points[0].X, ground.Surface.Points[^1].X);
        for (var x = start; x < end; x += Between(4, 6)) x = AddGroup(x);
        for (var x = start; x < end; x += Between(8, 10)) AddPrint(x);
    }

    /// <summary>Adds two or three decorations side by side, the large ones behind; returns where they end.</summary>
    float AddGroup(float x)
    {
        var size = random.Next(2, 4);
        var largest = random.Next(size);
        for (var i = 0; i < size; i++)
        {
            var rank = i == largest ? random.Next(2) : random.Next(1, 3);
            x += Add(x, rank);
        }
        return x;
    }

    /// <summary>Adds a decoration to the right of a place and returns the room it takes.</summary>
    /// <param name="rank">0 for tall ones, 1 for middling ones, 2 for small ones.</param>
    float Add(float left, int rank)
    {
        const float Overlap = 0.8f;
        var picture = Pick(rank switch { 0 => planet.Tall, 1 => planet.Middling, _ => planet.Small });
        var scale = Between(0.6f, 1.1f);
        var width = App.Assets.Sprite(planet.Art("decor_" + picture), detail: Planet.Detail).Size.X / Sprite.UnitsPerMetre * scale * Overlap;
        var x = left + width / 2;
        var slope = ground.Surface.SlopeAt(x);
        if (!ground.IsFree(left, left + width + RoomBeforeObstacle) || MathF.Abs(slope) > SteepestForLarge && rank < 2) return width;

        var thing = ground.Plant(planet.Art("decor_" + picture), x, order: rank).Object;
        thing.LocalScale = new(scale);
        if (rank > 0) thing.LocalRotation = slope / 2;
        return width;
    }

    void AddPrint(float x)
    {
        var print = ground.Plant($"world/objects/fossil_{Pick(["fish", "gear", "key"])}", x, DrawOrder.Ground, order: 10).Object;
        print.LocalPosition -= new Vector2(0, Between(1.8f, 2.4f));
        print.LocalRotation = Between(-25, 25);
    }

    /// <summary>One of several, but not the same twice in a row.</summary>
    string Pick(string[] from)
    {
        string picked;
        do picked = from[random.Next(from.Length)];
        while (picked == last && from.Length > 1);
        return last = picked;
    }

    float Between(float from, float to) => float.Lerp(from, to, random.NextSingle());
}
