using System.Diagnostics;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.LocalCloud;

namespace Dunetrekka.Benchmarks;

/// <summary>The online services that come with the game.</summary>
static class CloudBenchmarks
{
    public const string ColdStart = "--cloud-start";

    const int Starts = 9;
    const int Operations = 3000;

    static readonly string content = Path.Combine(AppContext.BaseDirectory, "content");

    static readonly BackendDelegates silent = new(null!, null!, null!, null!, null!);

    public static IEnumerable<Benchmark> All =>
    [
        new("own services: start in milliseconds, in a new process", 200, StartTime),
        new("own services: an operation in milliseconds", 1, OperationTime),
    ];

    /// <summary>What a new process does for <see cref="ColdStart"/>: starts the services and prints how long it took.</summary>
    public static void Start()
    {
        var folder = Directory.CreateTempSubdirectory("cloud").FullName;
        var start = Stopwatch.GetTimestamp();
        using (new Cloud(new(content, Path.Combine(folder, "profiles.db"), TimeProvider.System, new(), Console.Error.WriteLine)))
            Console.WriteLine(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        Directory.Delete(folder, recursive: true);
    }

    static double StartTime() => Rounds.LowerQuarter(Starts, () => Rounds.InNewProcess(ColdStart));

    static double OperationTime()
    {
        var folder = Directory.CreateTempSubdirectory("cloud").FullName;
        using var host = new HeadlessHost(new("Benchmark", static () => { }) { DataFolder = folder });
        using var cloud = new Cloud(new(content, Path.Combine(folder, "profiles.db"), App.Time.Real, new(), App.Log.Info));
        Web.AnswerWith(cloud.Answer);
        BackendSettings.InitConfigUrl("https://storage.localhost/config/v14-prod.json");
        Logging.SetLogger(new Silence());
        var player = Ask("profile_login(Device:`d`)").Profile.ID;
        return Rounds.LowerQuarter(Operations, () =>
        {
            var start = Stopwatch.GetTimestamp();
            Ask($"profile_use_refuel(ID:`{player}`)");
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });

        ProfileRequest Ask(string operation)
        {
            var task = GraphQL.Request($"mutation {{ Profile: {operation} {{ ID wallet {{ ID count }} }} }}", silent, new ProfileRequest());
            while (!task.IsCompleted) host.Step();
            return task.Result!;
        }
    }
}
