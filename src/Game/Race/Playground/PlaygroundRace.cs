using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Lets the playground stand in for garage and race: the first press starts a run, the flag ends it.</summary>
sealed class PlaygroundRace(Playground playground) : Component, IUpdate
{
    bool wasPressed;

    /// <summary>Before an open window hears of the back key and closes.</summary>
    public override int Order => UpdateOrder.UIManager - 1;

    public static void Build(Camera camera)
    {
        var playground = Playground.Build(camera);
        playground.Object.Add(new PlaygroundRace(playground));
    }

    public void Update()
    {
        var (game, rover) = (GameModeManager.Instance, playground.Rover);
        var isPressed = rover.Wanted != 0 || rover.WantsRocket;
        if (game.State == IN_MAIN_MENU && isPressed && !wasPressed)
        {
            game.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
            game.SetGameState(RUN_GAME);
        }
        wasPressed = isPressed;
        if (game.State != GAME_RUNING) return;
        if (rover.Cockpit.Position.X > Playground.Finish) game.SetGameState(FINISH);
        else if (App.Input.WentDown(Key.Escape)) game.SetGameState(PAUSE);
    }

    protected override void OnEnabled() => GameModeManager.Instance.OnGameStateChangeAction += FollowState;

    protected override void OnDisabled() => GameModeManager.Instance.OnGameStateChangeAction -= FollowState;

    void FollowState(GameModeState state, BaseGameModeStateContext? context)
    {
        if (state is FINISH or FAIL) playground.Dashboard.Enabled = false;
        if (state != TO_MAIN_MENU_FROM_FAIL) return;
        playground.PutRoverAtStart();
        playground.Dashboard.Enabled = true;
    }
}
