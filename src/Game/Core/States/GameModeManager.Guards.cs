using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

partial class GameModeManager
{
    /// <summary>Whether <see cref="SetGameState"/> would accept a state now.</summary>
    public bool CanSet(GameModeState newState) => newState switch
    {
        TO_MAIN_MENU_FROM_LOADER => State is NONE or IN_GAME_SCENE or PAUSE or FINISH or FAIL or FUEL_EMPTY,
        TO_MAIN_MENU_FROM_PLANET_SELECT => State is TO_PLANETSELECT_FROM_MAIN_MENU or TO_PLANETSELECT_FROM_LAST_MISSION,
        TO_PLANETSELECT_FROM_MAIN_MENU => State is IN_MAIN_MENU,
        TO_PLANETSELECT_FROM_LAST_MISSION => State is TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH,
        TO_MAIN_MENU_FROM_INNACTIVE => State is IN_MAIN_MENU or WAITING_RUN or GAME_RUNING,
        TO_MAIN_MENU_FROM_MISSION_SELECT or TO_MAIN_MENU_WITH_LANGUAGE_CHANGE => State is IN_MAIN_MENU,
        TO_GAME_SCENE_ON_FIRST_MISSION =>
            State is IN_MAIN_MENU && IPlayer.Current is { HasFirstMissionOnly: true },
        TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP => State is GAME_RUNING or PAUSE or FAIL or FUEL_EMPTY,
        WAITING_RUN => State is TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP or IN_GAME_SCENE or CONTINUE_GAME or CONTINUE_WITH_REFUEL,
        RUN_GAME => State is WAITING_RUN,
        GAME_RUNING => State is RUN_GAME or REPAIRED or CONTINUE_GAME,
        PAUSE => State is WAITING_RUN or GAME_RUNING or REPAIRING,
        REPAIRING or FINISH => State is GAME_RUNING,
        REPAIRED => State is REPAIRING,
        FAIL or FAIL_NEXT_FRAME =>
            State is TO_GAME_SCENE_FROM_CONSTRUCTOR or WAITING_RUN or RUN_GAME or GAME_RUNING or PAUSE or CLOSE_CHECKPOINT,
        FUEL_EMPTY => State is WAITING_RUN or RUN_GAME or GAME_RUNING or CLOSE_CHECKPOINT,
        CONTINUE_GAME => State is PAUSE,
        RESTART_GAME => State is PAUSE or FAIL or FUEL_EMPTY,
        _ => true,
    };
}
