namespace Dunetrekka.RaceRunner;

/// <summary>Who drives a solution's track, and how.</summary>
public enum Trial
{
    Solution,

    /// <summary>The solution's rover by its other plan, for coins off the good line.</summary>
    Daring,

    /// <summary>The solution's rover with only those upgrades that everybody gets the cards for.</summary>
    Unlucky,

    /// <summary>The plain rover by the solution's plan.</summary>
    Plain,

    /// <summary>The plain rover with the throttle alone.</summary>
    Throttle,
}
