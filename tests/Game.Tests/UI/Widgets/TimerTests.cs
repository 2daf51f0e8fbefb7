namespace Dunetrekka.Game.Tests.UI;

public class TimerTests : WidgetTests
{
    static DateTime In(double seconds) => TimeManager.Instance.RealUtcTime.AddSeconds(seconds);

    [Theory]
    [InlineData(86_400, "1 d 0 h")]
    [InlineData(86_399, "23 h 59 min")]
    [InlineData(60, "1 min 0 s")]
    [InlineData(59.9, "59 s")]
    [InlineData(-90_061, "0 s")]
    public void It_shows_the_two_largest_units_that_are_left(double seconds, string shown)
    {
        var timer = Stage.AddTimer("Ends");
        timer.SetTime(In(seconds), "Ends in");
        Assert.Equal("Ends in|" + shown, Shown(timer));
    }

    [Fact]
    public void It_expires_once_and_can_be_wound_up_by_whoever_hears_of_it()
    {
        TimeManager.Instance.GenerateMissionsResetTimers();
        var timer = Stage.AddTimer("Ends");
        var expiries = 0;
        timer.TimerExpired += () =>
        {
            if (++expiries == 1) timer.SetTime(In(2.5), "");
        };
        timer.SetTime(In(-5), "");
        Assert.Equal(0, expiries);
        Run.Host.StepSeconds(2.2);
        Assert.Equal((1, "1 s"), (expiries, Shown(timer)));
        Run.Host.StepSeconds(5);
        Assert.Equal((2, "0 s"), (expiries, Shown(timer)));
    }

    [Fact]
    public void It_never_expires_after_it_was_zeroed_switched_off_or_destroyed()
    {
        TimeManager.Instance.GenerateMissionsResetTimers();
        var timers = Enumerable.Range(0, 3).Select(_ => Stage.AddTimer("Ends")).ToList();
        var expiries = 0;
        timers[2].Object.Active = false;
        foreach (var timer in timers)
        {
            timer.TimerExpired += () => expiries++;
            timer.SetTime(In(2), "");
        }
        timers[0].ZeroTime();
        timers[1].Object.Active = false;
        timers[1].Object.Active = true;
        timers[2].Object.Destroy();
        Run.Host.StepSeconds(4);
        Assert.Equal((0, "0 s", "2 s"), (expiries, Shown(timers[0]), Shown(timers[1])));
    }

    [Theory]
    [InlineData("German", true, "5 s")]
    [InlineData("German", false, "5 Sekunden")]
    [InlineData("Dutch", true, "5 Sekunden")]
    public void Only_German_units_give_way_in_a_narrow_place(string language, bool isNarrow, string shown)
    {
        CoreData.BasicUserProfile = new() { UserLanguage = language };
        TextPresets.ApplyLocalization("""{ "format_seconds": "{0} Sekunden" }""", English);
        var timer = Stage.AddTimer("Ends", isNarrow: isNarrow);
        timer.SetTime(In(5), "");
        Assert.Equal(shown, Shown(timer));
    }
}
