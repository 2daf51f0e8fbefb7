using System.Diagnostics;

namespace Dunetrekka.Engine;

/// <summary>
/// Holds the frames at sixty a second and tells how long each took. Single frames come early or late by chance, which would show
/// as a judder, so the measured times are evened out; over many frames they add up to the true time.
/// </summary>
sealed class FramePace
{
    const double FrameTime = 1.0 / Clock.FramesPerSecond;

    /// <summary>The game goes on after a longer halt as if there had been none.</summary>
    const double LongestFrame = 0.25;

    /// <summary>A wait this short is left to the screen, which then sets the pace itself.</summary>
    const double ShortestWait = 0.002;

    double lastFrame = Now - FrameTime;
    double usual = FrameTime;
    double owed;

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    /// <summary>Waits until the next frame is due and returns its time in seconds.</summary>
    public float Wait()
    {
        var due = lastFrame + FrameTime;
        var now = Now;
        if (due - now > ShortestWait)
        {
            Thread.Sleep(TimeSpan.FromSeconds(due - now));
            now = due;
        }
        var passed = now - lastFrame;
        lastFrame = now;
        return (float)EvenOut(passed);
    }

    internal double EvenOut(double passed)
    {
        const double Haste = 0.1;
        if (passed > LongestFrame) return usual;
        owed += passed;
        usual += (passed - usual) * Haste;
        var given = Math.Max(0, usual + (owed - usual) * Haste);
        owed -= given;
        return given;
    }
}
