using System.Diagnostics;

namespace Dunetrekka.Benchmarks;

/// <summary>Plays a scene in the real window, by the wall clock.</summary>
static class FrameRate
{
    public const string Option = "--window";

    /// <param name="size">Such as 1920x1080.</param>
    public static int Print(string name, string size)
    {
        var console = Console.Out;
        Console.SetOut(TextWriter.Null);
        using var scene = new PlayedScene(name);
        var setup = scene.Prepare(DateTime.UtcNow);
        var sides = size.Split('x').Select(float.Parse).ToArray();
        return WindowHost.Run(setup with { Start = setup.Start + Watch, ScreenSize = new(sides) });

        async void Watch()
        {
            try
            {
                while (!scene.HasBegun) await App.Work.NextFrame();
                var frames = new List<double>();
                for (var watch = Stopwatch.StartNew(); scene.Progress < 1; watch.Restart())
                {
                    await App.Work.NextFrame();
                    frames.Add(watch.Elapsed.TotalSeconds);
                }
                var slow = frames.Order().ElementAt(frames.Count * 95 / 100);
                console.WriteLine($"{name}: {1 / frames.Average():0.0} frames a second; one in twenty takes over {slow * 1000:0.0} ms, "
                    + $"the longest {frames.Max() * 1000:0.0}");
            }
            catch (Exception error) { App.Log.Error($"{error}"); }
            App.Quit(App.Log.Errors);
        }
    }
}
