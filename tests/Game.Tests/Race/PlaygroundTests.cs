namespace Dunetrekka.Game.Tests.Race;

public class PlaygroundTests
{
    [Fact]
    public void The_rover_drives_over_all_hills_in_one_piece_and_stays_on_the_track()
    {
        using var run = new TestRun(Playground.Build);
        var rover = App.Scenes.FindAll<ToyDriver>().Single();
        var joints = rover.Object.GetAllBelow<Joint>().Count;

        run.Host.Press(Key.Right, frames: 20 * 60);
        Assert.InRange(rover.Cockpit.Position.X, 150, 400);
        run.Host.Press(Key.Right, frames: 50 * 60);
        Assert.InRange(rover.Cockpit.Position.X, 600, 620);
        Assert.InRange(Angle.Between(0, rover.Cockpit.Rotation), -10, 10);
        Assert.Equal(joints, rover.Object.GetAllBelow<Joint>().Count);
    }

    [Theory]
    [InlineData(180)]
    [InlineData(110)]
    [InlineData(-90)]
    public void A_rover_that_fell_over_gets_back_on_its_wheels(float turn)
    {
        using var run = new TestRun(Playground.Build);
        var rover = App.Scenes.FindAll<ToyDriver>().Single();
        (rover.Object.Position, rover.Object.Rotation) = (new(5, 8), turn);
        run.Host.StepSeconds(6);
        Assert.InRange(Angle.Between(0, rover.Cockpit.Rotation), -10, 10);
    }
}
