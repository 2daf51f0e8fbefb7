namespace Dunetrekka.Game.Tests;

public class StaticStateTests
{
    [Fact]
    public void Game_shelf_and_services_keep_nothing_from_one_run_to_the_next() =>
        Assert.Empty(new[] { typeof(Kit), typeof(ShelfKit), typeof(LocalCloud.Cloud) }.SelectMany(type => StaticState.In(type.Assembly)));
}
