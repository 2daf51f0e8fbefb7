namespace Dunetrekka.Game;

sealed class LoggerDefault : ILogger
{
    public void Log(string message) => App.Log.Info(message);

    public void LogWarning(string message) => App.Log.Warning(message);

    public void LogError(string message) => App.Log.Error(message);
}
