using R3;

namespace Dunetrekka.Game.Tests.Core;

public class TimeUpdatingConfigTests
{
    static readonly TimeSpan Day = TimeSpan.FromHours(24);

    readonly List<Subject<string>> fetches = [];

    TimeUpdatingConfig<string> Config() => new(() =>
    {
        fetches.Add(new());
        return fetches[^1];
    }, Day);

    void Answer(string text)
    {
        fetches[^1].OnNext(text);
        fetches[^1].OnCompleted();
    }

    [Fact]
    public void It_is_fetched_at_once_and_at_the_next_boundary()
    {
        using var run = new TestRun();
        using var config = Config();
        config.UpdateNow();
        Assert.Single(fetches);
        run.Host.Wind(Day / 2 - TimeSpan.FromSeconds(1.01));
        run.Host.Step();
        Answer("today");
        Assert.Equal(("today", false), (config.Value.Value, config.IsUpdating));

        config.UpdateNow(scheduleAfter: false);
        Answer("bought");
        run.Host.StepSeconds(1.1);
        Assert.Equal(3, fetches.Count);
        Answer("tomorrow");
        Assert.Equal("tomorrow", config.Value.Value);
    }

    [Fact]
    public void It_catches_up_after_a_night_of_sleep_even_while_another_fetch_is_open()
    {
        using var run = new TestRun();
        using var config = Config();
        Answer("today");
        config.UpdateNow(scheduleAfter: false);
        run.Host.Wind(Day);
        run.Host.Step(2);
        Answer("still today");
        run.Host.Step(2);
        Assert.Equal(3, fetches.Count);
    }

    [Fact]
    public void Coming_back_fetches_it_only_if_a_boundary_has_passed()
    {
        using var run = new TestRun();
        GameManager.IsApplicationPause.Value = true;
        using var config = Config();
        Assert.Empty(fetches);
        GameManager.IsApplicationPause.Value = false;
        Answer("today");

        void SleepUntilAfter(TimeSpan time)
        {
            GameManager.IsApplicationPause.Value = true;
            run.Host.Wind(time);
            run.Host.Step();
            GameManager.IsApplicationPause.Value = false;
        }
        SleepUntilAfter(Day / 3);
        Assert.Single(fetches);
        SleepUntilAfter(Day / 3);
        Assert.Equal(2, fetches.Count);
    }

    [Fact]
    public void A_failed_fetch_is_tried_again_and_an_old_one_no_more()
    {
        using var run = new TestRun();
        run.Host.Wind(Day / 2 - TimeSpan.FromSeconds(1));
        run.Host.Step();
        var config = Config();
        fetches[0].OnCompleted();
        Assert.False(config.IsUpdating);
        run.Host.StepSeconds(1.1);
        Assert.Equal(2, fetches.Count);

        config.Dispose();
        Answer("too late");
        config.UpdateNow();
        run.Host.Wind(Day * 2);
        GameManager.IsApplicationPause.Value = true;
        GameManager.IsApplicationPause.Value = false;
        Assert.Null(config.Value.Value);
        Assert.Equal(2, fetches.Count);
    }
}
