using System.Diagnostics;
using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>
/// Drives missions with the rovers of their time, each in a process of its own, and writes down how that goes for the simulator of
/// weeks of play.
/// </summary>
static class MissionSurvey
{
    const int CarefulRuns = 4;
    const string One = "--one";

    static readonly string dataFolder = Path.Combine(Path.GetTempPath(), $"races-{Environment.ProcessId}");
    static readonly string table = Path.Combine(AppContext.BaseDirectory, "../../../../Balance/races.json");

    /// <param name="missions">All when left out.</param>
    public static void Run(string[] missions)
    {
        if (missions is [One, var mission])
        {
            Console.WriteLine($"{One}{JsonConvert.SerializeObject(Drive(mission))}");
            Directory.Delete(dataFolder, recursive: true);
            return;
        }
        var known = File.Exists(table) ? JsonConvert.DeserializeObject<Dictionary<string, MissionFacts>>(File.ReadAllText(table))! : [];
        var all = AllMissions();
        Console.WriteLine(MissionFacts.Head);
        Parallel.ForEach(missions.Length > 0 ? [.. missions] : all, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, id =>
        {
            var facts = Ask(id);
            lock (known)
            {
                known[id] = facts;
                Console.WriteLine($"{id} {facts}");
            }
        });
        var lines = all.Where(known.ContainsKey).Select(id => $"  \"{id}\": {JsonConvert.SerializeObject(known[id])}");
        File.WriteAllText(table, $"{{\n{string.Join(",\n", lines)}\n}}\n");
        Directory.Delete(dataFolder, recursive: true);
    }

    static List<string> AllMissions()
    {
        using var host = NewHost();
        Workshop.StockMissions();
        return [.. GameMissionsManager.Instance.GetAllItemsID()];
    }

    static MissionFacts Ask(string mission)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["missions", One, mission]) { RedirectStandardOutput = true })!;
        var answer = process.StandardOutput.ReadToEnd().Split('\n').Last(line => line.StartsWith(One, StringComparison.Ordinal));
        return JsonConvert.DeserializeObject<MissionFacts>(answer[One.Length..])!;
    }

    static MissionFacts Drive(string mission)
    {
        var careful = Enumerable.Range(0, CarefulRuns).Select(seed => Drive(mission, new(seed))).ToList();
        return MissionFacts.Of(MissionRover.LevelFor(mission), Drive(mission, new(0, holdsThrottle: true)), careful);
    }

    static MissionResult Drive(string mission, MissionDriver driver)
    {
        using var host = NewHost();
        return new MissionRace(host, mission).Drive(driver);
    }

    static HeadlessHost NewHost() => new(new("Races", () => { }) { DataFolder = dataFolder });
}
