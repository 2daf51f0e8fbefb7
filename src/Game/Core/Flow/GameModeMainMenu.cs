using static Dunetrekka.Game.FaderTypeEnum;

namespace Dunetrekka.Game;

/// <summary>Leads into the menu, where the rover stands at the start of its track.</summary>
sealed class GameModeMainMenu : GameMode
{
    public override void Activate()
    {
        base.Activate();
        App.Input.MultiTouch = false;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        App.Input.MultiTouch = true;
    }

    /// <summary>The white cover comes over the loading screen and goes last.</summary>
    protected override void ToMainMenuFromLoader() => new QueueCommand(
        GameManager.Instance.LoadMenu(isFirstLoad: true),
        new SceneFadeCommand(false, White), new SceneFadeCommand(true, Default), new SceneFadeCommand(true, White)).Execute();

    protected override void ToMainMenuWithLanguageChange() => LoadAnew();

    protected override void ToMainMenuWithProgressReset() => LoadAnew();

    protected override void ToMainMenuFromMissionSelect(ToMainMenuFromMissionSelectContext? context) => new QueueCommand(
        new SceneFadeCommand(false, White), new CloseAllWindowsCommand(), new SetScreenCommand(UiScreens.None),
        new ChooseGameStateCommand(context!.ActivityState), GameManager.Instance.LoadMenu(isFirstLoad: false),
        new SceneFadeCommand(true, White)).Execute();

    protected override void ToMainMenuFromFail() => EnterMenu();

    protected override void ToMainMenuFromWaitingRun() => EnterMenu();

    protected override void InMainMenu()
    {
        LoadDefaultMainMenu();
        UIManager.Instance.SetScreen(UiScreens.Constructor);
    }

    static void LoadAnew() => new QueueCommand(
        new SceneFadeCommand(false, Default), new CloseAllWindowsCommand(), new SetScreenCommand(UiScreens.None),
        GameManager.Instance.LoadMenu(isFirstLoad: true), new SceneFadeCommand(true, Default)).Execute();

    static void EnterMenu()
    {
        UIManager.Instance.CloseAllWindows();
        GameModeManager.Instance.SetGameState(GameModeState.IN_MAIN_MENU);
    }

    static void LoadDefaultMainMenu()
    {
        App.Preferences.Save();
        UIManager.Instance.CloseAllWindows();
    }
}
