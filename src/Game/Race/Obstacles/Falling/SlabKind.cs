namespace Dunetrekka.Game;

/// <summary>What a bridge is made of.</summary>
public enum SlabKind { Wood, Stone, Floe, Biscuit }
