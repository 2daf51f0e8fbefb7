namespace Dunetrekka.Game;

public sealed partial class UIFxConfigStorage
{
    /// <summary>The values that a kind of flight starts from.</summary>
    public sealed record UIFxConfigPrefab(UIFxConfigPrefabType Type, UIFxSequenceConfig Config);
}
