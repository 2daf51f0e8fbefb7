using System.Collections.Concurrent;
using System.Diagnostics;
using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>Has tracks proven side by side. A process holds one game at a time, so each member is a process.</summary>
public static class Jury
{
    public const string MemberCommand = "judge";

    /// <summary>So many members leave the machine usable.</summary>
    public static int Modest => Math.Max(Environment.ProcessorCount * 3 / 8, 1);

    /// <param name="tell">Hears of each verdict as it comes.</param>
    public static Dictionary<string, Verdict> Judge(IReadOnlyList<string> tracks, int seeds, int members, Action<Verdict>? tell = null)
    {
        var open = new ConcurrentQueue<string>(tracks);
        var verdicts = new Dictionary<string, Verdict>();
        Task.WaitAll([.. Enumerable.Range(0, Math.Min(members, tracks.Count))
            .Select(_ => Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning))]);
        return verdicts;

        void Work()
        {
            using var member = Process.Start(new ProcessStartInfo("dotnet", [typeof(Jury).Assembly.Location, MemberCommand, $"{seeds}"])
            {
                RedirectStandardInput = true, RedirectStandardOutput = true,
            })!;
            while (open.TryDequeue(out var track))
            {
                member.StandardInput.WriteLine(track);
                var answer = member.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"The proof of {track} crashed.");
                lock (verdicts)
                {
                    verdicts[track] = JsonConvert.DeserializeObject<Verdict>(answer)!;
                    tell?.Invoke(verdicts[track]);
                }
            }
            member.StandardInput.Close();
        }
    }

    /// <summary>Answers each track's name with a line.</summary>
    internal static void Serve(int seeds)
    {
        while (Console.ReadLine() is { } track) Console.WriteLine(JsonConvert.SerializeObject(new Proof(track, seeds).Judge()));
    }
}
