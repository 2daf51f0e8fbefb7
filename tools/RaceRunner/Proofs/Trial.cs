namespace Dunetrekka.RaceRunner;

/// <summary>Who drives a solution's track, and how.</summary>
public enum Trial
{
    Solution,

    /// <summary>Its rover by its other plan.</summary>
    Daring,

    /// <summary>Its rover with only those upgrades that everybody gets the cards for.</summary>
    Unlucky,

    /// <summary>The plain rover by its plan.</summary>
    Plain,

    /// <summary>The plain rover with the throttle alone.</summary>
    Throttle,
}
