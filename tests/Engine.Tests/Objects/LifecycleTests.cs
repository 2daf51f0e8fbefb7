namespace Dunetrekka.Engine.Tests.Objects;

public class LifecycleTests
{
    [Fact]
    public void Hooks_run_parents_first_and_start_waits_for_the_next_frame()
    {
        using var run = new TestRun();
        var calls = new List<string>();
        var template = new Template("Rover", rover =>
        {
            rover.Add(new Recorder(calls));
            new SceneObject("Wheel", rover).Add(new Recorder(calls));
        });

        var copy = template.Instantiate();
        Assert.Equal(["created Rover(Clone)", "created Wheel", "enabled Rover(Clone)", "enabled Wheel"], calls);

        calls.Clear();
        run.Host.Step();
        Assert.Equal(["start Rover(Clone)", "start Wheel", "update Rover(Clone)", "update Wheel"], calls);

        calls.Clear();
        copy.Active = false;
        run.Host.Step();
        copy.Active = true;
        copy.Destroy();
        Assert.True(copy.IsAlive());
        run.Host.Step();
        Assert.False(copy.IsAlive());
        Assert.Equal(
            [
                "disabled Rover(Clone)", "disabled Wheel", "enabled Rover(Clone)", "enabled Wheel", "update Rover(Clone)", "update Wheel",
                "disabled Rover(Clone)", "disabled Wheel", "destroyed Rover(Clone)", "destroyed Wheel",
            ], calls);
    }

    [Fact]
    public void A_hook_that_throws_is_logged_with_its_path_and_the_frame_goes_on()
    {
        using var run = new TestRun();
        var calls = new List<string>();
        new SceneObject("Engine", run.Create("Rover")).Add(new Thrower());
        run.Create("Other").Add(new Recorder(calls));

        run.Host.Step();

        Assert.Contains("Rover/Engine (Thrower)", Assert.Single(run.TakeErrors()));
        Assert.Contains("update Other", calls);
    }

    [Fact]
    public void Components_run_by_the_order_of_their_class_and_then_by_age()
    {
        using var run = new TestRun();
        var calls = new List<string>();
        run.Create("late").Add(new Recorder(calls, order: 5));
        run.Create("first").Add(new Recorder(calls));
        run.Create("second").Add(new Recorder(calls));
        run.Create("early").Add(new Recorder(calls, order: -5));

        run.Host.Step();

        Assert.Equal(["update early", "update first", "update second", "update late"], calls.Where(call => call.StartsWith("update")));
    }

    sealed class Thrower : Component, IUpdate
    {
        public void Update() => throw new InvalidOperationException("Out of oil.");
    }

    sealed class Recorder(List<string> calls, int order = 0) : Component, IUpdate
    {
        public override int Order => order;

        public void Update() => calls.Add("update " + Object.Name);

        protected override void OnCreated() => calls.Add("created " + Object.Name);
        protected override void OnEnabled() => calls.Add("enabled " + Object.Name);
        protected override void OnStart() => calls.Add("start " + Object.Name);
        protected override void OnDisabled() => calls.Add("disabled " + Object.Name);
        protected override void OnDestroyed() => calls.Add("destroyed " + Object.Name);
    }
}
