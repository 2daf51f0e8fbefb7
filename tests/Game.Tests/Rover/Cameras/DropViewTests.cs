using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class DropViewTests
{
    [Fact]
    public void The_floor_of_a_drop_is_seen_before_the_rover_leaves_its_edge()
    {
        const float Edge = 30, Floor = -6;
        using var run = new TestRun();
        var camera = GameManager.Instance.MainCamera = run.Create("Camera").Add<Camera>();
        var race = new TestRace(run.Host, "first", "drop6");
        CameraManager.Instance.SetCameraTarget(GameCameras.Race, race.Rover.Object);
        CameraManager.Instance.SelectCamera(GameCameras.Race);

        race.Hold(RaceInput.Gas, 2);
        Assert.Equal(0, CameraManager.Instance.Race.Lead.Y);
        while (race.Rover.CockpitPosition.Value.X < Edge) race.Hold(RaceInput.Gas, 0.02f);
        Assert.InRange(camera.View.Min.Y, Floor - 4, Floor - 0.5f);
        Assert.True(camera.View.Contains(race.Rover.CockpitPosition.Value));
    }
}
