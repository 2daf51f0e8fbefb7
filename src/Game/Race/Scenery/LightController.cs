namespace Dunetrekka.Game;

/// <summary>Tells whether the track lies in the dark.</summary>
public static class LightController
{
    public static bool IsDay => TrackController.Instance.Biome is not (BiomeType.Cave or BiomeType.Halloween);
}
