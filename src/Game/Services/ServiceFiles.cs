using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>Where the services on this computer keep their files, within the data folder.</summary>
public static class ServiceFiles
{
    public const string Events = "services/events.jsonl", OlderEvents = "services/events.older.jsonl";
    public const string Crashes = "services/crashes", Support = "services/support", Purchases = "services/purchases";

    /// <summary>Whether the player has agreed; nothing is recorded without it.</summary>
    public static bool HasConsent => App.Preferences.GetInt(PrefsPresets.GDPRAccepted) == 1;

    /// <summary>A file in that folder which is named after this moment; such names sort by age.</summary>
    public static string NameByTime(string folder, string ending) =>
        $"{folder}/{App.Time.UtcNow.ToString("yyyy-MM-dd_HH-mm-ss-fff", CultureInfo.InvariantCulture)}.{ending}";

    /// <summary>
    /// Deletes the record of play, crash reports and messages to the support. Open purchases stay: they are paid.
    /// A file that can't be deleted doesn't keep the others.
    /// </summary>
    public static void ForgetPlayer()
    {
        EventLog.Instance.Forget();
        SupportScreen.Draft = "";
        foreach (var file in new[] { Events, OlderEvents }.Concat(App.Files.List(Crashes)).Concat(App.Files.List(Support)))
        {
            try { App.Files.Delete(file); }
            catch (Exception error) when (DataFiles.IsTrouble(error)) { App.Log.Warning($"{file} stays: {error.Message}"); }
        }
    }
}
