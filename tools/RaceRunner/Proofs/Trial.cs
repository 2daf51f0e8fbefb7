namespace Dunetrekka.RaceRunner;

/// <summary>Who drives a solution's track, and how.</summary>
public enum Trial
{
    Solution,

    /// <summary>The solution with all its orders 3 m early.</summary>
    Early,

    /// <summary>The solution with all its orders 3 m late.</summary>
    Late,

    /// <summary>The solution holding speeds that are 15 % lower.</summary>
    Slower,

    /// <summary>The solution holding speeds that are 20 % higher.</summary>
    Faster,

    /// <summary>The solution with parts a level lower.</summary>
    Weaker,

    /// <summary>The solution's rover with the throttle held all the way.</summary>
    Throttle,

    /// <summary>The <see cref="RecipeRover"/> with throttle and boost held all the way.</summary>
    Recipe,

    /// <summary>The rover of the mission's <see cref="RaceRunner.Hint"/>, by somebody who knows only the hint and the signs.</summary>
    Hint,

    /// <summary>The same rover, driven as usual without the hint's advice.</summary>
    Heedless,

    /// <summary>The solution's rover by its other plan, for coins off the good line.</summary>
    Daring,

    /// <summary>The solution's rover with only those upgrades that everybody gets the cards for.</summary>
    Unlucky,

    /// <summary>The plain rover by the solution's plan.</summary>
    Plain,

    /// <summary>The plain rover with the throttle alone.</summary>
    Newcomer,
}
