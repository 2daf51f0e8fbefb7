namespace Dunetrekka.Game;

public static class LayerHelper
{
    /// <summary>Of objects whose colliders face down, such as those of a ceiling.</summary>
    public const string UndersideTag = "Underside";

    /// <summary>Parts of a rover, its wheels and tracks, or its pilot; fenders don't count.</summary>
    public static bool IsRoverAndHero(this SceneObject thing) => thing.Layer is
        LayerPresets.RoverPhysicParts or LayerPresets.RoverPhysicWheels or LayerPresets.RoverPhysicWheelElements
        or LayerPresets.RoverPhysicTracks or LayerPresets.Hero;

    public static bool IsTerrain(this SceneObject thing) =>
        thing.Layer is LayerPresets.TerrainGrass or LayerPresets.TerrainDirt or LayerPresets.TerrainDust;

    public static bool IsTerrainOrFluid(this SceneObject thing) => thing.IsTerrain() || thing.IsFluid();

    public static bool IsFluid(this SceneObject thing) => thing.Layer == LayerPresets.Water;

    public static bool IsPhysicPart(this SceneObject thing) => thing.Layer == LayerPresets.RoverPhysicParts;

    public static bool IsDisabledOrBrokenPart(this SceneObject thing) =>
        thing.Layer is LayerPresets.BrokenRoverPhysicParts or LayerPresets.DisabledRoverPhysicParts;

    public static bool IsUnderside(this SceneObject thing) => thing.Tag == UndersideTag;

    public static bool IsTrackDecor(this SceneObject thing) => thing.Layer == LayerPresets.TrackDecor;

    public static bool IsDeathTrigger(this SceneObject thing) => thing.Layer == LayerPresets.DeathTrigger;

    public static void ChangeLayerRecursive(this SceneObject thing, int layer) => thing.SetLayerBelow(layer);
}
