using System.Collections.Concurrent;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>What the services on this computer are told: a line of JSON for each event, written beside the frame.</summary>
public sealed class EventLog : MBSingletonDD<EventLog>
{
    public const int MostBytes = 1024 * 1024;

    const int LinesRemembered = 8;

    readonly string file = App.Files.PathOf(ServiceFiles.Events), olderFile = App.Files.PathOf(ServiceFiles.OlderEvents);
    readonly ConcurrentQueue<(string Key, object Value)[]> waiting = [];
    readonly ConcurrentQueue<string> lastLines = [];
    readonly Lock door = new();
    bool isFailing;

    /// <summary>What this run has written last, the newest at the end.</summary>
    public string[] LastLines => [.. lastLines];

    public void Write(string service, string name, params (string Key, object Value)[] values) => Write(App.Time.UtcNow, service, name, values);

    /// <summary>Writes with a time of its own, for what happens while no frames run and the game's clock stands still.</summary>
    public void Write(DateTime time, string service, string name, params (string Key, object Value)[] values)
    {
        if (!ServiceFiles.HasConsent) return;
        waiting.Enqueue([("time", time), ("service", service), ("name", name), .. values]);
        _ = App.Work.Run(Flush);
    }

    /// <summary>Drops what isn't written yet; nothing is being written when this returns.</summary>
    public void Forget()
    {
        lock (door)
        {
            waiting.Clear();
            lastLines.Clear();
        }
    }

    protected override void OnDestroyed() => Flush();

    /// <summary>What can't be written is lost; the log says so once.</summary>
    void Flush()
    {
        lock (door)
            while (waiting.TryDequeue(out var values))
            {
                var line = LineOf(values);
                lastLines.Enqueue(line);
                if (lastLines.Count > LinesRemembered) lastLines.TryDequeue(out _);
                try
                {
                    Append(line);
                    isFailing = false;
                }
                catch (Exception error) when (DataFiles.IsTrouble(error))
                {
                    if (!isFailing) App.Log.Warning($"Events can't be written: {error.Message}");
                    isFailing = true;
                }
            }
    }

    void Append(string line)
    {
        if (ServiceFaults.Current.EventsCantBeWritten) throw new IOException("Test failure");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (new FileInfo(file) is { Exists: true, Length: >= MostBytes }) File.Move(file, olderFile, overwrite: true);
        File.AppendAllText(file, line + "\n");
    }

    static string LineOf((string Key, object Value)[] values) =>
        new JObject(values.Select(one => new JProperty(one.Key, one.Value is Enum member ? member.ToString() : one.Value)))
            .ToString(Formatting.None);
}
