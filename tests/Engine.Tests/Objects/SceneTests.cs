namespace Dunetrekka.Engine.Tests.Objects;

public class SceneTests
{
    [Fact]
    public void A_scene_comes_to_life_as_a_whole_so_that_its_components_find_each_other_at_once()
    {
        using var run = new TestRun();
        var found = 0;
        App.Scenes.Register(new("menu", scene =>
        {
            scene.Create("first").Add(new Caller(() => found = App.Scenes.FindAll<Caller>().Count()));
            scene.Create("second").Add(new Caller(() => { }));
            var off = scene.Create("off");
            off.Active = false;
            off.Add(new Caller(() => Assert.Fail("It is switched off.")));
        }));

        App.Scenes.Load("menu");

        Assert.Equal(2, found);
    }

    [Fact]
    public void Nothing_outlives_its_scene_or_joins_it_afterwards()
    {
        using var run = new TestRun();
        SceneObject? debris = null;
        App.Scenes.Register(new("race", scene => scene.Create("Rover").Destroyed += () => debris = scene.Create("Debris")));
        var race = App.Scenes.Load("race");

        var unload = App.Scenes.UnloadAsync(race);
        run.Host.StepUntil(() => unload.IsDone);

        Assert.True(debris!.IsDestroyed);
        Assert.Throws<InvalidOperationException>(() => race.Create("Late"));
    }

    [Fact]
    public void Scenes_load_with_progress_and_unload_without_the_persistent_objects()
    {
        using var run = new TestRun();
        var prepared = new TaskCompletionSource();
        App.Scenes.Register(new("race", scene => scene.Create("Track"), async progress =>
        {
            progress.Report(0.5f);
            await prepared.Task;
        }));
        App.Scenes.Register(new("menu", scene => scene.Create("Planet")));
        var menu = App.Scenes.Load("menu");
        Assert.Same(menu, App.Scenes.Active);

        var load = App.Scenes.LoadAsync("race");
        run.Host.Step();
        Assert.Equal(0.45f, load.Progress);
        prepared.SetResult();
        Assert.Equal(0.9f, load.Progress);
        Assert.True(run.Host.StepUntil(() => load.IsDone));
        Assert.Equal(["menu", "race"], App.Scenes.Loaded.Select(scene => scene.Name));

        var keeper = run.Create("Keeper");
        var guest = new SceneObject("Guest", App.Scenes.Find("race")!.Objects[0]);
        App.Scenes.KeepForever(keeper);
        App.Scenes.Active = App.Scenes.Find("race")!;
        App.Scenes.UnloadAsync(App.Scenes.Active);
        run.Host.Step(2);

        Assert.Same(menu, App.Scenes.Active);
        Assert.Equal((true, false), (keeper.IsAlive(), guest.IsAlive()));
    }

    [Fact]
    public void A_scene_that_can_not_be_built_leaves_nothing_behind()
    {
        using var run = new TestRun();
        App.Scenes.Register(new("menu", scene => scene.Create("Planet")));
        App.Scenes.Register(new("broken", scene =>
        {
            App.Scenes.Active = scene;
            scene.Create("Track");
            throw new InvalidOperationException("No ground.");
        }));
        var menu = App.Scenes.Load("menu");

        var load = App.Scenes.LoadAsync("broken");
        Assert.True(run.Host.StepUntil(() => load.IsDone));

        Assert.Contains("No ground.", Assert.Single(run.TakeErrors()));
        Assert.Same(menu, Assert.Single(App.Scenes.Loaded));
        Assert.Same(menu, App.Scenes.Active);
    }

    sealed class Caller(Action created) : Component
    {
        protected override void OnCreated() => created();
    }
}
