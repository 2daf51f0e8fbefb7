using System.Numerics;

namespace Dunetrekka.Engine.Tests.Physics;

public class RoverTests
{
    [Fact]
    public void A_rover_drives_over_hills_and_its_welds_hold()
    {
        using var run = new TestRun();
        run.Create("Ground").Add(new ChainCollider { Points = TestRover.Hills(-20, 600) });
        var rover = new TestRover(App.Scenes.Active, TestRover.Start);
        run.Host.StepSeconds(1);

        var gaps = new List<float>();
        for (var frame = 0; frame < 60 * 30; frame++)
        {
            rover.Drive(torque: 150);
            run.Host.Step();
            gaps.Add(rover.WidestGap());
        }

        gaps.Sort();
        Assert.True(rover.Parts[0].Position.X > 150, $"It came only to {rover.Parts[0].Position}.");
        Assert.True(gaps[^(gaps.Count / 100)] < 0.01f, $"The widest gap in the 99th percentile is {gaps[^(gaps.Count / 100)]} m.");
        Assert.True(gaps[^1] < 0.05f, $"The widest gap is {gaps[^1]} m.");
    }

    [Fact]
    public void A_rover_at_rest_does_not_jitter()
    {
        using var run = new TestRun();
        var ground = run.Create("Ground");
        ground.Add(new ChainCollider { Points = [new(-20, 0), new(0, 0), new(20, 0)] });
        var rover = new TestRover(App.Scenes.Active, new(0, 2));
        run.Host.StepSeconds(4);

        var places = rover.Parts.Select(part => part.Position).ToArray();
        for (var frame = 0; frame < 120; frame++)
        {
            run.Host.Step();
            for (var i = 0; i < places.Length; i++) Assert.True(Vector2.Distance(places[i], rover.Parts[i].Position) < 0.002f);
        }
    }
}
