namespace Dunetrekka.Game;

/// <summary>
/// A step of the start that may break. Nothing goes on without it, so it is tried again as soon as the player has read of the trouble.
/// </summary>
public abstract class StartupCommand : BaseCommand
{
    protected sealed override async void ExecInternal()
    {
        Session = LoadScope.Session;
        while (!await TryOnce()) await Session.Within(Backend.MockMessageBox(TextPresets.GetLocalization(InGameText.LOADING_STUCK)));
        NotifyComplete();
    }

    /// <summary>Never ends: await it where the start must not go on.</summary>
    protected static Task Never => new TaskCompletionSource().Task;

    /// <summary>Await everything within it, so that the step stops when the game is loaded anew.</summary>
    protected LoadScope Session { get; private set; } = null!;

    protected abstract Task Load();

    protected static Task StopIfOutdated(int newestVersion) => newestVersion > CoreData.INT_APP_VERSION ? StopForUpdate() : Task.CompletedTask;

    /// <summary>Sends the player to the store; nothing goes on then.</summary>
    protected static async Task StopForUpdate()
    {
        UIManager.Instance.OpenWindow(UiWindows.PopUpUpdateGameFromStore);
        App.Log.Warning("Please update game from store");
        await Never;
    }

    async Task<bool> TryOnce()
    {
        try
        {
            await Session.Within(Load());
            return true;
        }
        catch (Exception error)
        {
            App.Log.Error($"{GetType().Name}: {error}");
            return false;
        }
    }
}
