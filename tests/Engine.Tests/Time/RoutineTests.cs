namespace Dunetrekka.Engine.Tests.Time;

public class RoutineTests
{
    [Fact]
    public void A_routine_runs_to_its_first_wait_at_once_and_ends_with_its_host()
    {
        using var run = new TestRun();
        var host = run.Create().Add<Host>();
        var log = new List<string>();

        var routine = host.StartRoutine(Steps());
        Assert.Equal(["begun"], log);

        run.Host.StepSeconds(0.5);
        Assert.Equal(["begun", "next frame"], log);
        run.Host.StepSeconds(0.6);
        Assert.Equal("a second later", log[^1]);

        host.Object.Active = false;
        run.Host.StepSeconds(2);
        Assert.False(routine.IsRunning);
        Assert.Equal("cleaned up", log[^1]);

        IEnumerator<Wait> Steps()
        {
            try
            {
                log.Add("begun");
                yield return Wait.NextFrame;
                log.Add("next frame");
                yield return Wait.Seconds(1);
                log.Add("a second later");
                yield return Wait.Seconds(1);
                log.Add("never");
            }
            finally { log.Add("cleaned up"); }
        }
    }

    [Fact]
    public void A_routine_can_begin_in_any_hook_and_goes_on_in_the_next_frame()
    {
        using var run = new TestRun();
        var frames = new List<string>();
        run.Create().Add(new Starter(frames));
        run.Host.Step(3);
        Assert.Equal(["created 0", "update 1", "created 1", "update 2"], frames);
    }

    [Fact]
    public void Routines_outlive_the_switch_of_their_component_but_not_that_of_their_object()
    {
        using var run = new TestRun();
        var host = run.Create().Add<Host>();
        var steps = 0;
        var cleanedUp = false;
        host.StartRoutine(Steps());

        host.Enabled = false;
        run.Host.Step(2);
        Assert.Equal((3, false), (steps, cleanedUp));

        run.Host.Step();
        Assert.Equal((4, true), (steps, cleanedUp));
        run.Host.Step();
        Assert.Equal(4, steps);

        IEnumerator<Wait> Steps()
        {
            try
            {
                while (true)
                {
                    if (++steps == 4) host.Object.Active = false;
                    yield return Wait.NextFrame;
                }
            }
            finally { cleanedUp = true; }
        }
    }

    [Fact]
    public void A_condition_that_throws_ends_its_routine_alone()
    {
        using var run = new TestRun();
        var host = run.Create("Rover").Add<Host>();
        var cleanedUp = false;
        var steps = 0;
        var broken = host.StartRoutine(Waiting());
        host.StartRoutine(Counting());

        run.Host.Step(2);

        Assert.Contains("Rover (Host)", Assert.Single(run.TakeErrors()));
        Assert.Equal((false, true, 2), (broken.IsRunning, cleanedUp, steps));

        IEnumerator<Wait> Waiting()
        {
            try { yield return Wait.Until(() => throw new InvalidOperationException("Out of oil.")); }
            finally { cleanedUp = true; }
        }

        IEnumerator<Wait> Counting()
        {
            for (; ; steps++) yield return Wait.NextFrame;
        }
    }

    sealed class Host : Component;

    sealed class Starter(List<string> frames) : Component, IUpdate
    {
        bool begun;

        public void Update()
        {
            if (!begun) StartRoutine(Steps("update"));
            begun = true;
        }

        protected override void OnCreated() => StartRoutine(Steps("created"));

        IEnumerator<Wait> Steps(string name)
        {
            frames.Add($"{name} {App.Time.Frame}");
            yield return Wait.NextFrame;
            frames.Add($"{name} {App.Time.Frame}");
        }
    }
}
