namespace Dunetrekka.Game;

public static class RaceViews
{
    extension(UIManager ui)
    {
        public RaceScreen RaceScreenController => (RaceScreen)ui.GetScreen(UiScreens.Race)!;

        public RaceStatsWindow FinishWindowController => (RaceStatsWindow)ui.GetWindowByType(UiWindows.RaceStats)!;
    }
}
