using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Runs one race, from the waiting room to its end.</summary>
sealed class GameModeRaceNormal : GameMode
{
    protected override void ToGameSceneFromConstructor() => GameModeManager.Instance.SetGameState(IN_GAME_SCENE);

    protected override void InGameScene()
    {
        GameModeManager.Instance.SetGameState(WAITING_RUN);
        TimeManager.Instance.ResetRaceTimer();
    }

    protected override void RunGame()
    {
        TimeManager.Instance.StartRaceTimer(reset: true);
        GameModeManager.Instance.SetGameState(GAME_RUNING);
    }

    protected override void Pause()
    {
        GameManager.Instance.SetPause(true);
        UIManager.Instance.OpenWindow(UiWindows.Pause);
        TimeManager.Instance.StopRaceTimer();
    }

    protected override void ContinueGame()
    {
        GameManager.Instance.SetPause(false);
        GameModeManager.Instance.SetGameState(GAME_RUNING);
        TimeManager.Instance.StartRaceTimer();
        UIManager.Instance.CloseAllWindows();
    }

    protected override void Finish() => EndRun(secondsToRoll: 2);

    protected override void Fail(FailStateContext? context) => EndRun(secondsToRoll: 0);

    /// <summary>Back to the start, as long as there are no results to show.</summary>
    static void EndRun(float secondsToRoll)
    {
        TimeManager.Instance.StopRaceTimer();
        GameManager.Instance.StartRoutine(ReturnToMenu(secondsToRoll));
    }

    static IEnumerator<Wait> ReturnToMenu(float secondsToRoll)
    {
        yield return Wait.RealSeconds(secondsToRoll);
        var cover = new SceneFadeCommand(false, FaderTypeEnum.White);
        cover.Execute();
        yield return Wait.Until(() => cover.Complete);
        GameModeManager.Instance.SetGameState(TO_MAIN_MENU_FROM_FAIL);
        new SceneFadeCommand(true, FaderTypeEnum.White).Execute();
    }
}
