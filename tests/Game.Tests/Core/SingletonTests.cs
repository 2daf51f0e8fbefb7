namespace Dunetrekka.Game.Tests.Core;

public class SingletonTests
{
    [Fact]
    public void A_manager_is_made_once_and_survives_scenes_only_if_it_is_meant_to()
    {
        using var run = new TestRun(() =>
        {
            App.Scenes.Register(new("track", _ => { }));
            App.Scenes.Load("track");
        });
        var (local, lasting) = (LocalManager.Instance, LastingManager.Instance);
        Assert.Same(local, LocalManager.Instance);
        Assert.Equal(typeof(LastingManager).FullName, lasting.Object.Name);

        App.Scenes.UnloadAsync(App.Scenes.Find("track")!);
        run.Host.Step(2);
        Assert.Same(lasting, LastingManager.Instance);
        Assert.NotSame(local, LocalManager.Instance);
    }

    [Fact]
    public void The_first_of_several_managers_in_the_scenes_is_the_one()
    {
        using var run = new TestRun();
        var first = run.Create().Add<LocalManager>();
        run.Create().Add<LocalManager>();
        Assert.Same(first, LocalManager.Instance);
        Assert.Same(first, LocalManager.Instance);
        Assert.Contains(typeof(LocalManager).FullName!, Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void Managers_are_made_until_the_last_frame_is_over_and_not_while_everything_is_destroyed()
    {
        var found = new List<object?>();
        using (var run = new TestRun())
        {
            run.Create().Add<Rect>().Destroyed += () => found.Add(LocalManager.Instance);
            App.Quit();
            Assert.NotNull(LastingManager.Instance);
        }
        Assert.Null(Assert.Single(found));
    }

    [Fact]
    public void What_other_threads_report_runs_in_order_on_the_main_thread()
    {
        using var run = new TestRun(MainThreadQueue.Init);
        var queue = MainThreadQueue.Instance!;
        var log = new List<string>();
        var mainThread = Environment.CurrentManagedThreadId;

        var other = new Thread(() =>
        {
            queue.BeginInvokeOnMainThread(() =>
            {
                log.Add($"first, {mainThread == Environment.CurrentManagedThreadId}");
                queue.BeginInvokeOnMainThread(() => log.Add("within"));
            });
            queue.BeginInvokeOnMainThread(() => log.Add("second"));
        });
        other.Start();
        other.Join();
        Assert.Empty(log);
        run.Host.Step();
        Assert.Equal(["first, True", "within", "second"], log);
    }

    sealed class LocalManager : MBSingleton<LocalManager>;

    sealed class LastingManager : MBSingletonDD<LastingManager>;
}
