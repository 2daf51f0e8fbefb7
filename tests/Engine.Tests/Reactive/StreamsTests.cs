using R3;

namespace Dunetrekka.Engine.Tests.Reactive;

public class StreamsTests
{
    readonly List<string> seen = [];

    [Fact]
    public void Subscriptions_and_timers_end_with_their_component()
    {
        using var run = new TestRun();
        var coins = new ReactiveProperty<int>(1);
        var owner = run.Create().Add<Owner>();
        var unborn = new SceneObject("Template").Add<Owner>();
        coins.Subscribe(value => seen.Add($"coins {value}")).EndWith(owner);
        coins.Subscribe(value => seen.Add($"unborn {value}")).EndWith(unborn);
        owner.After(0.5, () => seen.Add("timer"));
        owner.After(1.5, () => seen.Add("late timer"));
        run.Host.StepSeconds(1);
        coins.Value = 1;
        coins.ForceNotify();
        Assert.Equal(["coins 1", "unborn 1", "timer", "coins 1", "unborn 1"], seen);

        owner.Object.DestroyNow();
        unborn.DestroyNow();
        coins.Subscribe(value => seen.Add($"too late {value}")).EndWith(owner);
        seen.Clear();
        coins.Value = 2;
        run.Host.StepSeconds(1);
        Assert.Empty(seen);
    }

    [Fact]
    public void Streams_follow_the_frames_and_the_game_time_of_their_run()
    {
        for (var i = 0; i < 2; i++)
        {
            using var run = new TestRun();
            seen.Clear();
            var speed = 0;
            Observable.EveryValueChanged(this, _ => speed).Subscribe(value => seen.Add($"speed {value}"));
            Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => seen.Add("tick"));

            App.Time.Scale = 2;
            run.Host.StepSeconds(0.75);
            speed = 3;
            run.Host.StepSeconds(0.5);
            Assert.Equal(["speed 0", "tick", "speed 3", "tick"], seen);
        }
    }

    [Fact]
    public void What_a_subscriber_throws_is_logged_as_an_error()
    {
        using var run = new TestRun();
        var hits = new Subject<int>();
        hits.Subscribe(_ => throw new InvalidOperationException("Ouch."));
        hits.Subscribe(value => seen.Add($"hit {value}"));
        hits.OnNext(7);
        Assert.Equal(["hit 7"], seen);
        Assert.Contains("Ouch.", Assert.Single(run.TakeErrors()));
    }

    sealed class Owner : Component;
}
