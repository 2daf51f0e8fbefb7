using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>Swallows the log, as terminals differ too much in speed.</summary>
sealed class Silence : ILogger
{
    public void Log(string message) { }
    public void LogWarning(string message) { }
    public void LogError(string message) { }
}
