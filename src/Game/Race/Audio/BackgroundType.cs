namespace Dunetrekka.Game;

/// <summary>What music there is.</summary>
public enum BackgroundType
{
    None = 0,
    Menu = 1,
    Race = 3,
}
