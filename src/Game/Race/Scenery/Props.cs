using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What stands along every track.</summary>
public static class Props
{
    const int OverDecorations = 10;

    /// <summary>A deck to start from, 60 cm above the ground. It carries the garage, which ends at 0, and has a ramp to the right.</summary>
    public static SceneObject AddStartPlatform(this Ground ground)
    {
        const float Left = -10.2f, Right = 0.5f, Foot = 2, Height = 0.6f;
        var platform = ground.Add("start_platform", 0);
        platform.Layer = LayerPresets.TerrainDirt;
        platform.Add<PolygonCollider>().Points = [new(Left, 0), new(Foot, 0), new(Right, Height), new(Left, Height)];
        ground.Reserve(Left, Foot);
        return platform;
    }

    /// <summary>Ends the race of whoever passes it.</summary>
    public static SceneObject AddFinish(this Ground ground, float x)
    {
        var gate = ground.AddGate("finish", x, halfWidth: 2.6f);
        gate.Add<FinishObst>();
        return gate;
    }

    public static SceneObject AddCheckpoint(this Ground ground, float x) => ground.AddGate("checkpoint", x, halfWidth: 1.6f);

    /// <summary>Shows how far the record reaches.</summary>
    public static SceneObject AddRecordSign(this Ground ground, float x) => ground.Add("marker_record", x, halfWidth: 1);

    /// <summary>Shows where the last run ended.</summary>
    public static SceneObject AddFailSign(this Ground ground, float x) => ground.Add("marker_fail", x, halfWidth: 1);

    /// <summary>Coins in an arc over the ground, around a place.</summary>
    /// <param name="count">Five to seven look best.</param>
    public static LootObstGroup AddCoins(this Ground ground, float x, int count)
    {
        const float Distance = 0.85f, Lowest = 1.2f, Highest = 2.3f;
        var (row, coins) = (new SceneObject("Coins", ground.Object), new LootObst[count]);
        ground.Reserve(x - count * Distance / 2, x + count * Distance / 2);
        for (var i = 0; i < count; i++)
        {
            var share = i / (count - 1f);
            var place = x + (share - 0.5f) * (count - 1) * Distance;
            var height = ground.Surface.HeightAt(place) + float.Lerp(Lowest, Highest, MathF.Sin(share * MathF.PI));
            coins[i] = new SceneObject("Coin", row) { LocalPosition = new(place, height) }.Add<CoinLootObst>();
        }
        var group = row.Add(new LootObstGroup());
        group.Bake(coins);
        return group;
    }

    public static void AddEnergyCell(this Ground ground, float x)
    {
        const float Height = 1.4f;
        new SceneObject("Energy", ground.Object) { LocalPosition = new(x, ground.Surface.HeightAt(x) + Height) }.Add<EnergyLootObst>();
    }

    /// <param name="place">A point of the pool's surface.</param>
    public static void AddPool(this Ground ground, Vector2 place, Fluid fluid)
    {
        var (left, right) = ground.Surface.ShoresAround(place);
        ground.Reserve(left, right);
        FluidObject.Fill(ground.Object, ground.Surface, place, fluid);
    }

    /// <summary>Adds a gate whose right post stands before the rover.</summary>
    static SceneObject AddGate(this Ground ground, string picture, float x, float halfWidth)
    {
        var gate = ground.Add(picture, x, halfWidth);
        AddFront(gate, App.Assets.Sprite($"world/objects/{picture}_front", detail: Planet.Detail), ground.Surface);
        return gate;
    }

    /// <summary>Adds the right half of a picture that is drawn over the ground, cut off along the surface.</summary>
    static void AddFront(SceneObject gate, Sprite sprite, Surface surface)
    {
        const int Cuts = 12;
        var size = sprite.Size / Sprite.UnitsPerMetre;
        var (right, top) = ((1 - sprite.Pivot.X) * size.X, (1 - sprite.Pivot.Y) * size.Y);
        var points = new Vector2[Cuts * 2];
        for (var i = 0; i < Cuts; i++)
        {
            var x = right * i / (Cuts - 1);
            points[i * 2] = new(x, top);
            points[i * 2 + 1] = new(x, surface.HeightAt(gate.LocalPosition.X + x) - gate.LocalPosition.Y);
        }
        Strip.Add(gate, sprite, points, [.. points.Select(point => point / size + sprite.Pivot)], DrawOrder.Front);
    }

    static SceneObject Add(this Ground ground, string picture, float x, float halfWidth = 0)
    {
        ground.Reserve(x - halfWidth, x + halfWidth);
        return ground.Plant($"world/objects/{picture}", x, order: OverDecorations).Object;
    }
}
