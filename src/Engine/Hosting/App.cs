using System.Runtime.CompilerServices;

namespace Dunetrekka.Engine;

/// <summary>
/// The running program. Whatever the game asks of the engine hangs here and is made anew when a host starts. A window's run is the only
/// one of its process. Runs without a window stand beside each other: each belongs to the flow that started it, with all threads, tasks
/// and timers that begin there.
/// </summary>
public static class App
{
    static readonly AsyncLocal<AppRun?> flow = new(static change => here = change.CurrentValue);

    /// <summary>What the flow on this thread holds, where it is found sooner.</summary>
    [ThreadStatic]
    static AppRun? here;

    static int places;

    public static bool IsRunning => Current.IsRunning;

    /// <summary>Set once the program was asked to end. The frame still runs to its end.</summary>
    public static bool IsQuitting => Current.IsQuitting;

    /// <summary>Set after the last frame, while everything is destroyed.</summary>
    public static bool IsStopping => Current.IsStopping;

    public static int ExitCode => Current.ExitCode;

    public static GameSetup Setup => Current.Setup;

    public static Log Log => Current.Log;
    public static Clock Time => Current.Time;
    public static Work Work => Current.Work;
    public static Device Device => Current.Device;
    public static Reminders Reminders => Current.Reminders;
    public static Screen Screen => Current.Screen;
    public static Input Input => Current.Input;
    public static Random Random => Current.Random;
    public static Scenes Scenes => Current.Scenes;
    public static Physics Physics => Current.Physics;
    public static Drawing Drawing => Current.Drawing;
    public static Interface Interface => Current.Interface;
    public static Audio Audio => Current.Audio;
    public static Assets Assets => Current.Assets;
    public static Fonts Fonts => Current.Fonts;
    public static DataFiles Files => Current.Files;
    public static Preferences Preferences => Current.Preferences;

    internal static Platform Platform => Current.Platform;
    internal static Lifecycle Lifecycle => Current.Lifecycle;
    internal static Routines Routines => Current.Routines;
    internal static Tweens Tweens => Current.Tweens;
    internal static FrameStreams Streams => Current.Streams;

    /// <summary>The one of a window, if there is one: every thread finds it, and at once.</summary>
    internal static AppRun? Windowed { get; set; }

    internal static AppRun Current
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => Windowed ?? OfThisFlow();
    }

    /// <summary>How many <see cref="PerRun{T}"/> there are.</summary>
    internal static int Places => places;

    /// <summary>Asks the host to end the program after this frame.</summary>
    public static void Quit(int exitCode = 0) => Current.Quit(exitCode);

    internal static void Start(GameSetup setup, Platform on, int? randomSeed = null)
    {
        if (IsRunning) throw new InvalidOperationException("The program runs already.");
        var run = new AppRun();
        Windowed = on.HasWallClock ? run : null;
        flow.Value = run;
        run.Start(setup, on, randomSeed);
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

    internal static void Stop() => Current.Stop();

    /// <summary>Has this flow work on a run until that is handed back.</summary>
    internal static Visit Enter(AppRun run) => new(run);

    internal static int TakePlace() => Interlocked.Increment(ref places) - 1;

    /// <summary>Whoever comes without a run gets an empty one, which never starts.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static AppRun OfThisFlow() => here ?? (flow.Value = new());

    /// <summary>A stay with another flow's run.</summary>
    internal readonly struct Visit : IDisposable
    {
        readonly AppRun? home;
        readonly SynchronizationContext? context;

        public Visit(AppRun run)
        {
            if (Current == run) return;
            home = Current;
            context = SynchronizationContext.Current;
            flow.Value = run;
            SynchronizationContext.SetSynchronizationContext(run.IsRunning ? run.Work : null);
        }

        public void Dispose()
        {
            if (home is null) return;
            flow.Value = home;
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }
}
