using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Runs one race, from the waiting room to its end.</summary>
sealed class GameModeRaceNormal : GameMode
{
    public override void OnGetSomeLoot(SceneObject whoCollect, LootObst loot)
    {
        if (loot is EnergyLootObst) RoverBlackBox.Instance?.Refuel(whoCollect);
    }

    /// <summary>At Christmas there are only bells.</summary>
    public override CurrencyItem OnGetCurrencyLoot(CurrencyItem item)
    {
        var planet = CoreData.BasicUserProgress?.CurrentMission.Location;
        if (planet?.Biome == BiomeType.Xmas) item = item with { CurrencyType = CurrencyTypes.XMAS_BELL };
        CurrencyManager.AddCurrency(item, updateBar: false);
        return item;
    }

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
        UIManager.Instance.TopPanel.SetVisible(false);
        TimeManager.Instance.StopRaceTimer();
    }

    protected override void ContinueGame()
    {
        GameManager.Instance.SetPause(false);
        GameModeManager.Instance.SetGameState(GAME_RUNING);
        TimeManager.Instance.StartRaceTimer();
        UIManager.Instance.TopPanel.SetVisible(true);
        UIManager.Instance.CloseAllWindows();
    }

    protected override void Finish()
    {
        TimeManager.Instance.StopRaceTimer();
        GameManager.Instance.StartRoutine(RollOut());
    }

    protected override void Fail(FailStateContext? context)
    {
        TimeManager.Instance.StopRaceTimer();
        ReturnToStart();
    }

    static IEnumerator<Wait> RollOut()
    {
        yield return Wait.RealSeconds(2);
        ReturnToStart();
    }

    /// <summary>Leads back to the menu as long as there are no results to show.</summary>
    static void ReturnToStart()
    {
        var cover = new SceneFadeCommand(false, FaderTypeEnum.White);
        cover.AddCompleteHandler(_ =>
        {
            if (GameModeManager.Instance.State is FINISH or FAIL) GameModeManager.Instance.SetGameState(TO_MAIN_MENU_FROM_FAIL);
            new SceneFadeCommand(true, FaderTypeEnum.White).Execute();
        });
        cover.Execute();
    }
}
