namespace Dunetrekka.Game;

/// <summary>The values that a kind of flight starts from.</summary>
public sealed record UIFxConfigPrefab(UIFxConfigPrefabType Type, UIFxSequenceConfig Config);
