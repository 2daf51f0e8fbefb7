namespace Dunetrekka.Game;

public enum Rarity { Common, Rare, Epic }
