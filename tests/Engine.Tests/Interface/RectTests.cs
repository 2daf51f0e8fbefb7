using System.Numerics;

namespace Dunetrekka.Engine.Tests.Interface;

public class RectTests
{
    [Fact]
    public void Canvases_follow_the_screen_even_if_something_else_fails_to()
    {
        using var run = new TestRun();
        App.Screen.Resized += () => throw new InvalidOperationException("Too small.");
        var canvas = run.Create("Canvas").Add<Canvas>();

        App.Screen.Resize(new(800, 600));

        Assert.Equal(new(800, 600), canvas.Object.Rect!.Size);
        Assert.Contains("Too small.", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void The_root_canvas_is_as_large_as_the_screen_in_units_of_its_own()
    {
        using var run = new TestRun();
        var canvas = run.Create("canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>().ReferenceResolution = new(1920, 1280);
        var panel = canvas.AddRect("panel").Stretch(new(10, 20, 30, 40));

        Assert.Equal(new(2048, 1280), canvas.Object.Rect!.Size);
        Assert.Equal(new(2008, 1220), panel.Size);

        App.Screen.Resize(new(1920, 640));
        Assert.Equal(new(3840, 1280), canvas.Object.Rect.Size);
        Assert.Equal(new(3800, 1220), panel.Size);
        Assert.Equal(new(5, 20), panel.Object.LocalToWorld(panel.Area.Min));
    }

    [Fact]
    public void Anchors_place_a_rectangle_and_its_position_can_be_set_in_the_world()
    {
        using var run = new TestRun();
        var canvas = run.Create("canvas").Add<Canvas>();
        canvas.ScaleFactor = 2;
        var box = canvas.AddRect("box");
        box.Set(anchorMin: new(0.5f, 0), anchorMax: new(1, 0), pivot: new(0, 0), anchoredPosition: new(10, 20), sizeDelta: new(-50, 60));

        Assert.Equal(new(350, 60), box.Size);
        Assert.Equal(new(820, 40), box.Object.Position);

        box.Object.Position = new(100, 200);
        Assert.Equal(new(-350, 100), box.AnchoredPosition);
        box.Width = 100;
        Assert.Equal(-300, box.SizeDelta.X);

        box.TieTo(Edge.Right, 30, 200);
        Assert.Equal(new(1600 - 60 - 400, 200), box.Object.Position);
    }

    [Fact]
    public void The_safe_area_follows_the_screen()
    {
        using var run = new TestRun();
        var canvas = run.Create("canvas").Add<Canvas>();
        var safe = canvas.AddChild<SafeAreaContainerUI>("safe").Object.Rect!;
        Assert.Equal(new(1600, 1000), safe.Size);
        var wide = canvas.AddRect("wide").Stretch().Object.Add(new SafeAreaContainerUI { IgnoreWidth = true });
        var fitted = Vector2.Zero;
        wide.OnViewRescale += () => fitted = wide.Object.Rect!.Size;
        App.Screen.Resize(new(2400, 1080), new(new(600, 0), new(2400, 810)));
        Assert.Equal(new(1800, 810), safe.Size);
        Assert.Equal(new(2400, 810), fitted);
        Assert.Equal(new(600, 0), safe.Object.LocalToWorld(safe.Area.Min));
    }
}
