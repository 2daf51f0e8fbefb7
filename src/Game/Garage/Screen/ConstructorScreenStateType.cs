namespace Dunetrekka.Game;

public enum ConstructorScreenStateType
{
    /// <summary>The menu, with the way to the start.</summary>
    Main = 0,

    /// <summary>The part lists.</summary>
    Parts = 1,
}
