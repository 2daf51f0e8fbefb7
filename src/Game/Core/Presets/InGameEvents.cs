namespace Dunetrekka.Game;

/// <summary>The seasons that have missions of their own.</summary>
public enum InGameEvents
{
    None = 0,
    halloween_2020 = 1,
    xmas_2020 = 2,
}
