using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>
/// Lets one window at a time use a data folder, as two would overwrite what the other saves. Whoever starts the game again calls the open
/// window to the front: a file appears, and the window answers by removing it.
/// </summary>
sealed class OnlyWindow : IDisposable
{
    const int FramesBetweenLooks = 15;

    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(100);

    /// <summary>Long enough for a window that opens slowly, or closes within <see cref="EndLimits"/>. One that hangs keeps nobody out.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    readonly FileStream? place;
    readonly string call;
    int frames;

    OnlyWindow(FileStream? place, string call) => (this.place, this.call) = (place, call);

    /// <summary>Waits for a window that is closing. Where the folder can't be locked or written to, everybody gets a window.</summary>
    /// <returns>Null if there is an open window, which comes to the front.</returns>
    public static OnlyWindow? Claim(string folder)
    {
        var call = Path.Combine(folder, "window.call");
        FileStream? place = null;
        for (var waited = TimeSpan.Zero; waited < Patience && IsTaken(folder, out place); waited += Pause)
        {
            if (waited == TimeSpan.Zero && !Call(call)) break;
            if (!File.Exists(call)) return null;
            Thread.Sleep(Pause);
        }
        Remove(call);
        return new(place, call);
    }

    /// <summary>Whether somebody has started the game again. Asked in each frame, so that a window without any more of them doesn't answer.</summary>
    public bool TakeCall() => ++frames % FramesBetweenLooks == 0 && File.Exists(call) && Remove(call);

    public void Dispose() => place?.Dispose();

    static bool IsTaken(string folder, out FileStream? place)
    {
        const int OnWindows = unchecked((int)0x80070020), OnLinux = 11, OnMac = 35;
        place = null;
        try
        {
            Directory.CreateDirectory(folder);
            place = new(Path.Combine(folder, "window.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return false;
        }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { return error.HResult is OnWindows or OnLinux or OnMac; }
    }

    static bool Call(string call)
    {
        const int Anybody = -1;
        // Windows lets nobody come to the front by himself.
        if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(Anybody);
        try { new FileStream(call, FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete).Dispose(); }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { return false; }
        return true;
    }

    static bool Remove(string call)
    {
        try { File.Delete(call); }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { return false; }
        return true;
    }

    [DllImport("user32.dll")]
    static extern int AllowSetForegroundWindow(int process);
}
