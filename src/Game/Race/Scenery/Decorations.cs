using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Spreads a planet's plants and stones over the ground in small groups, and prints of lost things below it.</summary>
sealed class Decorations(Ground ground, Planet planet, int seed)
{
    const int Tall = 0, Middling = 1, Small = 2, Print = 3;
    const float RoomBeforeObstacle = 2;
    const float SteepestForLarge = 35;

    readonly Random random = new(seed);
    readonly string[][] pictures = [planet.Tall, planet.Middling, planet.Small, ["fish", "gear", "key"]];
    readonly int[] turns = [.. Enumerable.Repeat(seed & byte.MaxValue, 4)];
    int livingTurn = seed & byte.MaxValue;

    public void Grow()
    {
        var (start, end) = (ground.Surface.Points[0].X, ground.Surface.Points[^1].X);
        for (var x = start + Between(4, 16); x < end && planet.Living.Length > 0; x += AddLiving(x) ? Between(16, 28) : Between(1, 9)) { }
        for (var x = start; x < end; x += Between(4, 6)) x = AddGroup(x);
        for (var x = start; x < end; x += Between(8, 10)) AddPrint(x);
    }

    /// <summary>Adds the next kind of living scenery to the right of a place, if the ground is free and gentle there.</summary>
    bool AddLiving(float left)
    {
        const float MostUneven = 0.2f;
        var kind = planet.Living[livingTurn % planet.Living.Length];
        var surface = ground.Surface;
        var right = left + LivingScenery.WidthOf(kind);
        if (right > surface.Points[^1].X || !ground.IsFree(left - RoomBeforeObstacle, right + RoomBeforeObstacle)) return false;
        if (Bounds.Of(surface.Between(left, right)).Height > (right - left) * MostUneven) return false;
        ground.AddScenery(kind, (left + right) / 2);
        livingTurn++;
        return true;
    }

    /// <summary>Adds two or three decorations side by side; returns where they end.</summary>
    float AddGroup(float x)
    {
        int[] kinds = [random.Next(2) == 0 ? Tall : Middling, random.Next(3) == 0 ? Middling : Small, Small];
        var count = random.Next(2, 4);
        var first = random.Next(3);
        for (var i = 0; i < count; i++) x += Add(x, kinds[(first + i) % count]);
        return x;
    }

    /// <summary>Adds a decoration to the right of a place and returns the room it takes. Larger ones stand behind.</summary>
    float Add(float left, int kind)
    {
        const float Overlap = 0.8f;
        var name = Next(kind);
        var picture = planet.Art("decor_" + name);
        var scale = Between(0.6f, 1.1f);
        var width = App.Assets.Sprite(picture, detail: Planet.Detail).Size.X / Sprite.UnitsPerMetre * scale * Overlap;
        var x = left + width / 2;
        var slope = ground.Surface.SlopeBetween(left, left + width);
        if (!ground.IsFree(left, left + width + RoomBeforeObstacle) || MathF.Abs(slope) > SteepestForLarge && kind != Small) return width;

        var plant = ground.Plant(picture, x, order: kind);
        var thing = plant.Object;
        thing.LocalScale = new(scale);
        if (planet.Shining.TryGetValue(name, out var color)) thing.Add(new LightMaterialSelector(plant) { Color = Color.Hex(color) });
        if (kind != Tall) thing.LocalRotation = slope / 2;
        return width;
    }

    void AddPrint(float x)
    {
        const float HalfWidth = 1.5f;
        if (ground.Surface.HeightAt(x) - ground.Surface.LowestBetween(x - HalfWidth, x + HalfWidth) > 1) return;
        var print = ground.Plant("world/objects/fossil_" + Next(Print), x, DrawOrder.Ground, order: 10).Object;
        print.LocalPosition -= new Vector2(0, Between(1.8f, 2.4f));
        print.LocalRotation = Between(-25, 25);
    }

    string Next(int kind) => pictures[kind][turns[kind]++ % pictures[kind].Length];

    float Between(float from, float to) => float.Lerp(from, to, random.NextSingle());
}
