namespace Dunetrekka.Game;

/// <summary>Where the online client writes what it does.</summary>
public static class Logging
{
    static readonly PerRun<ILogger> logger = new(() => new LoggerDefault());

    public static ILogger Logger => logger.Value;

    public static void SetLogger(ILogger logger) => Logging.logger.Value = logger;
}
