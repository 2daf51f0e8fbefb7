using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Runs the game without screen, sound card or wall clock. Game time, real time and UTC move only when told to,
/// so every run sees the same frames. Many hosts can stand beside each other, and their methods may be called from anywhere.
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    public const float FrameTime = 1f / Clock.FramesPerSecond;

    internal static readonly DateTime FirstDay = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    readonly ManualPlatform platform = new();
    readonly AppRun run;
    bool isPaused;

    public HeadlessHost(GameSetup setup, DateTime? utcNow = null, int randomSeed = 1)
    {
        platform.Now = utcNow ?? FirstDay;
        platform.Title = setup.Title;
        try { App.Start(setup, platform, randomSeed); }
        catch when (App.Platform == platform)
        {
            App.Stop();
            throw;
        }
        run = App.Current;
    }

    /// <summary>Whether pictures are composed, though none is shown. Without them a race goes quicker, and just the same.</summary>
    public bool ComposesPictures { get; init; } = true;

    /// <summary>Links that the game opened.</summary>
    public IReadOnlyList<Uri> OpenedLinks => platform.OpenedLinks;

    /// <summary>What the window would be called.</summary>
    public string Title => platform.Title;

    /// <summary>The titles of what went to the desktop's notifier.</summary>
    public IReadOnlyList<string> Notices => platform.Notices;

    /// <summary>Runs frames of a sixtieth of a second; ends early when the game quits.</summary>
    public void Step(int frames = 1)
    {
        using var visit = App.Enter(run);
        for (var i = 0; i < frames && !App.IsQuitting; i++) Frame.Run(platform.WaitForFrame(), isShown: ComposesPictures);
    }

    public void StepSeconds(double seconds) => Step((int)Math.Round(seconds * Clock.FramesPerSecond));

    /// <summary>Steps until a condition holds; false when it didn't within the given seconds.</summary>
    public bool StepUntil(Func<bool> condition, double atMostSeconds = 10)
    {
        using var visit = App.Enter(run);
        for (var frames = atMostSeconds * Clock.FramesPerSecond; frames > 0 && !condition(); frames--) Step();
        return condition();
    }

    /// <summary>Moves UTC alone, as if the device had slept.</summary>
    public void Wind(TimeSpan by)
    {
        using var visit = App.Enter(run);
        platform.Now += by;
        if (isPaused) App.Reminders.ShowDue();
    }

    public void Press(Key key, int frames = 1)
    {
        using var visit = App.Enter(run);
        App.Input.SetKey(key, true);
        Step(frames);
        App.Input.SetKey(key, false);
        Step();
    }

    /// <summary>Presses and releases the pointer at a screen point.</summary>
    public void Click(Vector2 position) => Drag(position, position, frames: 1);

    /// <summary>Presses the pointer, moves it in a straight line and releases it.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        using var visit = App.Enter(run);
        App.Input.SetPointer(Pointer.LeftButton, from, true);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            App.Input.SetPointer(Pointer.LeftButton, Vector2.Lerp(from, to, i / (float)frames), true);
            Step();
        }
        App.Input.SetPointer(Pointer.LeftButton, to, false);
        Step();
    }

    public void Pause(bool paused)
    {
        using var visit = App.Enter(run);
        App.Pause(isPaused = paused);
    }

    public void Focus(bool focused)
    {
        using var visit = App.Enter(run);
        App.Focus(focused);
    }

    /// <summary>Keeps all sound from now on, for tests and to be listened to.</summary>
    /// <param name="group">Only what this group adds to it.</param>
    public SoundRecording RecordSound(string? group = null) => run.Audio.Record(group);

    public void Dispose()
    {
        using var visit = App.Enter(run);
        App.Stop();
    }

    sealed class ManualPlatform : Platform
    {
        public DateTime Now { get; set; }
        public List<Uri> OpenedLinks { get; } = [];

        public List<string> Notices { get; } = [];
        public override DateTime UtcNow => Now;
        public override bool HasWallClock => false;
        public override bool HasScreen => false;
        public override void Show(DrawList picture, string? saveAs) { }

        public override float WaitForFrame()
        {
            Now += TimeSpan.FromSeconds(FrameTime);
            return FrameTime;
        }

        public override void OpenLink(Uri address) => OpenedLinks.Add(address);

        public override bool Notify(string title, string text)
        {
            Notices.Add(title);
            return true;
        }
    }
}
