using System.Diagnostics;

namespace Dunetrekka.Benchmarks;

/// <summary>Compares the engine's way with the bare library's, in turns so that both meet the same machine.</summary>
static class Rounds
{
    const int WarmUps = 20;
    const int Count = 60;

    /// <summary>How many times as long our work takes as the bare one: the median over all rounds.</summary>
    public static double Ratio(Action ours, Action bare)
    {
        var ratios = new List<double>();
        for (var i = 0; i < WarmUps + Count; i++)
        {
            var (first, second) = i % 2 == 0 ? (ours, bare) : (bare, ours);
            var (firstTime, secondTime) = (Time(first), Time(second));
            if (i >= WarmUps) ratios.Add(i % 2 == 0 ? firstTime / secondTime : secondTime / firstTime);
        }
        ratios.Sort();
        return ratios[ratios.Count / 2];
    }

    /// <summary>Bytes that one call allocates on average, once everything has found its size.</summary>
    public static double BytesOf(Action work, int calls = 600)
    {
        for (var i = 0; i < calls; i++) work();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < calls; i++) work();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)calls;
    }

    /// <summary>Every scene object of the interface has one at least. Counts those too that are gone again.</summary>
    public static double ComponentsMadeBy(Action work)
    {
        var before = App.Lifecycle.NextSerial();
        work();
        return App.Lifecycle.NextSerial() - before - 1;
    }

    /// <summary>A busy machine only ever adds to a time.</summary>
    public static double LowerQuarter(int count, Func<double> measure)
    {
        var times = Enumerable.Range(0, count).Select(_ => measure()).Order().ToList();
        return times[count / 4];
    }

    /// <summary>The last line that this program prints for some arguments.</summary>
    public static double InNewProcess(params string[] arguments)
    {
        using var process = Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var errors = process.StandardError.ReadToEndAsync();
        return double.TryParse(process.StandardOutput.ReadToEnd().TrimEnd().Split('\n')[^1], out var value) ? value
            : throw new InvalidOperationException($"{string.Join(' ', arguments)} failed:\n{errors.Result}");
    }

    /// <summary>In seconds.</summary>
    public static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
