using System.Runtime;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>Runs the game in a window, with sound, by the wall clock.</summary>
public static class WindowHost
{
    /// <summary>Returns the exit code once the window has closed.</summary>
    public static int Run(GameSetup setup)
    {
        using var only = setup.RunsOnce ? OnlyWindow.Claim(setup.DataFolder) : null;
        if (setup.RunsOnce && only is null) return 0;
        CompileAsBefore(setup.DataFolder);
        // Drawing pictures has a slow start; it takes place while the window opens.
        ThreadPool.QueueUserWorkItem(_ => SpriteSource.WarmUp());
        // Full collections take place beside the frames, unless the game asks for one.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        using var logout = EndOn(PosixSignal.SIGTERM);
        using var closedTerminal = EndOn(PosixSignal.SIGHUP);
        using var interrupt = EndOn(PosixSignal.SIGINT);
        AppDomain.CurrentDomain.UnhandledException += (_, news) => App.Log.Crash((Exception)news.ExceptionObject);
        try
        {
            using var window = new WindowLoop(setup, only);
            Run(window);
            using var limit = EndAnyway();
            App.Stop();
            return App.ExitCode;
        }
        catch (Exception error) when (!App.IsRunning)
        {
            Console.Error.WriteLine($"{setup.Title} needs a screen and a graphics card with OpenGL: {error.Message.TrimEnd('.', '!')}.");
            return 1;
        }
    }

    /// <summary>The runtime records what it has to compile, and the next time does it beside the start.</summary>
    static void CompileAsBefore(string dataFolder)
    {
        try { ProfileOptimization.SetProfileRoot(Directory.CreateDirectory(Path.Combine(dataFolder, "cache")).FullName); }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { return; }
        ProfileOptimization.StartProfile("compiled");
    }

    /// <summary>The first signal ends the game as its window does, the next one at once.</summary>
    static PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, news =>
    {
        if (!App.IsRunning || App.IsQuitting) return;
        news.Cancel = true;
        App.Quit();
    });

    static Timer EndAnyway() => new(_ => Environment.Exit(App.ExitCode), null, EndLimits.Process, Timeout.InfiniteTimeSpan);

    static void Run(WindowLoop window)
    {
        try { window.Run(); }
        catch (Exception error) when (App.IsRunning)
        {
            App.Log.Crash(error);
            App.Quit(exitCode: 1);
        }
    }
}
