using static Dunetrekka.Game.ICrashReporter;

namespace Dunetrekka.Game;

/// <summary>Leaves a file for each exception that ends the program.</summary>
sealed class LocalCrashReporter : ICrashReporter
{
    const int ReportsKept = 10;

    readonly OrderedDictionary<string, string> keys = new() { ["version"] = CoreData.APP_VERSION };

    public bool TreatsUncaughtExceptionsAsFatal
    {
        set
        {
            App.Log.Crashed -= Report;
            if (value) App.Log.Crashed += Report;
        }
    }

    public string UserId { set => Send("SetUserId", ("userId", value)); }

    public async Task<DependencyStatus> CheckDependencies()
    {
        await App.Work.NextFrame();
        if (ServiceFaults.Current.CrashDependenciesMissing) return DependencyStatus.Missing;
        Send("Start");
        return DependencyStatus.Available;
    }

    public void SetCustomKey(string key, string value) => keys[key] = value;

    public void Send(string name, params (string Key, object Value)[] values) => EventLog.Instance.Write("crashes", name, values);

    void Report(Exception crash)
    {
        if (!ServiceFiles.HasConsent) return;
        string[] lines = [.. keys.Select(key => $"{key.Key}: {key.Value}"), "", crash.ToString(), "", .. App.Log.LastLines];
        try
        {
            App.Files.Write(ServiceFiles.NameByTime(ServiceFiles.Crashes, "txt"), string.Join('\n', lines));
            foreach (var old in App.Files.List(ServiceFiles.Crashes).SkipLast(ReportsKept)) App.Files.Delete(old);
        }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { App.Log.Warning($"There is no crash report: {error.Message}"); }
    }
}
