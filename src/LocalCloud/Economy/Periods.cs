namespace Dunetrekka.LocalCloud;

/// <summary>Numbered days and weeks of UTC. Times are seconds since 1970, which began on a Thursday.</summary>
static class Periods
{
    const int DaySeconds = 86400;

    public static int Day(long time) => (int)(time / DaySeconds);

    public static long EndOf(int day) => (day + 1L) * DaySeconds;

    public static long NextMidnight(long time) => EndOf(Day(time));

    /// <summary>
    /// Whether a period makes way for the present one. A clock that is set back brings nothing anew, unless the period lies more
    /// than a week ahead: then the clock was wrong before.
    /// </summary>
    public static bool IsOver(int firstDay, int days, long time) => Day(time) >= firstDay + days || firstDay > Day(time) + 7;

    /// <summary>When the last Monday began.</summary>
    public static long WeekStart(long time) => (Day(time) - (Day(time) + 3) % 7) * (long)DaySeconds;

    public static long WeekEnd(long time) => WeekStart(time) + 7 * DaySeconds;

    /// <summary>Weeks that change on Thursdays, so that a weekend is one whole in every time zone.</summary>
    public static int WeekendWeek(long time) => Day(time) / 7;
}
