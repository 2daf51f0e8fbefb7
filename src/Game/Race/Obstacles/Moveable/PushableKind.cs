namespace Dunetrekka.Game;

/// <summary>What may lie in the way.</summary>
public enum PushableKind { Log, Boulder, Gift, Cart, Puffball, IceBlock }
