using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>
/// Moves the game from state to state. A handler may set the next state from within a change; that change is then told
/// to everybody before this one goes on.
/// </summary>
public sealed partial class GameModeManager : MBSingletonDD<GameModeManager>, IUpdate
{
    readonly Dictionary<GameModeId, GameMode> modes = new() { [GameModeId.None] = new() };

    BaseGameModeStateContext? parkedFailure;
    bool isRepeatLogged;

    /// <summary>Raised after every change. The active mode hears of it after those who subscribed earlier.</summary>
    public event Action<GameModeState, BaseGameModeStateContext?>? OnGameStateChangeAction;

    public override int Order => UpdateOrder.GameModeManager;

    public GameModeState State { get; private set; }

    public GameModeId ActiveMode { get; private set; }

    public GameMode ActiveGameMode => modes[ActiveMode];

    public UserActivityGameState CurrentUserActivityState { get; private set; }

    /// <summary>Says who does the work of a mode, before its first state.</summary>
    public void SetMode(GameModeId id, GameMode mode) => modes[id] = mode;

    public void SetUserActivityState(UserActivityGameState newState) => CurrentUserActivityState = newState;

    /// <summary>Does nothing when the present state doesn't lead there: ask <see cref="CanSet"/> if you must know.</summary>
    public void SetGameState(GameModeState newState, BaseGameModeStateContext? context = null)
    {
        var isRepeated = newState == State;
        if (!isRepeated || !isRepeatLogged)
            App.Log.Info($"-= try set <{newState}> from <{State}> with context: ({context?.DebugString()})=-");
        isRepeatLogged = isRepeated;
        if (isRepeated || !CanSet(newState)) return;

        if (newState == FAIL_NEXT_FRAME) parkedFailure = context;
        else Enter(newState, context);
    }

    /// <summary>Acts now or when the player is in the menu next, unless the game is loaded anew before.</summary>
    public void WhenInMenu(Action action)
    {
        var session = LoadScope.Session;
        if (State == IN_MAIN_MENU) action();
        else OnGameStateChangeAction += Act;

        void Act(GameModeState state, BaseGameModeStateContext? context)
        {
            if (state != IN_MAIN_MENU) return;
            OnGameStateChangeAction -= Act;
            if (!session.IsDestroyed) action();
        }
    }

    public void Update()
    {
        if (parkedFailure is not { } context) return;
        parkedFailure = null;
        SetGameState(FAIL, context);
    }

    protected override void OnApplicationQuit() => ActiveGameMode.Quit();

    void Enter(GameModeState newState, BaseGameModeStateContext? context)
    {
        State = newState;
        App.Log.Info($"-= new gamestate <{newState}> =-");
        if (ModeOf(newState) is { } mode)
        {
            App.Time.Scale = 1;
            ActivateGameMode(mode);
        }
        OnGameStateChangeAction?.Invoke(newState, context);
    }

    void ActivateGameMode(GameModeId gameMode)
    {
        ActiveGameMode.Deactivate();
        ActiveMode = gameMode;
        ActiveGameMode.Activate();
    }

    /// <summary>The mode that a state begins anew; none when the active one goes on.</summary>
    static GameModeId? ModeOf(GameModeState state) => state switch
    {
        NONE => GameModeId.None,
        TO_MAIN_MENU_FROM_LOADER or TO_MAIN_MENU_FROM_PLANET_SELECT or TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH
            or TO_MAIN_MENU_FROM_FAIL or TO_MAIN_MENU_FROM_WAITING_RUN or TO_MAIN_MENU_FROM_INNACTIVE
            or TO_MAIN_MENU_FROM_MISSION_SELECT or TO_MAIN_MENU_WITH_LANGUAGE_CHANGE or TO_MAIN_MENU_WITH_PROGRESS_RESET
            or TO_PLANETSELECT_FROM_LAST_MISSION or TO_GAME_SCENE_ON_FIRST_MISSION => GameModeId.MAIN_MENU,
        TO_GAME_SCENE or TO_GAME_SCENE_FROM_CONSTRUCTOR or TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP => GameModeId.RACE_NORMAL,
        _ => null,
    };
}
