using System.Diagnostics;
using Dunetrekka.Game;
using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Benchmarks;

/// <summary>A scene in a process of its own, with a window. It stands still but for its turns.</summary>
sealed class SceneProcess : IDisposable
{
    public const string Option = "--scene";

    /// <summary>How many turns a scene gets, spread evenly over it.</summary>
    public const int Turns = 30;

    const int FramesOfTurn = 4, WarmUps = 60, MostFrames = 300 * Clock.FramesPerSecond;

    readonly Process process;

    /// <param name="picture">A PNG file for the frame in the scene's middle.</param>
    public SceneProcess(string scene, string? picture = null) => process = Process.Start(
        new ProcessStartInfo(Environment.ProcessPath!, picture is null ? [Option, scene] : [Option, scene, picture])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;

    public void WaitUntilReady() => Answer();

    /// <summary>The seconds of a frame at the next place, until its last pixel is drawn.</summary>
    public double TakeTurn()
    {
        process.StandardInput.WriteLine();
        return double.Parse(Answer());
    }

    public void Dispose()
    {
        process.StandardInput.Close();
        process.WaitForExit();
        process.Dispose();
    }

    /// <summary>What the new process does.</summary>
    public static void Serve(string name, string? picture)
    {
        using var scene = new PlayedScene(name);
        var setup = scene.Prepare(HeadlessHost.FirstDay);
        using var window = new StillWindow(DepthFormat.Depth24Stencil8);
        var platform = new SteppedPlatform(window);
        App.Start(setup, platform, randomSeed: 1);
        platform.SkipUntil(() => scene.HasBegun);
        for (var i = 0; i < WarmUps; i++)
        {
            App.Drawing.Draw();
            window.Finish();
        }
        Console.WriteLine("ready");

        for (var turn = 0; Console.ReadLine() is not null; turn++)
        {
            platform.SkipUntil(() => scene.Progress >= (float)turn / Turns);
            if (picture is not null && turn == Turns / 2) App.Drawing.Capture(picture);
            platform.Step();
            Console.WriteLine(Rounds.LowerQuarter(FramesOfTurn, () => Rounds.Time(platform.Step)));
        }
    }

    string Answer() => process.StandardOutput.ReadLine()
        ?? throw new InvalidOperationException($"The scene \"{process.StartInfo.ArgumentList[1]}\" has broken off.");

    /// <summary>Has a screen but no wall clock, so that every run draws the same pictures.</summary>
    sealed class SteppedPlatform(StillWindow window) : Platform
    {
        readonly Painter painter = new(window.GraphicsDevice);
        DateTime now = HeadlessHost.FirstDay;
        bool isSkipping;

        public override DateTime UtcNow => now;
        public override bool HasWallClock => false;
        public override bool HasScreen => true;

        public void Step()
        {
            now += TimeSpan.FromSeconds(HeadlessHost.FrameTime);
            Frame.Run(HeadlessHost.FrameTime);
        }

        public void SkipUntil(Func<bool> condition)
        {
            isSkipping = true;
            for (var frames = 0; !condition(); frames++)
                if (frames < MostFrames) Step();
                else throw new TimeoutException($"The scene is stuck in {GameModeManager.Instance.State}.");
            isSkipping = false;
        }

        public override void Show(DrawList picture, string? saveAs)
        {
            if (isSkipping) return;
            painter.Paint(picture, saveAs);
            window.Finish();
        }

        public override void OpenLink(Uri address) { }
    }
}
