namespace Dunetrekka.Game;

public readonly partial record struct UIFxSequenceConfig
{
    /// <summary>What the icons of the race results do when they appear.</summary>
    [Flags]
    public enum FxSpawnPattern { None = 0, Scale = 2, Alpha = 4, Radius = 8 }
}
