using static Dunetrekka.Game.UserActivityGameState;

namespace Dunetrekka.Game;

/// <summary>Chooses what the player races for, now and after the next start; the campaign when nothing else is open.</summary>
public sealed class ChooseGameStateCommand(UserActivityGameState state) : BaseCommand
{
    protected override void ExecInternal()
    {
        var chosen = state == Farming && CoreData.BasicUserProgress!.FarmingMissions.Value.Count == 0 ? Campaign : state;
        GameModeManager.Instance.SetUserActivityState(chosen);
        App.Preferences.Set(PrefsPresets.UserActivityGameState, (int)chosen);
        NotifyComplete();
    }
}
