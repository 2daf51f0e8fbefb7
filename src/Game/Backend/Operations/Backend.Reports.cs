using System.Text.RegularExpressions;
using static Dunetrekka.Game.NoInternetWindowConfig.NoInternetWindowButtons;

namespace Dunetrekka.Game;

/// <summary>How the player hears of trouble with the online services.</summary>
public static partial class Backend
{
    static readonly PerRun<ReportQueue> reports = new(() => new());

    public static async Task<bool> MockConfirm(string message)
    {
        await Task.Delay(TimeSpan.FromSeconds(1), App.Time.Real);
        return true;
    }

    /// <summary>
    /// Shows a message with a button to try again, but doesn't disturb a race. One that begins may have to wait for the services, and tells so.
    /// When it is the disk's fault, the player reads that instead.
    /// </summary>
    public static async Task MockMessageBox(string message)
    {
        if (GameModeManager.Instance?.State is GameModeState.WAITING_RUN or GameModeState.GAME_RUNING) return;
        Logging.Logger.LogWarning(message);
        await reports.Value.Show(LocalServices.IsDiskInTheWay
            ? new() { Title = InGameText.ERROR, Message = CantSave(App.Setup.DataFolder), Buttons = Retry }
            : new() { Title = InGameText.MESSAGE, Message = message, Buttons = Retry });
    }

    /// <summary>What the player reads who has no room left, or a folder that nobody may write in.</summary>
    public static string CantSave(string folder) =>
        $"{TextPresets.GetLocalization(InGameText.CANT_SAVE)}\n{LinesOfPath().Replace(folder, "$&\n").TrimEnd()}";

    /// <summary>Tells of something that could not be saved and won't be tried again by itself.</summary>
    public static Task InformOfDisk() => reports.Value.Show(new() { Title = InGameText.ERROR, Message = CantSave(App.Setup.DataFolder) });

    /// <summary>Shows a message; done when the player has read it.</summary>
    public static Task Inform(string message) => reports.Value.Show(new() { Title = InGameText.MESSAGE, Message = message });

    public static Task MockDesync(string message)
    {
        Logging.Logger.LogError("Desync!!!");
        var text = "Desynchronization has occurred" + (message == "" ? "" : ": " + message);
        return reports.Value.Show(new() { Title = InGameText.ERROR, Message = text }, () => GameManager.Instance.ReloadGame());
    }

    public static Task MockFatalError(string message, string extend_info)
    {
        Logging.Logger.LogError("Fatal Error!!! " + message);
        return reports.Value.Show(
            new() { Title = InGameText.ERROR, Message = "Fatal Error!\n" + message, Buttons = OKAndSupport },
            () => App.Quit());
    }

    public static Task MockUpdate(string message)
    {
        Logging.Logger.LogWarning(message);
        return reports.Value.Show(new() { Title = InGameText.MESSAGE, Message = "Update available", OKRetryButtonOverride = "Update" });
    }

    /// <summary>A path has no blanks at which it could be broken into lines.</summary>
    [GeneratedRegex(@".{1,32}$|.{1,31}[/\\]")]
    private static partial Regex LinesOfPath();
}
