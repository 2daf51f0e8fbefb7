namespace Dunetrekka.Game.Tests.Data;

public class CoreDataTests
{
    [Fact]
    public void The_day_of_the_first_start_is_kept()
    {
        using var run = new TestRun();
        var first = CoreData.InstallData;
        run.Host.Wind(TimeSpan.FromDays(3));
        run.Host.Step();

        Assert.Equal(first, CoreData.InstallData);
    }
}
