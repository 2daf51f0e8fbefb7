namespace Dunetrekka.Game;

public enum GameModeId
{
    None = 0,
    MAIN_MENU = 1,
    RACE_NORMAL = 100,
}
