using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Lets the playground stand in for garage and race: the first press starts a run, the flag ends it.</summary>
sealed class PlaygroundRace(Playground playground) : Component, IUpdate
{
    bool wasPressed;
    int coinsBefore;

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
        var (isPressed, wantsBack) = (rover.Wanted != 0 || rover.WantsRocket, App.Input.WentDown(Key.Escape));
        if (game.State == IN_MAIN_MENU && !UIManager.Instance.HasOpenWindow)
        {
            if (wantsBack) UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame);
            else if (isPressed && !wasPressed) StartRun();
        }
        else if (game.State == GAME_RUNING)
        {
            if (wantsBack) game.SetGameState(PAUSE);
            else if (rover.Cockpit.Position.X > Playground.Finish) game.SetGameState(FINISH);
        }
        wasPressed = isPressed;
    }

    protected override void OnEnabled()
    {
        GameModeManager.Instance.OnGameStateChangeAction += FollowState;
        UIManager.Instance.TopPanel.Object.Active = true;
        UIManager.Instance.TopPanel.SetState(new());
    }

    protected override void OnDisabled() => GameModeManager.Instance.OnGameStateChangeAction -= FollowState;

    void FollowState(GameModeState state, BaseGameModeStateContext? context)
    {
        if (state == TO_GAME_SCENE_FROM_CONSTRUCTOR) coinsBefore = CurrencyManager.BalanceOf(CurrencyTypes.COINS);
        if (state is FINISH or FAIL)
        {
            playground.Dashboard.Enabled = false;
            BookCoins();
        }
        if (state != TO_MAIN_MENU_FROM_FAIL) return;
        playground.PutRoverAtStart();
        playground.Dashboard.Enabled = true;
    }

    /// <summary>The services count them as those of a run that didn't get anywhere.</summary>
    void BookCoins()
    {
        var coins = CurrencyManager.BalanceOf(CurrencyTypes.COINS) - coinsBefore;
        if (CoreData.BasicUserProgress is not { } progress) return;
        progress.ExitFromCompanyMission(
            progress.ActiveCompanyMissionID.Value, [], new(coins, CurrencyTypes.COINS), default, nameof(RaceEndReason.PilotGaveUp));
    }

    static void StartRun()
    {
        GameModeManager.Instance.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        GameModeManager.Instance.SetGameState(RUN_GAME);
    }
}
