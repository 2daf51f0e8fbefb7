namespace Dunetrekka.Engine.Tests.Hosting;

public class RunTests
{
    static readonly PerRun<int> Score = new(100);
    static readonly Template Wheel = new("Wheel", wheel => wheel.Add<Memory>());

    [Fact]
    public void Every_run_begins_with_fresh_state()
    {
        for (var round = 0; round < 2; round++)
        {
            using var run = new TestRun();
            Assert.Equal((100, 0, 0), (Score.Value, Wheel.Model.Get<Memory>()!.Value, App.Time.Frame));
            Assert.Equal(1, App.Time.Scale);
            Assert.Empty(App.Scenes.Loaded);
            Assert.Empty(App.Scenes.FindAll<Memory>());

            Score.Value = 5;
            Wheel.Model.Get<Memory>()!.Value = 5;
            Wheel.Instantiate();
            App.Time.Scale = 0;
            run.Host.Step(3);
        }
    }

    [Fact]
    public void Quitting_ends_the_frames_tells_the_objects_and_keeps_the_preferences()
    {
        using var run = new TestRun();
        var files = App.Files;
        var memory = run.Create().Add<Memory>();
        run.Host.Step(2);
        App.Quit(3);
        run.Host.Step(5);
        Assert.Equal((2, 3), (App.Time.Frame, App.ExitCode));

        run.Host.Dispose();

        Assert.False(memory.IsAlive());
        Assert.Equal("yes", new Preferences(files).GetText("told"));
    }

    [Fact]
    public void A_game_that_fails_to_start_leaves_room_for_the_next_run()
    {
        Assert.Throws<InvalidOperationException>(() => new TestRun(() => throw new InvalidOperationException()));
        using var run = new TestRun();
        run.Host.Step();
    }

    [Fact]
    public void A_run_goes_on_when_another_one_tries_to_begin_beside_it()
    {
        using var run = new TestRun();
        Assert.Throws<InvalidOperationException>(() => new TestRun());
        run.Host.Step(2);
        Assert.Equal(2, App.Time.Frame);
    }

    sealed class Memory : Component
    {
        public int Value { get; set; }

        protected internal override void OnApplicationQuit() => App.Preferences.Set("told", "yes");
    }
}
