namespace Dunetrekka.Game.Tests.Core;

public class TimeManagerTests
{
    static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    static TimeManager Clock => TimeManager.Instance;

    [Fact]
    public void Of_two_alarms_with_one_name_the_later_stays_and_goes_off_once()
    {
        using var run = new TestRun();
        var fired = new List<string>();
        var noon = Clock.RealUtcTime;
        Clock.RegisterNewTimer("deal", noon + 2 * Hour, () => fired.Add("first"));
        Clock.RegisterNewTimer("deal", noon + Hour, () => fired.Add("earlier"));
        Assert.Equal(noon + 2 * Hour, Clock.GetTimerDate("deal"));
        Clock.RegisterNewTimer("deal", noon + 3 * Hour, () => fired.Add("later"));
        Clock.RegisterNewTimer("deal", noon + 3 * Hour, () => fired.Add("same time"));

        run.Host.Wind(2 * Hour);
        run.Host.Step(2);
        Assert.Empty(fired);
        run.Host.Wind(Hour);
        run.Host.Step(2);
        Assert.Equal(["same time"], fired);
        Assert.Equal(DateTime.MaxValue, Clock.GetTimerDate("deal"));
    }

    [Fact]
    public void Alarms_of_one_frame_go_off_together_even_if_one_fails_removes_another_or_puts_it_off()
    {
        using var run = new TestRun();
        var fired = new List<string>();
        var now = Clock.RealUtcTime;
        Clock.RegisterNewTimer("broken", now, () => throw new InvalidOperationException("Oops"));
        Clock.RegisterNewTimer("changing", now, () =>
        {
            fired.Add("changing");
            Clock.ResetTimer("removed");
            Clock.RegisterNewTimer("put off", now + Hour, () => fired.Add("put off"));
        });
        Clock.RegisterNewTimer("removed", now, () => fired.Add("removed"));
        Clock.RegisterNewTimer("put off", now, () => fired.Add("too early"));
        Clock.RegisterNewTimer("last", now, () => fired.Add("last"));

        run.Host.Step(3);
        Assert.Equal(["changing", "last"], fired);
        Assert.Contains("broken", Assert.Single(run.TakeErrors()));
        run.Host.Wind(Hour);
        run.Host.Step();
        Assert.Equal(["changing", "last", "put off"], fired);
    }

    [Theory]
    [InlineData("2024-05-01T05:59:59.999", 360, "2024-05-01T06:00")]
    [InlineData("2024-05-01T06:00", 360, "2024-05-01T12:00")]
    [InlineData("2024-05-01T23:30", 1440, "2024-05-02T00:00")]
    [InlineData("2024-05-01T22:00", 420, "2024-05-02T04:00")]
    [InlineData("2024-05-02T00:00", 420, "2024-05-02T07:00")]
    public void Days_are_cut_into_periods_from_midnight_on(string now, int minutes, string boundary)
    {
        using var run = new TestRun();
        Assert.Equal(DateTime.Parse(boundary), Clock.GetNearMissionReset(DateTime.Parse(now), TimeSpan.FromMinutes(minutes)));
    }

    [Theory]
    [InlineData(1441, "MORE THAN 24 HOURS RESET PERIOD")]
    [InlineData(0, "ZERO/NEGATIVE MINUTES RESET PERIOD")]
    public void No_day_can_be_cut_into_longer_or_empty_periods(int minutes, string message)
    {
        using var run = new TestRun();
        var error = Assert.ThrowsAny<Exception>(() => Clock.GetNearReset(TimeSpan.FromMinutes(minutes)));
        Assert.Equal(message, error.Message);
    }

    [Fact]
    public void The_clock_ticks_once_a_second_however_often_the_game_loads()
    {
        using var run = new TestRun();
        var ticks = 0;
        Clock.RealUtcTimeChanged += _ => ticks++;
        new GenerateTimersCommand().Execute();
        new GenerateTimersCommand().Execute();
        run.Host.StepSeconds(3.1);
        Assert.Equal(3, ticks);
        App.Time.Scale = 0;
        run.Host.StepSeconds(2);
        Assert.Equal(3, ticks);
    }

    [Fact]
    public void The_race_timer_stops_goes_on_and_begins_anew()
    {
        using var run = new TestRun();
        Clock.StartRaceTimer(reset: true);
        run.Host.StepSeconds(2);
        Clock.StopRaceTimer();
        run.Host.StepSeconds(2);
        Assert.Equal(2, Clock.RaceTime.Value, 0.01);
        Clock.StartRaceTimer();
        run.Host.StepSeconds(1);
        Assert.Equal(3, Clock.RaceTime.Value, 0.01);
        Clock.StartRaceTimer(reset: true);
        Assert.Equal(0, Clock.RaceTime.Value);
    }

    [Fact]
    public void Two_minutes_pass_between_adverts()
    {
        using var run = new TestRun();
        Assert.True(Clock.IsInterstitialAvailableByTime());
        Clock.UpdateInterstitialTimer();
        Assert.Equal("01/05/2026 12:02:00", App.Preferences.GetText(PrefsPresets.NextInterstitialTime));
        run.Host.Wind(TimeSpan.FromSeconds(119));
        run.Host.Step();
        Assert.False(Clock.IsInterstitialAvailableByTime());
        run.Host.Wind(TimeSpan.FromSeconds(1));
        run.Host.Step();
        Assert.True(Clock.IsInterstitialAvailableByTime());
    }
}
