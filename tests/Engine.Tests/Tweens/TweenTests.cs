using System.Numerics;

namespace Dunetrekka.Engine.Tests.Tweens;

public class TweenTests
{
    readonly List<string> calls = [];

    [Fact]
    public void Calls_come_in_order_and_completing_early_runs_those_that_are_left()
    {
        using var run = new TestRun();
        string[] loop = ["step starts", "step completes", "call", "later call", "loop"];
        string[] all = ["start", .. loop, .. loop, "complete", "kill"];

        Story();
        run.Host.StepSeconds(5);
        Assert.Equal(all, calls);

        calls.Clear();
        var early = Story();
        run.Host.StepSeconds(0.3);
        Assert.Equal(all[..4], calls);
        early.Complete();
        Assert.Equal(all, calls);

        calls.Clear();
        var killed = Story();
        run.Host.StepSeconds(0.3);
        killed.Kill();
        killed.Complete();
        run.Host.StepSeconds(5);
        Assert.Equal([.. all[..4], "kill"], calls);
    }

    [Theory]
    [InlineData(99_999, false, 1)]
    [InlineData(99_999, true, 1)]
    [InlineData(100_000, true, 0)]
    public void Completing_does_not_go_through_a_hundred_thousand_silent_loops(int loops, bool yoyo, float end)
    {
        using var run = new TestRun();
        var value = 0f;
        var changes = 0;
        var tween = Tween.Value(0, 1, 1, next =>
        {
            value = next;
            changes++;
        });
        var shine = new Sequence().Append(tween).Looped(loops, yoyo).OnComplete(Say("complete"));
        run.Host.StepSeconds(2.5);

        changes = 0;
        shine.Kill(complete: true);
        Assert.Equal(end, value);
        Assert.Equal(["complete"], calls);
        Assert.InRange(changes, 1, 10);
    }

    [Fact]
    public void A_call_that_kills_or_restarts_its_sequence_is_the_last_of_that_run()
    {
        using var run = new TestRun();
        var killed = new Sequence();
        killed.Append(() => killed.Kill()).Append(Say("never"));
        run.Host.StepSeconds(1);
        Assert.Empty(calls);

        var again = new Sequence();
        again.Append(Say("go")).AppendInterval(0.5f).Append(() =>
        {
            if (calls.Count < 3) again.Restart();
        }).Append(Say("end"));
        run.Host.StepSeconds(3);
        Assert.Equal(["go", "go", "go", "end"], calls);
    }

    [Fact]
    public void A_surviving_sequence_pauses_at_its_end_and_can_be_restarted()
    {
        using var run = new TestRun();
        var alpha = 0f;
        var fade = new Sequence().Append(Tween.To(() => alpha, value => alpha = value, 1, 1 / 3f).Eased(Ease.Linear).Looped(3))
            .Surviving().Delayed(0.5f).OnPause(Say("pause")).OnKill(Say("kill"));

        run.Host.StepSeconds(1);
        Assert.Equal(0.5f, alpha, 0.01);
        fade.Pause();
        run.Host.StepSeconds(1);
        Assert.Equal(0.5f, alpha, 0.01);
        fade.Play();
        run.Host.StepSeconds(1);
        Assert.Equal((1, false, true), (alpha, fade.IsPlaying, fade.IsActive));
        Assert.Equal(["pause", "pause"], calls);

        fade.Restart();
        Assert.Equal(0, alpha);
        run.Host.StepSeconds(1);
        Assert.Equal(0.5f, alpha, 0.01);

        alpha = 0.8f;
        fade.Restart(fromHere: true);
        run.Host.StepSeconds(1);
        Assert.Equal(0.9f, alpha, 0.01);
        Assert.Equal(["pause", "pause"], calls);
    }

    [Fact]
    public void Each_tween_follows_its_own_time()
    {
        using var run = new TestRun();
        var (game, real, physics) = (0f, 0f, 0f);
        Tween.Value(0, 1, 1, value => game = value).Eased(Ease.Linear);
        Tween.Value(0, 1, 1, value => real = value).Eased(Ease.Linear).InRealTime();
        Tween.Value(0, 1, 1, value => physics = value).Eased(Ease.Linear).InPhysicsSteps();

        App.Time.Scale = 0;
        run.Host.StepSeconds(0.5);
        Assert.Equal((0, 0), (game, physics));
        Assert.Equal(0.5f, real, 0.01);

        App.Time.Scale = 0.5f;
        run.Host.StepSeconds(0.5);
        Assert.Equal(0.25f, game, 0.01);
        Assert.Equal(0.25f, physics, 0.001);
    }

    [Fact]
    public void A_tween_ends_quietly_with_its_object()
    {
        using var run = new TestRun();
        var (wheel, hull) = (run.Create(), run.Create());
        var alone = wheel.TweenPosition(new(1, 0), 1).OnComplete(Say("never"));
        var pair = new Sequence().Append(wheel.TweenScale(2, 0.5f)).Append(Say("call")).Append(hull.TweenScale(2, 0.5f)).Looped();

        wheel.Destroy();
        run.Host.StepSeconds(2.1);
        Assert.False(alone.IsActive);
        Assert.True(pair.IsPlaying);
        Assert.Equal(["call", "call"], calls);

        hull.Destroy();
        run.Host.StepSeconds(2);
        Assert.False(pair.IsActive);
        Assert.Equal(["call", "call"], calls);
    }

    [Fact]
    public void What_a_call_throws_is_logged_and_the_tween_goes_on()
    {
        using var run = new TestRun();
        new Sequence().Append(() => throw new InvalidOperationException("Flat tyre.")).Append(Say("next"));
        Tween.Value(0, 1, 1, _ => throw new InvalidOperationException("No axle."));
        run.Host.StepSeconds(1);

        Assert.Equal(["next"], calls);
        Assert.Equal(2, run.TakeErrors().Count);
    }

    [Fact]
    public void Turns_take_the_shortest_way_or_go_by_any_amount()
    {
        using var run = new TestRun();
        var (short_, full) = (run.Create(), run.Create());
        short_.LocalRotation = 350;
        short_.TweenLocalRotation(10, 1).Eased(Ease.Linear);
        full.TweenRotationBy(360, 1).Eased(Ease.Linear);

        run.Host.StepSeconds(0.75);
        Assert.Equal(5, Angle.Positive(short_.LocalRotation), 0.01);
        Assert.Equal(270, full.LocalRotation, 0.01);
    }

    [Fact]
    public void Punches_and_shakes_come_back_to_where_they_began()
    {
        using var run = new TestRun();
        var thing = run.Create();
        thing.LocalPosition = new(3, 4);
        thing.PunchScale(new(0.5f, 0), 1, swings: 1, elasticity: 0).Eased(Ease.Linear);
        thing.ShakePosition(1, new(0.1f, 0.1f), fadeOut: false);

        var (largest, farthest) = (0f, 0f);
        for (var i = 0; i < 70; i++)
        {
            run.Host.Step();
            largest = Math.Max(largest, thing.LocalScale.X);
            farthest = Math.Max(farthest, Vector2.Distance(thing.LocalPosition, new(3, 4)));
        }
        Assert.Equal(1.5f, largest, 0.001);
        Assert.InRange(farthest, 0.05f, 0.1001f);
        Assert.Equal(new(3, 4), thing.LocalPosition);
        Assert.Equal(1, thing.LocalScale.X, 0.0001);
    }

    [Fact]
    public void End_and_duration_can_change_on_the_way()
    {
        using var run = new TestRun();
        var value = 0f;
        var tween = Tween.To(() => value, next => value = next, 8, 1).Eased(Ease.Linear);
        run.Host.StepSeconds(0.5);
        tween.Redirect(4, 2);
        run.Host.StepSeconds(0.5);
        Assert.Equal(3, value, 0.01);
    }

    [Fact]
    public void An_endless_tween_can_be_sent_to_any_time()
    {
        using var run = new TestRun();
        var value = 0f;
        var tween = new Sequence()
            .Append(Tween.Value(0, 1, 1, next => value = next).Eased(Ease.Linear)).Append(Say("never")).Looped(yoyo: true);
        tween.GoTo(1001.25f);
        Assert.Equal(0.75f, value, 0.001);
        Assert.Empty(calls);
    }

    [Fact]
    public void Steady_tweens_allocate_nothing()
    {
        using var run = new TestRun();
        for (var i = 0; i < 100; i++)
        {
            var thing = run.Create();
            new Sequence()
                .Append(thing.TweenScale(2, 0.1f)).Join(thing.TweenPosition(new(1, 1), 0.2f)).Append(() => { }).Looped(yoyo: true);
        }
        Allocations.AssertNone(() => run.Host.Step());
    }

    Sequence Story() => new Sequence()
        .Append(Tween.Value(0, 1, 0.2f, _ => { }).OnStart(Say("step starts")).OnComplete(Say("step completes")))
        .Append(Say("call"))
        .AppendInterval(0.3f)
        .Append(Say("later call"))
        .Looped(2)
        .OnStart(Say("start")).OnStepComplete(Say("loop")).OnComplete(Say("complete")).OnKill(Say("kill"));

    Action Say(string text) => () => calls.Add(text);
}
