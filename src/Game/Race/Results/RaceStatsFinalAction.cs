using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>What a button of the results does: sets a state, and then whatever else.</summary>
public sealed class RaceStatsFinalAction(string label, string icon, GameModeState state, Action? customAction = null)
{
    public string Label => label;

    public string Icon => icon;

    /// <summary>Shows the missions over the garage.</summary>
    public static RaceStatsFinalAction SelectMission() => new(
        TextPresets.GetLocalization(InGameText.SELECT_MISSION), "flag", TO_MAIN_MENU_FROM_FAIL,
        () => UIManager.Instance.OpenWindow(UiWindows.Missions));

    /// <summary>Races again at once, with the same rover.</summary>
    public static RaceStatsFinalAction FastRestart() =>
        new(TextPresets.GetLocalization(InGameText.FAST_RESTART), "restart", TO_GAME_SCENE_WITH_CONSTRUCTOR_SKIP);

    public static RaceStatsFinalAction Continue() => new(TextPresets.GetLocalization(InGameText.OK), "home", TO_MAIN_MENU_FROM_FAIL);

    public static RaceStatsFinalAction NextMission()
    {
        var next = CoreData.BasicUserProgress!.GetNextMission();
        return new(TextPresets.GetLocalization(InGameText.MISSION_N, GameLocationsManager.Instance.GetPositionInLocation(next)), "play",
            TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH);
    }

    /// <summary>Back to the garage, where the rover can be changed.</summary>
    public static RaceStatsFinalAction Restart() => new(TextPresets.GetLocalization(InGameText.RESTART), "home", TO_MAIN_MENU_FROM_FAIL);

    public void Invoke()
    {
        GameModeManager.Instance.SetGameState(state);
        customAction?.Invoke();
    }
}
