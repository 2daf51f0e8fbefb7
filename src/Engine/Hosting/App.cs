namespace Dunetrekka.Engine;

/// <summary>
/// The running program. There is one at a time; whatever the game asks of the engine hangs here and is made anew
/// when a host starts.
/// </summary>
public static class App
{
    /// <summary>Number of this run; <see cref="PerRun{T}"/> values begin anew with it.</summary>
    public static int Run { get; private set; }

    public static bool IsRunning { get; private set; }

    /// <summary>Set once the program was asked to end. The frame still runs to its end.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Set after the last frame, while everything is destroyed.</summary>
    public static bool IsStopping { get; private set; }

    public static int ExitCode { get; private set; }

    public static GameSetup Setup { get; private set; } = null!;

    public static Log Log { get; private set; } = new();
    public static Clock Time { get; private set; } = null!;
    public static Work Work { get; private set; } = null!;
    public static Device Device { get; private set; } = null!;
    public static Reminders Reminders { get; private set; } = null!;
    public static Screen Screen { get; private set; } = null!;
    public static Input Input { get; private set; } = null!;
    public static Random Random { get; private set; } = null!;
    public static Scenes Scenes { get; private set; } = null!;
    public static Physics Physics { get; private set; } = null!;
    public static Drawing Drawing { get; private set; } = null!;
    public static Interface Interface { get; private set; } = null!;
    public static Audio Audio { get; private set; } = null!;
    public static Assets Assets { get; private set; } = null!;
    public static Fonts Fonts { get; private set; } = null!;
    public static DataFiles Files { get; private set; } = null!;
    public static Preferences Preferences { get; private set; } = null!;

    internal static Platform Platform { get; private set; } = null!;
    internal static Lifecycle Lifecycle { get; private set; } = new();
    internal static Routines Routines { get; private set; } = null!;
    internal static Tweens Tweens { get; private set; } = null!;
    internal static FrameStreams Streams { get; private set; } = null!;

    /// <summary>Asks the host to end the program after this frame.</summary>
    public static void Quit(int exitCode = 0)
    {
        IsQuitting = true;
        ExitCode = exitCode;
    }

    internal static void Start(GameSetup setup, Platform on, int? randomSeed = null)
    {
        if (IsRunning) throw new InvalidOperationException("The program runs already.");
        Platform = on;
        Setup = setup;
        Run++;
        IsRunning = true;
        IsQuitting = false;
        IsStopping = false;
        ExitCode = 0;

        Log = new();
        Log.Open(Path.Combine(setup.DataFolder, "log.txt"));
        Time = new(on.UtcNow);
        Streams = new(Time);
        Work = new(insideFrame: !on.HasWallClock);
        Device = new();
        Reminders = new();
        Screen = new(setup.ScreenSize);
        Input = new();
        Random = randomSeed is int seed ? new(seed) : new();
        Lifecycle = new();
        Scenes = new();
        Routines = new();
        Tweens = new();
        Physics = new();
        Drawing = new();
        Interface = new();
        Audio = new(withSoundCard: on.HasWallClock);
        Assets = new();
        Fonts = new();
        Files = new(setup.DataFolder);
        Preferences = new(Files);

        SynchronizationContext.SetSynchronizationContext(Work);
        setup.Start();
    }

    /// <summary>Tells the game that it went out of sight or came back.</summary>
    internal static void Pause(bool paused)
    {
        Audio.IsHalted = paused;
        Lifecycle.Tell(component => component.OnApplicationPause(paused));
    }

    internal static void Focus(bool focused)
    {
        if (!focused) Input.ReleaseAll();
        Lifecycle.Tell(component => component.OnApplicationFocus(focused));
    }

    internal static void Stop()
    {
        if (!IsRunning) return;
        IsQuitting = IsStopping = true;
        Lifecycle.Tell(static component => component.OnApplicationQuit());
        Scenes.UnloadAll();
        Preferences.Save();
        Audio.Close();
        Log.Close();
        SynchronizationContext.SetSynchronizationContext(null);
        IsRunning = false;
    }
}
