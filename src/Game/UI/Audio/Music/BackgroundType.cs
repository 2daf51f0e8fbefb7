namespace Dunetrekka.Game;

/// <summary>What music there is.</summary>
public enum BackgroundType
{
    None = 0,
    Menu = 1,

    /// <summary>The same as <see cref="Menu"/>.</summary>
    Constructor = 2,
    Race = 3,
    XmasRoulette = 4,
}
