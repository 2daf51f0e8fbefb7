namespace Dunetrekka.Game.Tests;

public class PlaygroundTests
{
    [Fact]
    public void The_rover_drives_over_the_hills_in_one_piece()
    {
        using var run = new TestRun(Playground.Build);
        var rover = App.Scenes.FindAll<ToyDriver>().Single();
        var joints = rover.Object.GetAllBelow<Joint>().Count;
        var start = rover.Cockpit.Position.X;

        run.Host.Press(Key.Right, frames: 20 * 60);

        Assert.InRange(rover.Cockpit.Position.X - start, 150, 400);
        Assert.InRange(Angle.Between(0, rover.Cockpit.Rotation), -60, 60);
        Assert.Equal(joints, rover.Object.GetAllBelow<Joint>().Count);
    }
}
