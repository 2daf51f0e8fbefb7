namespace Dunetrekka.Game;

/// <summary>Where the online client writes what it does.</summary>
public static class Logging
{
    static readonly PerRun<ILogger> logger = new(() => new LoggerDefault());

    public static ILogger Logger { get => logger.Value; set => logger.Value = value; }

    public static void SetLogger(ILogger logger) => Logger = logger;
}

public interface ILogger
{
    void Log(string message);
    void LogWarning(string message);
    void LogError(string message);
}

sealed class LoggerDefault : ILogger
{
    public void Log(string message) => App.Log.Info(message);

    public void LogWarning(string message) => App.Log.Warning(message);

    public void LogError(string message) => App.Log.Error(message);
}
