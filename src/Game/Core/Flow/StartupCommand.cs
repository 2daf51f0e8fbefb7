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

    /// <summary>Await it where the start must not go on.</summary>
    protected static Task Never => new TaskCompletionSource().Task;

    protected abstract Task Load();

    /// <summary>Sends the player to the store when there is a newer version of the game; nothing goes on then.</summary>
    protected static async Task StopIfOutdated(int newestVersion)
    {
        if (newestVersion <= CoreData.INT_APP_VERSION) return;
        UIManager.Instance.OpenWindow(UiWindows.PopUpUpdateGameFromStore);
        App.Log.Warning("Please update game from store");
        await Never;
    }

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
