namespace Dunetrekka.Game.Tests;

/// <summary>The whole game with the services within it.</summary>
static class RunningGame
{
    /// <summary>Starts it for somebody who has agreed to the use of data before.</summary>
    /// <param name="prepare">Comes before everything else, at each start.</param>
    public static TestRun Start(Action? prepare = null) => new(() =>
    {
        App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
        prepare?.Invoke();
        GameScenes.Open();
    });

    public static TestRun EnterMenu(this TestRun run)
    {
        Assert.True(run.Host.StepUntil(() => GameModeManager.Instance.State == GameModeState.IN_MAIN_MENU));
        return run;
    }
}
