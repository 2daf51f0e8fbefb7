namespace Dunetrekka.Game;

/// <summary>Reports what ends the program, and counts early purchases.</summary>
public interface ICrashReporter : IEventService
{
    enum DependencyStatus { Available, Missing }

    bool TreatsUncaughtExceptionsAsFatal { set; }

    /// <summary>The player whom the events are about.</summary>
    string UserId { set; }

    Task<DependencyStatus> CheckDependencies();

    /// <summary>Sets a value that stands in every report.</summary>
    void SetCustomKey(string key, string value);
}
