namespace Dunetrekka.Game;

/// <summary>Where the online client writes what it does.</summary>
public static class Logging
{
    static readonly PerRun<ILogger> logger = new(() => new LoggerDefault());

    public static ILogger Logger { get => logger.Value; set => logger.Value = value; }

    public static void SetLogger(ILogger logger) => Logger = logger;
}
