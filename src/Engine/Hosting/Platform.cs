namespace Dunetrekka.Engine;

/// <summary>The few things that differ between a window and a run without one.</summary>
abstract class Platform
{
    public abstract DateTime UtcNow { get; }

    /// <summary>Returns when the next frame is due, with the seconds since the last one.</summary>
    public virtual float WaitForFrame() => HeadlessHost.FrameTime;

    /// <summary>Without a wall clock, background work runs inside the frame, where it is repeatable.</summary>
    public abstract bool HasWallClock { get; }

    /// <summary>Whether anybody will see pixels; without a screen pictures have a size but no content.</summary>
    public abstract bool HasScreen { get; }

    /// <summary>The system's language, with its country if that is known.</summary>
    public virtual string Language => "en";

    /// <summary>What stands on a key of this keyboard.</summary>
    public virtual string PrintedOn(Key key) => key is >= Key.D0 and <= Key.D9 ? $"{key - Key.D0}" : $"{key}";

    /// <summary>The window's title.</summary>
    public virtual string Title { get; set; } = "";

    /// <summary>Hands a message to the desktop's notifier; false when there is none.</summary>
    public virtual bool Notify(string title, string text) => false;

    /// <summary>Puts a finished picture on the screen, and into a PNG file if there is a name for it.</summary>
    public abstract void Show(DrawList picture, string? saveAs);

    /// <summary>Hands a texture to the graphics card now, instead of when it is first drawn.</summary>
    public virtual void Upload(Texture texture) { }

    /// <summary>Opens a web address in the browser.</summary>
    public abstract void OpenLink(Uri address);
}
