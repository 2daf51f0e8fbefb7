using System.Runtime.CompilerServices;

namespace Dunetrekka.Engine;

/// <summary>One run of the program, and all that <see cref="App"/> gives access to during it.</summary>
sealed class AppRun
{
    readonly Lock door = new();
    object?[] values = [];

    public bool IsRunning { get; private set; }
    public bool IsQuitting { get; private set; }
    public bool IsStopping { get; private set; }
    public int ExitCode { get; private set; }

    public GameSetup Setup { get; private set; } = null!;
    public Log Log { get; private set; } = new(ofWindow: false);
    public Clock Time { get; private set; } = null!;
    public Work Work { get; private set; } = null!;
    public Device Device { get; private set; } = null!;
    public Reminders Reminders { get; private set; } = null!;
    public Screen Screen { get; private set; } = null!;
    public Input Input { get; private set; } = null!;
    public Random Random { get; private set; } = null!;
    public Scenes Scenes { get; private set; } = null!;
    public Physics Physics { get; private set; } = null!;
    public Drawing Drawing { get; private set; } = null!;
    public Interface Interface { get; private set; } = null!;
    public Audio Audio { get; private set; } = null!;
    public Assets Assets { get; private set; } = null!;
    public Fonts Fonts { get; private set; } = null!;
    public DataFiles Files { get; private set; } = null!;
    public Preferences Preferences { get; private set; } = null!;
    public Platform Platform { get; private set; } = null!;
    public Lifecycle Lifecycle { get; } = new();
    public Routines Routines { get; } = new();
    public Tweens Tweens { get; } = new();
    public FrameStreams Streams { get; } = new();

    public void Quit(int exitCode)
    {
        IsQuitting = true;
        ExitCode = exitCode;
    }

    public void Start(GameSetup setup, Platform on, int? randomSeed)
    {
        Platform = on;
        Setup = setup;
        IsRunning = true;
        Log = new(ofWindow: on.HasWallClock);
        Log.Open(Path.Combine(setup.DataFolder, "log.txt"));
        Time = new(on.UtcNow);
        Work = new(insideFrame: !on.HasWallClock);
        Device = new();
        Reminders = new();
        Screen = new(setup.ScreenSize);
        Input = new();
        Random = randomSeed is int seed ? new(seed) : new();
        Scenes = new();
        Physics = new();
        Drawing = new();
        Interface = new();
        Audio = new(withSoundCard: on.HasWallClock);
        Assets = new();
        Fonts = new();
        Files = new(setup.DataFolder);
        Preferences = new(Files);

        FrameStreams.Connect();
        SynchronizationContext.SetSynchronizationContext(Work);
        setup.Start();
    }

    public void Stop()
    {
        if (!IsRunning) return;
        IsQuitting = true;
        Lifecycle.Tell(static component => component.OnApplicationQuit());
        // The system may end the program during what comes now, and answers may still change them.
        Preferences.Save();
        Frame.FinishWork();
        IsStopping = true;
        Scenes.UnloadAll();
        Preferences.Save();
        Audio.Close();
        Log.Close();
        SynchronizationContext.SetSynchronizationContext(null);
        IsRunning = false;
    }

    /// <summary>What a <see cref="PerRun{T}"/> keeps here, if it has begun.</summary>
    /// <param name="place">No other uses it, so that the type is known.</param>
    public StrongBox<T>? Find<T>(int place)
    {
        var all = values;
        return place < all.Length ? Unsafe.As<StrongBox<T>?>(all[place]) : null;
    }

    public void Keep<T>(int place, T value)
    {
        if (Find<T>(place) is { } box) box.Value = value;
        else Add(place, new StrongBox<T>(value));
    }

    void Add(int place, object box)
    {
        lock (door)
        {
            if (place >= values.Length) Array.Resize(ref values, App.Places);
            values[place] = box;
        }
    }
}
