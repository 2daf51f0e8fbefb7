namespace Dunetrekka.Game.Tests;

public class StaticStateTests
{
    [Fact]
    public void The_game_keeps_nothing_from_one_run_to_the_next() => Assert.Empty(StaticState.In(typeof(Kit).Assembly));
}
