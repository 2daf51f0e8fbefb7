namespace Dunetrekka.Game.Tests.Core;

public class CommandTests
{
    readonly List<string> log = [];

    [Fact]
    public void Queues_within_queues_run_in_order_and_within_one_frame()
    {
        using var run = new TestRun();
        var inner = new QueueCommand(new Step("b", log), new Step("c", log));
        inner.AddCompleteHandler(command => log.Add($"inner {command.Complete}"));
        var queue = new QueueCommand(new Step("a", log), inner, new Step("d", log));
        queue.AddCommandCompleteHandler((_, child) => log.Add(child == inner ? "told of inner" : "told"));
        queue.AddCompleteHandler(_ => log.Add("end"));

        queue.Execute();
        Assert.Equal(["a", "told", "b", "c", "inner True", "told of inner", "d", "told", "end"], log);

        queue.Execute();
        queue.Add(new Step("more", log));
        queue.Execute();
        Assert.Equal(["end", "more", "end"], log[8..]);
    }

    [Fact]
    public void A_terminated_queue_ends_silently_with_the_step_that_runs()
    {
        using var run = new TestRun();
        var (running, waiting) = (new Step("running", log, waits: true), new Step("waiting", log));
        var queue = new QueueCommand(running, waiting);
        queue.AddCompleteHandler(_ => log.Add("end"));
        queue.Execute();

        queue.TerminateCommand();
        Assert.False(queue.Complete);
        running.End();
        Assert.True(queue.Complete && waiting.Terminate);
        Assert.Equal(["running"], log);
    }

    [Fact]
    public void Commands_run_side_by_side_until_the_last_has_ended()
    {
        using var run = new TestRun();
        var slow = new Step("slow", log, waits: true);
        var all = new ParallelCommand();
        foreach (var command in new ICommand[] { new Step("at once", log), slow, new ParallelCommand() }) all.Add(command);
        all.AddCompleteHandler(_ => log.Add("end"));

        all.Execute();
        Assert.Equal(["at once", "slow"], log);
        slow.End();
        Assert.Equal("end", log[^1]);
    }

    [Fact]
    public void A_delay_stands_still_with_the_game_and_can_be_called_off()
    {
        using var run = new TestRun();
        var (kept, calledOff) = (new DelayCommand(0.5f), new DelayCommand(0.5f));
        kept.Execute();
        calledOff.Execute();
        calledOff.TerminateCommand();

        App.Time.Scale = 0;
        run.Host.StepSeconds(2);
        Assert.False(kept.Complete);
        App.Time.Scale = 1;
        run.Host.StepSeconds(0.6);
        Assert.True(kept.Complete);
        Assert.False(calledOff.Complete);
    }

    sealed class Step(string name, List<string> log, bool waits = false) : BaseCommand
    {
        public void End() => NotifyComplete();

        protected override void ExecInternal()
        {
            log.Add(name);
            if (!waits) NotifyComplete();
        }
    }
}
