namespace Dunetrekka.Engine;

/// <summary>
/// What the program says about itself, into a file and to whoever listens. Errors go to the console as well, and from a window everything.
/// </summary>
public sealed class Log(bool ofWindow)
{
    const int LinesRemembered = 50, LongestRemembered = 500;

    readonly Queue<string> lastLines = [];
    StreamWriter? file;

    /// <summary>Raised for each line, on the thread that wrote it.</summary>
    public event Action<LogLevel, string>? Written;

    /// <summary>Raised for an exception that ends the program, on the thread where it was thrown.</summary>
    public event Action<Exception>? Crashed;

    public int Errors { get; private set; }

    /// <summary>The newest last; long ones are cut.</summary>
    public string[] LastLines
    {
        get
        {
            lock (this) return [.. lastLines];
        }
    }

    public void Info(string text) => Write(LogLevel.Info, text);

    public void Warning(string text) => Write(LogLevel.Warning, text);

    public void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Tells of an exception that ends the program.</summary>
    public void Crash(Exception error)
    {
        Crashed?.Invoke(error);
        Error($"The game has to end: {error}");
    }

    /// <summary>Writes every further line into a file too, which begins anew.</summary>
    internal void Open(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            file = new(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0)) { AutoFlush = true };
        }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { Warning($"There is no log file: {error.Message}"); }
    }

    internal void Close()
    {
        lock (this)
        {
            try { file?.Dispose(); }
            catch (Exception error) when (DataFiles.IsTrouble(error)) { }
            file = null;
        }
    }

    void Write(LogLevel level, string text)
    {
        lock (this)
        {
            if (level == LogLevel.Error) Errors++;
            var line = level == LogLevel.Info ? text : $"{level}: {text}";
            if (level == LogLevel.Error) Put(Console.Error, line);
            else if (ofWindow) Put(Console.Out, line);
            if (!Put(file, line)) LeaveFile();
            if (lastLines.Count == LinesRemembered) lastLines.Dequeue();
            lastLines.Enqueue(line[..Math.Min(line.Length, LongestRemembered)]);
            Written?.Invoke(level, text);
        }
    }

    /// <summary>Nobody who logs hears of a line that there is no room for.</summary>
    static bool Put(TextWriter? place, string line)
    {
        try { place?.WriteLine(line); }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { return false; }
        return true;
    }

    /// <summary>On a full disk the room is worth more to what the player has to save.</summary>
    void LeaveFile()
    {
        try { file!.BaseStream.SetLength(0); }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { }
        Close();
        Warning("The disk takes no more lines of the log, so its file is left empty.");
    }
}

public enum LogLevel { Info, Warning, Error }
