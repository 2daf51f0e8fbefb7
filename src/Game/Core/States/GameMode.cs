using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Does the work behind the states while it is the active mode.</summary>
public class GameMode
{
    public virtual void Activate() => GameModeManager.Instance.OnGameStateChangeAction += GameStateChanged;

    public virtual void Deactivate() => GameModeManager.Instance.OnGameStateChangeAction -= GameStateChanged;

    /// <summary>The program ends while this mode is the active one.</summary>
    public virtual void Quit() { }

    /// <param name="whoCollect">What touched it.</param>
    /// <param name="classType">The kind of pickup.</param>
    public virtual void OnGetSomeLoot(SceneObject whoCollect, Type classType, int quantity) { }

    /// <returns>What the player got for it.</returns>
    public virtual CurrencyItem OnGetCurrencyLoot(CurrencyItem item) => item;

    public virtual void OnMileageChanged(float mileage) { }
    public virtual void OnAltitudeChanged(float altitude) { }
    public virtual void OnFinishFlag() { }
    public virtual bool TryInitLocation() => true;

    protected virtual void ToMainMenuWithLevelChangeFromFinish() { }
    protected virtual void ToMainMenuFromFail() { }
    protected virtual void ToMainMenuFromLoader() { }
    protected virtual void ToMainMenuFromPlanetSelect(ToMainMenuFromPlanetSelectStateContext? context) { }
    protected virtual void ToPlanetSelectFromMainMenu() { }
    protected virtual void ToMainMenuFromWaitingRun() { }
    protected virtual void ToMainMenuFromInnactive() { }
    protected virtual void ToMainMenuFromMissionSelect(ToMainMenuFromMissionSelectContext? context) { }
    protected virtual void ToMainMenuWithLanguageChange() { }
    protected virtual void ToMainMenuWithProgressReset() { }
    protected virtual void ToPlanetSelectFromLastMission() { }
    protected virtual void ToGameSceneOnFirstMission() { }
    protected virtual void InMainMenu() { }
    protected virtual void ToGameScene() { }
    protected virtual void ToGameSceneFromConstructor() { }
    protected virtual void ToGameSceneWithConstructorSkip() { }
    protected virtual void InGameScene() { }
    protected virtual void WaitingRun() { }
    protected virtual void RunGame() { }
    protected virtual void GameRunning() { }
    protected virtual void Pause() { }
    protected virtual void Repair() { }
    protected virtual void Repaired() { }
    protected virtual void Finish() { }
    protected virtual void Fail(FailStateContext? context) { }
    protected virtual void FuelEmpty() { }
    protected virtual void ContinueGame() { }
    protected virtual void ContinueWithRefuel() { }
    protected virtual void RestartGame() { }
    protected virtual void ReloadGame() { }

    void GameStateChanged(GameModeState state, BaseGameModeStateContext? context)
    {
        switch (state)
        {
            case TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH: ToMainMenuWithLevelChangeFromFinish(); break;
            case TO_MAIN_MENU_FROM_FAIL: ToMainMenuFromFail(); break;
            case TO_MAIN_MENU_FROM_LOADER: ToMainMenuFromLoader(); break;
            case TO_MAIN_MENU_FROM_PLANET_SELECT: ToMainMenuFromPlanetSelect(context as ToMainMenuFromPlanetSelectStateContext); break;
            case TO_PLANETSELECT_FROM_MAIN_MENU: ToPlanetSelectFromMainMenu(); break;
            case TO_MAIN_MENU_FROM_WAITING_RUN: ToMainMenuFromWaitingRun(); break;
            case TO_MAIN_MENU_FROM_INNACTIVE: ToMainMenuFromInnactive(); break;
            case TO_MAIN_MENU_FROM_MISSION_SELECT: ToMainMenuFromMissionSelect(context as ToMainMenuFromMissionSelectContext); break;
            case TO_MAIN_MENU_WITH_LANGUAGE_CHANGE: ToMainMenuWithLanguageChange(); break;
            case TO_MAIN_MENU_WITH_PROGRESS_RESET: ToMainMenuWithProgressReset(); break;
            case TO_PLANETSELECT_FROM_LAST_MISSION: ToPlanetSelectFromLastMission(); break;
            case TO_GAME_SCENE_ON_FIRST_MISSION: ToGameSceneOnFirstMission(); break;
            case IN_MAIN_MENU: InMainMenu(); break;
            case TO_GAME_SCENE: ToGameScene(); break;
            case TO_GAME_SCENE_FROM_CONSTRUCTOR: ToGameSceneFromConstructor(); break;
            case TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP: ToGameSceneWithConstructorSkip(); break;
            case IN_GAME_SCENE: InGameScene(); break;
            case WAITING_RUN: WaitingRun(); break;
            case RUN_GAME: RunGame(); break;
            case GAME_RUNING: GameRunning(); break;
            case PAUSE: Pause(); break;
            case REPAIRING: Repair(); break;
            case REPAIRED: Repaired(); break;
            case FINISH: Finish(); break;
            case FAIL: Fail(context as FailStateContext); break;
            case FUEL_EMPTY: FuelEmpty(); break;
            case CONTINUE_GAME: ContinueGame(); break;
            case CONTINUE_WITH_REFUEL: ContinueWithRefuel(); break;
            case RESTART_GAME: RestartGame(); break;
            case RELOAD_GAME: ReloadGame(); break;
        }
    }
}
