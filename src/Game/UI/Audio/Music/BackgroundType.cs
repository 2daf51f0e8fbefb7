namespace Dunetrekka.Game;

/// <summary>What music there is.</summary>
public enum BackgroundType
{
    None = 0,
    Menu = 1,

    /// <summary>The garage has the music of the <see cref="Menu"/>.</summary>
    Constructor = 2,
    Race = 3,
    XmasRoulette = 4,
}
