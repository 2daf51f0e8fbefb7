namespace Dunetrekka.Engine;

/// <summary>What the program says about itself, to the console and to whoever listens.</summary>
public sealed class Log
{
    /// <summary>Raised for each line, on the thread that wrote it.</summary>
    public event Action<LogLevel, string>? Written;

    public int Errors { get; private set; }

    public void Info(string text) => Write(LogLevel.Info, text);

    public void Warning(string text) => Write(LogLevel.Warning, text);

    public void Error(string text) => Write(LogLevel.Error, text);

    void Write(LogLevel level, string text)
    {
        lock (this)
        {
            if (level == LogLevel.Error) Errors++;
            (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(level == LogLevel.Info ? text : $"{level}: {text}");
            Written?.Invoke(level, text);
        }
    }
}
