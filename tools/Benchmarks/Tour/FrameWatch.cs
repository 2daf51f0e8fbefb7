using System.Runtime;
using System.Runtime.InteropServices;

namespace Dunetrekka.Benchmarks;

/// <summary>Keeps the longest frame of each subject: from its beginning to that of the next, with drawing and waiting.</summary>
sealed class FrameWatch
{
    FrameCost last = Now();

    /// <summary>Made before the game starts, it looks at each frame as early as can be.</summary>
    public FrameWatch() => Look();

    /// <summary>What the running frame is about. Without one it doesn't count.</summary>
    public string? Subject { get; set; }

    public Dictionary<string, FrameCost> Longest { get; } = [];

    async void Look()
    {
        while (true)
        {
            await App.Work.NextFrame();
            var now = Now();
            var cost = new FrameCost(now.Whole - last.Whole, now.Busy - last.Busy, now.Compiling - last.Compiling, now.Collecting - last.Collecting);
            last = now;
            if (Subject is not null) Longest[Subject] = cost.Each(Longest.GetValueOrDefault(Subject), Math.Max);
        }
    }

    /// <summary>The clock's time is that of the frame's beginning; what else was waiting may have been done since.</summary>
    static FrameCost Now() => new(App.Time.UtcNow.Ticks / (double)TimeSpan.TicksPerMillisecond, ThreadTime(),
        JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds, GC.GetTotalPauseDuration().TotalMilliseconds);

    static double ThreadTime()
    {
        const int OfThisThread = 3;
        return OperatingSystem.IsLinux() && ReadClock(OfThisThread, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : 0;
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int ReadClock(int clock, out ClockTime time);

    readonly record struct ClockTime(long Seconds, long Nanoseconds);
}
