namespace Dunetrekka.Game;

/// <summary>Languages whose letters are too dense for shining captions.</summary>
public enum AsianLanguages
{
    ChineseSimplified = 0,
    ChineseTraditional = 1,
    Korean = 2,
    Japanese = 3,
}
