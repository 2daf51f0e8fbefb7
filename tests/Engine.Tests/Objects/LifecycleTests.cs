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
    public void A_component_switched_off_and_on_in_its_start_is_updated_once_a_frame_until_it_is_destroyed()
    {
        using var run = new TestRun();
        var blinker = run.Create("Lamp").Add(new Blinker());

        run.Host.Step();
        run.Host.Step();
        blinker.DestroyNow();
        run.Host.Step();

        Assert.Equal(2, blinker.Updates);
    }

    [Fact]
    public void What_is_doomed_is_gone_before_the_picture_is_made()
    {
        using var run = new TestRun();
        var list = run.Create("List");
        var counter = list.Add(new RowCounter());
        var old = new SceneObject("Old", list);
        run.Host.Step();

        old.Destroy();
        _ = new SceneObject("New", list);
        run.Host.Step();

        Assert.Equal(1, counter.RowsDrawn);
    }

    [Fact]
    public void A_handler_that_throws_at_a_destruction_does_not_silence_the_later_ones()
    {
        using var run = new TestRun();
        var thing = run.Create("Thing");
        var told = 0;
        foreach (var mortal in new IMortal[] { thing, thing.Add(new Blinker()) })
        {
            mortal.Destroyed += () => throw new InvalidOperationException("Broken handler");
            mortal.Destroyed += () => told++;
        }

        thing.DestroyNow();

        Assert.Equal(2, told);
        Assert.Equal(2, run.TakeErrors().Count);
    }

    [Fact]
    public void More_can_be_made_of_a_copy_and_kept_off_until_they_are_needed()
    {
        using var run = new TestRun();
        var calls = new List<string>();
        var first = new Template("Row", row => row.Add(new Recorder(calls))).Instantiate();
        calls.Clear();

        var spare = first.Template!.Instantiate(active: false);
        run.Host.Step();
        Assert.DoesNotContain("created Row(Clone)", calls);
        spare.Active = true;
        Assert.Contains("created Row(Clone)", calls);
    }

    [Fact]
    public void A_hook_that_throws_is_logged_once_with_its_path_and_the_frames_go_on()
    {
        using var run = new TestRun();
        var calls = new List<string>();
        new SceneObject("Engine", run.Create("Rover")).Add(new Thrower());
        run.Create("Other").Add(new Recorder(calls));

        run.Host.Step(5);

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

    [Fact]
    public void Hooks_may_add_switch_and_destroy_anything()
    {
        using var run = new TestRun();
        var calls = new List<string>();
        var parent = run.Create("parent");
        parent.Active = false;
        parent.Add(new Meddler
        {
            Created = self =>
            {
                self.Object.Add(new Recorder(calls));
                new SceneObject("made", self.Object).Add(new Recorder(calls));
                self.Object.Find("switched")!.Active = false;
                self.Object.Find("destroyed")!.DestroyNow();
            },
            Disabled = self => self.Object.DestroyNow(),
        });
        foreach (var name in new[] { "switched", "destroyed", "left" }) new SceneObject(name, parent).Add(new Recorder(calls));

        parent.Active = true;
        Assert.Equal(["created parent", "enabled parent", "created made", "enabled made", "created left", "enabled left"], calls);

        calls.Clear();
        parent.Active = false;
        Assert.False(parent.IsAlive());
        Assert.Equal(["parent", "left", "made"], Names("disabled"));
        Assert.Equal(["parent", "left", "made"], Names("destroyed"));

        calls.Clear();
        run.Host.Step(2);
        Assert.Empty(calls);

        IEnumerable<string> Names(string hook) => calls.Where(call => call.StartsWith(hook)).Select(call => call[(hook.Length + 1)..]);
    }

    [Fact]
    public void An_object_still_knows_its_place_and_path_while_it_is_destroyed()
    {
        using var run = new TestRun();
        var parent = run.Create("Rover");
        parent.Position = new(5, 0);
        var wheel = new SceneObject("Wheel", parent);
        var seen = "";
        wheel.Add(new Meddler { Destroyed = self => seen = $"{self.Object.Path} at {self.Object.Position.X}" });
        parent.Position = new(6, 0);

        wheel.DestroyNow();

        Assert.Equal("Rover/Wheel at 6", seen);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void A_component_cleans_up_even_if_a_listener_to_its_end_throws()
    {
        using var run = new TestRun();
        var isCleanedUp = false;
        Component component = run.Create().Add(new Meddler { Destroyed = _ => isCleanedUp = true });
        component.Destroyed += () => throw new InvalidOperationException("Out of oil.");

        component.DestroyNow();

        Assert.True(isCleanedUp);
        Assert.Single(run.TakeErrors());
    }

    [Fact]
    public void Each_end_is_told_once_even_when_hooks_destroy_one_another()
    {
        using var run = new TestRun();
        var ends = new List<string>();
        var parent = run.Create("parent");
        var (first, second) = (new SceneObject("first", parent), new SceneObject("second", parent));
        first.Add(new Meddler { Destroyed = _ => second.DestroyNow() });
        second.Add(new Meddler { Disabled = self => self.DestroyNow(), Destroyed = _ => ends.Add("component") });
        foreach (var item in (SceneObject[])[parent, first, second]) item.Destroyed += () => ends.Add(item.Name);

        parent.DestroyNow();

        Assert.Equal(["component", "second", "first", "parent"], ends);
    }

    sealed class Meddler : Component
    {
        public Action<Meddler>? Created { get; init; }
        public Action<Meddler>? Disabled { get; init; }
        public new Action<Meddler>? Destroyed { get; init; }

        protected override void OnCreated() => Created?.Invoke(this);
        protected override void OnDisabled() => Disabled?.Invoke(this);
        protected override void OnDestroyed() => Destroyed?.Invoke(this);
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

    sealed class Blinker : Component, IUpdate
    {
        public int Updates { get; private set; }

        public void Update() => Updates++;

        protected override void OnStart()
        {
            Enabled = false;
            Enabled = true;
        }
    }

    sealed class RowCounter : Component, IBeforeDraw
    {
        public int RowsDrawn { get; private set; }

        public void BeforeDraw() => RowsDrawn = Object.Children.Count;
    }
}
