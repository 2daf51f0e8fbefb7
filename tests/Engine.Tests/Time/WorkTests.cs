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
    public void Web_requests_are_answered_and_run_out_of_time_in_the_same_frames_in_every_run()
    {
        for (var round = 0; round < 50; round++)
        {
            using var run = new TestRun();
            var replies = new List<string>();
            using var web = new HttpClient(new LocalServer(Answer));
            Ask("slow", 0.1);
            Ask("quick", 0);
            Ask("late", 1);
            for (var i = 0; i < 40; i++)
            {
                // Gives replies that strayed to another thread the time to arrive in a wrong frame.
                if (i % 10 == 0) Thread.Sleep(1);
                run.Host.Step();
            }
            Assert.Equal(["1 quick", "7 slow", "30 late: no answer"], replies);

            async void Ask(string name, double seconds)
            {
                using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(0.5), App.Time.Real);
                try
                {
                    using var reply = await web.PostAsync($"https://cloud.test/{seconds}", new StringContent(name), limit.Token);
                    replies.Add($"{App.Time.Frame} {await reply.Content.ReadAsStringAsync()}");
                }
                catch (OperationCanceledException) { replies.Add($"{App.Time.Frame} {name}: no answer"); }
            }
        }

        static async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
        {
            var name = await request.Content!.ReadAsStringAsync();
            var seconds = double.Parse(request.RequestUri!.AbsolutePath[1..]);
            if (seconds > 0) await Task.Delay(TimeSpan.FromSeconds(seconds), App.Time.Real);
            return new() { Content = new StringContent(name) };
        }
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
