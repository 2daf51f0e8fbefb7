using System.Numerics;

namespace Dunetrekka.Engine.Tests;

public class CameraTests
{
    [Fact]
    public void World_and_screen_points_convert_both_ways()
    {
        using var run = new TestRun();
        var camera = run.Create().Add<Camera>();
        camera.Object.Position = new(100, 20);
        camera.Size = 5;

        Assert.Equal(new(800, 500), camera.WorldToScreen(new(100, 20)));
        Assert.Equal(new(1600, 1000), camera.WorldToScreen(new(108, 25)));
        Assert.Equal(new(92, 15), camera.ScreenToWorld(Vector2.Zero));
        Assert.Equal(new(1, 1), Vector2.Transform(new(108, 25), camera.ToClip));

        camera.Object.Rotation = 90;
        Assert.Equal(new(800, 1000), Vector2.Round(camera.WorldToScreen(new(95, 20))));
        Assert.Equal(new(95, 20), Vector2.Round(camera.ScreenToWorld(new(800, 1000))));
        Assert.Equal(new(10, 16), Vector2.Round(camera.View.Size));
    }
}
