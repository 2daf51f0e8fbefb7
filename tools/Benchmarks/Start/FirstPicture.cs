using System.Diagnostics;
using Dunetrekka.Game;
using Microsoft.Xna.Framework;

namespace Dunetrekka.Benchmarks;

/// <summary>Starts this program anew as a window that ends with its first picture.</summary>
static class FirstPicture
{
    public const string Game = "--first-picture", Bare = "--first-picture-bare";

    const int Starts = 7;

    public static double Ratio()
    {
        var ratios = new List<double>();
        for (var i = 0; i < Starts; i++) ratios.Add(TimeOf(Game) / TimeOf(Bare));
        ratios.Sort();
        return ratios[Starts / 2];
    }

    public static void Show(string which)
    {
        if (which == Game) WindowHost.Run(new("Benchmark", static () =>
        {
            EndWithSecondFrame();
            GameScenes.Open();
        }));
        else
        {
            using var window = new EmptyWindow();
            window.Run();
        }
    }

    static double TimeOf(string which)
    {
        var window = new ProcessStartInfo(Environment.ProcessPath!, [which]) { RedirectStandardError = true, RedirectStandardOutput = true };
        var start = Stopwatch.GetTimestamp();
        using var process = Process.Start(window)!;
        process.WaitForExit();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>The second frame begins when the first picture is on the screen.</summary>
    static async void EndWithSecondFrame()
    {
        await App.Work.NextFrame();
        await App.Work.NextFrame();
        Environment.Exit(0);
    }

    sealed class EmptyWindow : Microsoft.Xna.Framework.Game
    {
        int frames;

        public EmptyWindow() => _ = new GraphicsDeviceManager(this);

        protected override void Draw(GameTime _)
        {
            if (++frames == 2) Environment.Exit(0);
            GraphicsDevice.Clear(Microsoft.Xna.Framework.Color.Black);
        }
    }
}
