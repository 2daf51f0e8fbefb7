namespace Dunetrekka.Game;

/// <summary>What the minimap tells apart, from back to front.</summary>
public enum MinimapShapeKind { Zone, Pool, Obstacle, Ceiling, Ground }
