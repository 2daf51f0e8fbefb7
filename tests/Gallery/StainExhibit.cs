/*
 * Dips the same four parts into three pools, one for each biome, to show their stains. Build
 * stocks the workshop, then makes a pool and a crane for each biome. Every crane carries a
 * StainExhibit, which hangs the parts on it in OnCreated and moves it up and down in Update.
 */
using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>Parts that come out of swamps, quicksand and acid stained; the last ones were splashed with acid.</summary>
sealed class StainExhibit : Component, IUpdate
{
    const float Depth = 2.8f;

    static readonly string[] parts = ["part_acid_frame_2x2", "part_terra_frame_2x1", "part_terra_battery_basic", "part_package_small"];

    static readonly (BiomeType Planet, string Fluid)[] pools = [(BiomeType.Terra, "#7A5A34"), (BiomeType.Sand, "#B9803A"), (BiomeType.Acid, "#A3D145")];

    public static void Build()
    {
        Workshop.Stock();
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#C9E8EC"), Size = 5 });
        for (var i = 0; i < pools.Length; i++)
        {
            // One shared value, overwritten in each pass, so it has to be set before this pass
            // creates its crane. After the loop it stays at Acid.
            TrackController.Instance.Biome = pools[i].Planet;
            var pool = App.Scenes.Active.Create("Pool");
            (pool.Layer, pool.Position) = (LayerPresets.Water, new((i - 1) * 5.4f, -3));
            pool.Add(new MeshRenderer { Color = Color.Hex(pools[i].Fluid), SortingLayer = DrawOrder.Objects })
                .SetShape([new(-2.5f, -1), new(-2.5f, 1), new(2.5f, 1), new(2.5f, -1)], [], [0, 1, 2, 0, 2, 3]);
            pool.Add(new BoxCollider { Size = new(5, 2), IsTrigger = true });
            var crane = new SceneObject("Crane", RoverBuilder.Instance.Object);
            crane.Position = pool.Position + new Vector2(0, 4);
            crane.Add<StainExhibit>();
        }
    }

    /// <summary>
    /// Swings between 1 and 1 - 2.8 = -1.8, once every π seconds. The upper end is the height at
    /// which Build places the crane, -3 + 4.
    /// </summary>
    public void Update() => Object.Position = Object.Position with { Y = 1 - Depth * (1 - MathF.Cos((float)App.Time.Now * 2)) / 2 };

    protected override void OnCreated()
    {
        for (var i = 0; i < parts.Length; i++)
        {
            var part = RoverPartsManager.Instance.GetGameItemByID(parts[i]).RoverPartPhysicsEl.Instantiate(Object);
            // The parts sit at X -1.5, -0.45, 0.6 and 1.65.
            part.LocalPosition = i == 0 ? new(-1.5f, 0) : new(-1.5f + i * 1.05f, i == 1 ? 0.5f : -0.5f);
            // Keeps the parts hanging level from the crane instead of falling or tipping over.
            foreach (var body in part.GetAllBelow<Body>()) (body.GravityScale, body.FreezeRotation) = (0, true);
            // The position is read when the delay ends, so the splash meets the part where it has
            // moved to.
            if (i == 3) this.After(3, () => part.Get<RoverPartDirtFX>()!.AcidPart(part.Position + new Vector2(0.2f, 0.3f), 12));
        }
    }
}
