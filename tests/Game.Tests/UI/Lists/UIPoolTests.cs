namespace Dunetrekka.Game.Tests.UI;

public class UIPoolTests
{
    static (UIPool Pool, Rect Home) Build(int cache = 0)
    {
        var pool = new UIPool();
        var home = App.Scenes.Active.AddCanvas("Canvas").AddRect("Home");
        pool.AddPool(home.AddPrototype(at => at.AddChild<Thing>("Thing")), cache);
        return (pool, home);
    }

    [Fact]
    public void A_released_object_comes_back_a_frame_later_even_if_its_owner_is_off()
    {
        using var run = new TestRun();
        var (pool, home) = Build();
        var thing = pool.GetPoolObject<Thing>();
        Assert.False(thing.Object.Active);
        thing.Object.SetParent(home.Object.Parent);
        thing.Object.Active = thing.IsUsed = true;

        var held = thing;
        pool.ReleasePoolObject(ref held);
        home.Object.Active = false;
        Assert.Null(held);
        Assert.True(thing is { IsUsed: true, IsRunning: true });
        Assert.NotSame(thing, pool.GetPoolObject<Thing>());

        run.Host.Step();
        Assert.Equal((false, false, home.Object), (thing.IsUsed, thing.Object.Active, thing.Object.Parent));
        Assert.Same(thing, pool.GetPoolObject<Thing>());
    }

    [Fact]
    public void A_second_pool_of_a_type_and_a_second_release_change_nothing()
    {
        using var run = new TestRun();
        var (pool, home) = Build(cache: 1);
        pool.AddPool(home.AddPrototype(at => at.AddChild<Thing>("Other")), cache: 5);
        var thing = pool.GetPoolObject<Thing>();
        Assert.Equal(3, home.Object.Children.Count);

        var again = thing;
        pool.ReleasePoolObject(ref thing);
        pool.ReleasePoolObject(ref thing);
        pool.ReleasePoolObject(ref again);
        run.Host.Step();
        Assert.Equal(["Thing(Clone) not part of Thing Pool"], run.TakeErrors());
        Assert.NotSame(pool.GetPoolObject<Thing>(), pool.GetPoolObject<Thing>());
    }

    [Fact]
    public void What_is_destroyed_on_its_way_back_is_not_handed_out_again()
    {
        using var run = new TestRun();
        var (pool, _) = Build();
        var thing = pool.GetPoolObject<Thing>();
        pool.GetPool<Thing>()!.Release(thing);
        thing.Object.DestroyNow();
        run.Host.Step(2);
        Assert.True(pool.GetPoolObject<Thing>().IsAlive());
    }

    sealed class Thing : Component, UIPool.IPoolObject
    {
        public bool IsUsed { get; set; }

        public void ResetObject() => IsUsed = false;
    }
}
