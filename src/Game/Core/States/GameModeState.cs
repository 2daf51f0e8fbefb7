namespace Dunetrekka.Game;

/// <summary>Where the game stands. <see cref="GameModeManager"/> knows which state may follow which.</summary>
public enum GameModeState
{
    NONE = 0,
    TO_MAIN_MENU_FROM_LOADER = 1,
    TO_MAIN_MENU_FROM_PLANET_SELECT = 2,
    TO_PLANETSELECT_FROM_MAIN_MENU = 3,
    TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH = 4,
    TO_MAIN_MENU_FROM_FAIL = 5,
    TO_MAIN_MENU_FROM_WAITING_RUN = 6,
    TO_MAIN_MENU_FROM_INNACTIVE = 7,
    TO_MAIN_MENU_FROM_MISSION_SELECT = 8,
    TO_MAIN_MENU_WITH_LANGUAGE_CHANGE = 9,
    TO_MAIN_MENU_WITH_PROGRESS_RESET = 10,
    TO_PLANETSELECT_FROM_LAST_MISSION = 11,
    IN_MAIN_MENU = 12,
    TO_GAME_SCENE = 13,
    TO_GAME_SCENE_ON_FIRST_MISSION = 14,
    TO_GAME_SCENE_FROM_CONSTRUCTOR = 15,
    TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP = 16,
    IN_GAME_SCENE = 17,
    WAITING_RUN = 18,
    RUN_GAME = 19,
    GAME_RUNING = 20,
    PAUSE = 21,
    REPAIRING = 22,
    REPAIRED = 23,
    FINISH = 24,
    FAIL = 25,
    FUEL_EMPTY = 26,
    CONTINUE_GAME = 27,
    CONTINUE_WITH_REFUEL = 28,
    RESTART_GAME = 29,
    RELOAD_GAME = 30,
    WAITING_CHECKPOINT = 31,
    CLOSE_CHECKPOINT = 32,

    /// <summary>Never entered: it becomes <see cref="FAIL"/> a frame later, unless the run has ended otherwise by then.</summary>
    FAIL_NEXT_FRAME = 33,
}
