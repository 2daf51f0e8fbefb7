namespace Dunetrekka.Engine.Tests.Hosting;

public class StaticStateTests
{
    [Fact]
    public void The_engine_keeps_nothing_from_one_run_to_the_next() => Assert.Empty(StaticState.In(typeof(App).Assembly));

    [Fact]
    public void State_that_would_outlive_a_run_is_found()
    {
        var found = StaticState.In(typeof(Faulty).Assembly).Where(name => name.StartsWith(nameof(Faulty))).Order();
        Assert.Equal(["Faulty.Known", "Faulty.Last", "Faulty.count"], found);
    }

#pragma warning disable CS0169, IDE0044, IDE0051
    static class Faulty
    {
        static int count;
        static readonly Dictionary<string, int> Known = [];
        static readonly GameClock Last = new();
        static readonly PerRun<List<int>> Fine = new(() => []);
        static readonly int[] Table = [1, 2, 3];
        static readonly Color Colour = Color.White;
        static readonly SoundSnapshot Paused = new(("music", 0.5f));
    }

    sealed class GameClock
    {
        public int Hours { get; set; }
    }
#pragma warning restore
}
