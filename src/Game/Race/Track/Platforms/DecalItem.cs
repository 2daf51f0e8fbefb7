namespace Dunetrekka.Game;

/// <summary>A decoration of a platform that only one planet shows.</summary>
public sealed record DecalItem(BiomeType Biome, SceneObject Object);
