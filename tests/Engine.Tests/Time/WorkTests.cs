namespace Dunetrekka.Engine.Tests.Time;

public class WorkTests
{
    [Fact]
    public void Headless_replies_come_a_frame_later_in_the_order_of_their_asking()
    {
        using var run = new TestRun();
        var replies = new List<string>();
        Ask("first", 20);
        Ask("second", 0);
        Assert.Empty(replies);

        run.Host.Step();
        Assert.Empty(replies);
        run.Host.Step();

        Assert.Equal([$"first on {Environment.CurrentManagedThreadId}", $"second on {Environment.CurrentManagedThreadId}"], replies);

        async void Ask(string name, int milliseconds)
        {
            // As a library would: its own awaits don't ask for the caller's thread.
            await Inner(milliseconds).ConfigureAwait(false);
            await App.Work.Run(() => 0);
            replies.Add($"{name} on {Environment.CurrentManagedThreadId}");
        }

        static async Task Inner(int milliseconds) => await App.Work.Run(() => Thread.Sleep(milliseconds)).ConfigureAwait(false);
    }

    [Fact]
    public void Yielding_lets_a_frame_pass()
    {
        using var run = new TestRun();
        var rounds = 0;
        Circle();
        run.Host.Step(3);
        Assert.Equal(4, rounds);

        async void Circle()
        {
            while (++rounds < 1000) await Task.Yield();
        }
    }

    [Fact]
    public void Timers_follow_their_own_time()
    {
        using var run = new TestRun();
        var fired = new List<string>();
        using var game = App.Time.Game.CreateTimer(_ => fired.Add("game"), null, TimeSpan.FromSeconds(1), Timeout.InfiniteTimeSpan);
        using var real = App.Time.Real.CreateTimer(_ => fired.Add("real"), null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));

        App.Time.Scale = 0;
        run.Host.StepSeconds(2.1);
        Assert.Equal(["real", "real"], fired);

        App.Time.Scale = 2;
        run.Host.StepSeconds(0.55);
        Assert.Equal(["real", "real", "game"], fired);
    }
}
