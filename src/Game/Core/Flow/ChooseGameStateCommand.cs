namespace Dunetrekka.Game;

/// <summary>Chooses what the player races for, now and after the next start.</summary>
public sealed class ChooseGameStateCommand(UserActivityGameState state) : BaseCommand
{
    protected override void ExecInternal()
    {
        GameModeManager.Instance.SetUserActivityState(state);
        App.Preferences.Set(PrefsPresets.UserActivityGameState, (int)state);
        NotifyComplete();
    }
}
