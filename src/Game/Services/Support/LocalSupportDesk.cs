using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Nobody sits at it: a message becomes a file that the player can pass on.</summary>
public sealed class LocalSupportDesk : ISupportDesk
{
    public static LocalSupportDesk Obtain() =>
        ServiceFaults.Current.SupportIsMissing ? throw new InvalidOperationException("Test failure") : new();

    /// <summary>Does nothing, as this desk needs no account.</summary>
    public void Install(string appId, string domain) { }

    public void ShowConversation(IReadOnlyDictionary<string, object> customData) => Show(customData, startsWithMessage: true);

    public void ShowFAQ(IReadOnlyDictionary<string, object> customData) => Show(customData, startsWithMessage: false);

    static void Show(IReadOnlyDictionary<string, object> customData, bool startsWithMessage) => new SupportScreen(
        JsonConvert.SerializeObject(customData, Formatting.Indented), message => Save(message, customData), startsWithMessage).Show();

    /// <returns>Where the file lies; none when it can't be written.</returns>
    static string? Save(string message, IReadOnlyDictionary<string, object> customData)
    {
        var file = ServiceFiles.NameByTime(ServiceFiles.Support, "json");
        try
        {
            if (ServiceFaults.Current.SupportCantSave) throw new IOException("Test failure");
            App.Files.Write(file, JsonConvert.SerializeObject(new { time = App.Time.UtcNow, message, customData }, Formatting.Indented));
            return App.Files.PathOf(file);
        }
        catch (Exception error) when (DataFiles.IsTrouble(error))
        {
            App.Log.Warning($"The message to the support can't be saved: {error.Message}");
            return null;
        }
    }
}
