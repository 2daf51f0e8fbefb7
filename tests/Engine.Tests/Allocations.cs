namespace Dunetrekka.Engine.Tests;

static class Allocations
{
    /// <summary>Fails when a frame keeps allocating after its first hundred times.</summary>
    public static void AssertNone(Action frame)
    {
        Measure();
        // The runtime itself allocates here now and then, but not in every round.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Measure()));

        long Measure()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++) frame();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
