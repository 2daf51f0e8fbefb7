using static Dunetrekka.Game.LayerPresets;

namespace Dunetrekka.Game;

/// <summary>Who passes through whom in a race.</summary>
static class TouchingLayers
{
    const int LayerCount = 32;

    /// <summary>The layers that tracks are made of, as a mask.</summary>
    public static readonly uint Ground = LayerMask.Of(TerrainDust, TerrainDirt, TerrainGrass), GroundAndWater = Ground | LayerMask.Of(Water);

    static readonly int[] rover =
        [RoverPhysicParts, RoverPhysicWheels, RoverPhysicWheelElements, RoverPhysicTracks, RoverPhysicFender];

    public static void Set()
    {
        foreach (var layer in rover)
        {
            foreach (var other in rover) App.Physics.SetLayersTouch(layer, other, false);
            App.Physics.SetLayersTouch(layer, Hero, false);
        }
        App.Physics.SetLayersTouch(Hero, Hero, false);
        // Damage numbers bounce off the ground, and off slabs and walls.
        for (var layer = 0; layer < LayerCount; layer++)
            if (!Ground.Includes(layer) && layer != Default) App.Physics.SetLayersTouch(TransparentFX, layer, false);
        // A fender that scrapes on a wheel throws sparks.
        App.Physics.SetLayersTouch(RoverPhysicFender, RoverPhysicWheels, true);
        App.Physics.SetLayersTouch(TrackDecor, Hero, false);
        App.Physics.SetLayersTouch(BrokenRoverPhysicParts, BrokenRoverPhysicParts, false);
    }
}
