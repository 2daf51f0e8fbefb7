using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Puts scenery that moves or shines on the ground. It wakes up before the rover, like everything else there.</summary>
static class LivingScenery
{
    const float RopeLength = 7, StoneHeight = 5.8f;

    public static float WidthOf(SceneryKind kind) => kind switch
    {
        SceneryKind.Waterfall => WaterfallController.HalfWidth * 2,
        SceneryKind.HoveringStone => LevitationStoneTweenController.HalfWidth * 2,
        SceneryKind.Bush => BushesBoneController.HalfWidth * 2,
        _ => RopeLength,
    };

    /// <param name="x">Of its middle.</param>
    public static void AddScenery(this Ground ground, SceneryKind kind, float x)
    {
        var half = WidthOf(kind) / 2;
        var palette = ground.Planet.SceneryPalette;
        var (thing, place) = kind switch
        {
            SceneryKind.Waterfall => (new WaterfallController(palette), new(x, ground.Surface.LowestBetween(x - half, x + half))),
            SceneryKind.HoveringStone => (new LevitationStoneTweenController(palette), Foot(x) + new Vector2(0, StoneHeight)),
            SceneryKind.Bush => (new BushesBoneController(palette), Foot(x)),
            _ => ((Component)new XmasLampCompositionRope(Foot(x + half) - Foot(x - half)), Foot(x - half)),
        };
        ground.Put(thing, place, x - half, x + half);

        Vector2 Foot(float at) => new(at, ground.Surface.HeightAt(at));
    }
}

public enum SceneryKind
{
    Waterfall,
    HoveringStone,
    Bush,
    LampRope,
}
