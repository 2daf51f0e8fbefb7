namespace Dunetrekka.Game;

/// <summary>What the attribution service says of how the player came by the game.</summary>
public enum ConversionKind { Organic, Campaign, Broken, Empty }
