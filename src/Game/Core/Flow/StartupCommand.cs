namespace Dunetrekka.Game;

/// <summary>
/// A step of the start that may break. Nothing goes on without it, so it is tried again as soon as the player has read of the trouble.
/// </summary>
public abstract class StartupCommand : BaseCommand
{
    protected sealed override async void ExecInternal()
    {
        while (!await TryOnce()) await Backend.MockMessageBox("Something got stuck while the game was loading.");
        NotifyComplete();
    }

    protected abstract Task Load();

    async Task<bool> TryOnce()
    {
        try
        {
            await Load();
            return true;
        }
        catch (Exception error)
        {
            App.Log.Error($"{GetType().Name}: {error}");
            return false;
        }
    }
}
