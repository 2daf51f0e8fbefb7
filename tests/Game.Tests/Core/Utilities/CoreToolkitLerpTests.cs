namespace Dunetrekka.Game.Tests.Core;

public class CoreToolkitLerpTests
{
    [Fact]
    public void A_lerp_goes_evenly_in_game_time_and_ends_once()
    {
        using var run = new TestRun();
        var ends = 0;
        var lerp = new CoreToolkitLerp(10, 20, 0.5f);
        lerp.OnLerpEnd += _ => ends++;
        run.Host.StepSeconds(0.25);
        Assert.Equal(15, lerp.Value, 0.001);

        App.Time.Scale = 0;
        run.Host.StepSeconds(1);
        Assert.Equal(15, lerp.Value, 0.001);

        App.Time.Scale = 1;
        run.Host.StepSeconds(1);
        Assert.Equal((20, 1), (lerp.Value, ends));
    }

    [Fact]
    public void Lerps_end_beside_each_other_also_when_one_is_stopped_or_fails()
    {
        using var run = new TestRun();
        var ended = new List<string>();
        CoreToolkitLerp Start(string name, float time)
        {
            var lerp = new CoreToolkitLerp(0, 1, time);
            lerp.OnLerpEnd += _ => ended.Add(name);
            return lerp;
        }
        Start("empty", 0);
        var stopped = Start("stopped", 0.1f);
        var failing = Start("failing", 0.1f);
        failing.OnLerpUpdate += _ => throw new InvalidOperationException("Oops");
        var last = Start("last", 0.1f);
        last.OnLerpUpdate += _ => stopped.Stop();

        run.Host.StepSeconds(0.2);
        Assert.Equal(["empty", "last"], ended);
        Assert.Single(run.TakeErrors());
    }
}
