namespace Dunetrekka.Game;

/// <summary>
/// What the game asks of its online services. A failure is reported to the player first, and then there is no result; by that time
/// the game starts over or ends. An operation that is open when its session ends has no result either, at once.
/// </summary>
public static partial class Backend
{
    static readonly BackendDelegates _cb = new(MockConfirm, MockMessageBox, MockDesync, MockFatalError, MockUpdate);

    /// <summary>Gives a request up where the player would be asked.</summary>
    static readonly BackendDelegates quiet = new(MockConfirm, GiveUp, MockDesync, MockFatalError, GiveUp);

    static readonly TimeSpan quietPatience = TimeSpan.FromSeconds(10);

    static readonly PerRun<int> unanswered = new(0);

    /// <summary>Whether an operation is on its way. What the services answered before doesn't know of it yet.</summary>
    public static bool IsBusy => unanswered.Value > 0;

    /// <summary>Done when no operation is on its way.</summary>
    public static async Task WhenIdle()
    {
        while (IsBusy) await App.Work.NextFrame();
    }

    /// <param name="text">Writes the operation for a player's id.</param>
    /// <param name="isQuiet">For a query that the game can do without: a failure or a long wait is only logged, and the game goes on.</param>
    static async Task<T?> Ask<T>(Func<string, string> text, bool isQuiet = false) where T : class, new()
    {
        if (IPlayer.Current is { Session.IsDestroyed: true }) return null;
        // What can't be written is the caller's fault, and no news for the player.
        var operation = text(PlayerID);
        unanswered.Value++;
        try { return await Reported(() => isQuiet ? RequestQuietly<T>(operation) : GraphQL.Request(operation, _cb, new T())); }
        finally { unanswered.Value--; }
    }

    static async Task<T?> RequestQuietly<T>(string operation) where T : class, new()
    {
        try { return await GraphQL.Request(operation, quiet, new T()).WaitAsync(quietPatience, App.Time.Real); }
        catch (Exception failure) when (failure is not BackendDesyncException)
        {
            Logging.Logger.LogWarning($"No {typeof(T).Name}: {failure.Message}");
            return null;
        }
    }

    static Task GiveUp(string message) => throw new BackendNetworkErrorException(message);

    static string PlayerID => Text(IPlayer.Current?.UserID ?? throw new InvalidOperationException("Nobody is logged in."));

    static async Task<T?> Reported<T>(Func<Task<T?>> request) where T : class
    {
        try { return await LoadScope.Session.ResultOrNone(request()); }
        catch (BackendDesyncException failure) { await _cb.desync(failure.Message); }
        catch (Exception failure) { await _cb.error(failure.Message, failure.ToString()); }
        return null;
    }
}
