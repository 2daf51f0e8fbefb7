namespace Dunetrekka.Game;

/// <summary>What the layers of objects mean.</summary>
public static class LayerPresets
{
    public const int
        Default = 0,
        TransparentFX = 1,
        IgnoreRaycast = 2,
        Water = 4,
        UI = 5,
        Minimap = 9,
        TerrainDust = 11,
        RoverPhysicWheelElements = 14,
        RoverPhysicTracks = 16,
        RoverPhysicFender = 18,
        DeathTrigger = 19,
        ConnectionPoint = 20,
        RoverModelElement = 21,
        RoverPhysicParts = 22,
        RoverPhysicWheels = 23,
        TouchScroll = 24,
        TrackDecor = 25,
        BrokenRoverPhysicParts = 26,
        RoverShadowElement = 27,
        DisabledRoverPhysicParts = 28,
        Hero = 29,
        TerrainDirt = 30,
        TerrainGrass = 31;
}
