namespace Dunetrekka.Game.Tests.Data;

public class PartBlueprintsTests
{
    [Fact]
    public void Every_part_can_be_read()
    {
        using var run = new TestRun();
        Assert.NotEmpty(PartBlueprints.All);
        Assert.Equal(14, PartBlueprints.Pilot.Bodies.Count);
    }
}
