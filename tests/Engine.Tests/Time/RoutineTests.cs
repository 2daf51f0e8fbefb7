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

    sealed class Host : Component;
}
