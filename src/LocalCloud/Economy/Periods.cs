namespace Dunetrekka.LocalCloud;

/// <summary>Numbered days and weeks of UTC. Times are seconds since 1970, which began on a Thursday.</summary>
static class Periods
{
    const int DaySeconds = 86400;

    public static int Day(int time) => time / DaySeconds;

    public static int EndOf(int day) => (day + 1) * DaySeconds;

    public static int NextMidnight(int time) => EndOf(Day(time));

    /// <summary>
    /// Whether a period makes way for the present one. A clock that is set back brings nothing anew, unless the period lies more
    /// than a week ahead: then the clock was wrong before.
    /// </summary>
    public static bool IsOver(int firstDay, int days, int time) => Day(time) >= firstDay + days || firstDay > Day(time) + 7;

    /// <summary>When the last Monday began.</summary>
    public static int WeekStart(int time) => (Day(time) - (Day(time) + 3) % 7) * DaySeconds;

    public static int WeekEnd(int time) => WeekStart(time) + 7 * DaySeconds;

    /// <summary>Weeks that change on Thursdays, so that a weekend is one whole in every time zone.</summary>
    public static int WeekendWeek(int time) => Day(time) / 7;
}
