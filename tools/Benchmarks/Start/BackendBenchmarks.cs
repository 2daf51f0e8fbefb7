using System.Diagnostics;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.Game.Tests.Backend;
using Newtonsoft.Json;

namespace Dunetrekka.Benchmarks;

/// <summary>An operation of the online services, from the call to the filled record; the far side answers at once.</summary>
static class BackendBenchmarks
{
    const int RequestsInRound = 20;

    static readonly BackendDelegates silent = new(null!, null!, null!, null!, null!);

    public static IEnumerable<Benchmark> All =>
    [
        new("online: an operation in milliseconds", 1, Milliseconds),
        new("online: an operation, against posting and reading alone", 3, Ratio),
    ];

    /// <summary>The lower quarter, since a busy machine only ever adds to a time.</summary>
    static double Milliseconds()
    {
        using var host = Start();
        var times = new List<double>();
        for (var i = 0; i < 3000; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Finish(host, Operation());
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        times.Sort();
        return times[times.Count / 4];
    }

    static double Ratio()
    {
        using var host = Start();
        return Rounds.Ratio(() => Repeat(Operation), () => Repeat(PostAndRead));

        void Repeat(Func<Task> work)
        {
            for (var i = 0; i < RequestsInRound; i++) Finish(host, work());
        }
    }

    static Task Operation() =>
        GraphQL.Request("mutation {\n  Profile: profile_use_refuel(ID:`u1`) { wallet { ID count } }\n}", silent, new ProfileRequest());

    static async Task PostAndRead()
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "https://api.test/") { Content = new StringContent("mutation { }") };
        using var response = await Web.Send(request);
        JsonConvert.DeserializeObject<GraphQLReply>(await response.Content.ReadAsStringAsync());
    }

    static void Finish(HeadlessHost host, Task task)
    {
        while (!task.IsCompleted) host.Step();
        task.GetAwaiter().GetResult();
    }

    static HeadlessHost Start()
    {
        var host = new HeadlessHost(new("Benchmark", () => Logging.SetLogger(new Silence())) { DataFolder = Path.GetTempPath() });
        var missions = Enumerable.Range(1, 50).Select(i => new SubclassMissionProgress { ID = $"l1_m{i}", best_times = [1250, 1300] });
        var profile = new Profile { wallet = [new() { ID = "coins", count = 100 }], company_missions = [.. missions] };
        new FakeServices().Set(FakeServices.Endpoint, JsonConvert.SerializeObject(new GraphQLReply(new() { Profile = profile })));
        return host;
    }

    sealed record GraphQLReply(ProfileRequest data);
}
