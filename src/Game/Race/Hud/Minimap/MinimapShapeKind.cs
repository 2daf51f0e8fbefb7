namespace Dunetrekka.Game;

/// <summary>What the minimap tells apart, from back to front.</summary>
public enum MinimapShapeKind { Pool, Obstacle, Ceiling, Ground }
