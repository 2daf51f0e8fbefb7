namespace Dunetrekka.Engine.Tests.Time;

public class ClockTests
{
    [Theory]
    [InlineData(1, 50)]
    [InlineData(0.3f, 50)]
    [InlineData(2, 50)]
    [InlineData(0, 0)]
    public void The_world_takes_fifty_steps_a_real_second_at_any_speed_of_time(float scale, int steps)
    {
        using var run = new TestRun();
        var counter = run.Create().Add<Counter>();
        run.Host.StepSeconds(1);
        counter.Steps = 0;
        counter.Seconds = 0;

        App.Time.Scale = scale;
        run.Host.StepSeconds(10);

        Assert.Equal((steps * 10, scale * 10), (counter.Steps, MathF.Round(counter.Seconds, 3)));
    }

    [Fact]
    public void A_repeating_timer_keeps_its_pace_between_the_frames()
    {
        using var run = new TestRun();
        var times = 0;
        using var timer = App.Time.Real.CreateTimer(_ => times++, null, TimeSpan.FromSeconds(0.025), TimeSpan.FromSeconds(0.025));
        run.Host.StepSeconds(10);
        Assert.InRange(times, 399, 400);
    }

    [Fact]
    public void A_timer_that_sets_itself_anew_without_delay_fires_once_a_frame()
    {
        using var run = new TestRun();
        var times = 0;
        ITimer? timer = null;
        timer = App.Time.Game.CreateTimer(_ =>
        {
            if (++times < 1000) timer!.Change(TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        }, null, TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        run.Host.Step(3);
        Assert.Equal(3, times);
    }

    sealed class Counter : Component, IFixedUpdate
    {
        public int Steps { get; set; }
        public float Seconds { get; set; }

        public void FixedUpdate()
        {
            Steps++;
            Seconds += App.Time.FixedStep;
        }
    }
}
