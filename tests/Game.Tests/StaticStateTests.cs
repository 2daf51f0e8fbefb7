namespace Dunetrekka.Game.Tests;

public class StaticStateTests
{
    [Fact]
    public void Game_and_services_keep_nothing_from_one_run_to_the_next() =>
        Assert.Empty(StaticState.In(typeof(Kit).Assembly).Concat(StaticState.In(typeof(LocalCloud.Cloud).Assembly)));
}
