namespace Dunetrekka.Game.Tests.Shelf;

public class PollingPoolTests
{
    sealed class Voice : Component
    {
        public bool Speaks { get; set; }
    }

    sealed class Voices() : PollingPool<Voice>(new("Voice", thing => thing.Add<Voice>()))
    {
        protected override bool IsActive(Voice component) => component.Speaks;
    }

    [Fact]
    public void Idle_items_are_taken_back_once_a_frame()
    {
        using var run = new TestRun();
        var pool = new Voices();
        var first = pool.Get();
        Assert.NotSame(first, pool.Get());

        run.Host.Step();
        first.Speaks = true;
        var second = pool.Get();
        Assert.NotSame(first, second);
        Assert.True(first.Object.Active && second.Object.Active);

        run.Host.Step();
        (first.Speaks, second.Speaks) = (false, true);
        Assert.Same(first, pool.Get());
    }
}
