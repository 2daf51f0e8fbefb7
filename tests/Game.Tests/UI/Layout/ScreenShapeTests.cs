using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class ScreenShapeTests
{
    [Theory]
    [InlineData(1920, 1080, 0, 1920, 1280)]
    [InlineData(2200, 1000, 0, 2532, 1170)]
    [InlineData(2200, 1000, 80, 2080, 1280)]
    [InlineData(3840, 1080, 80, 2692, 1170)]
    public void Every_canvas_has_the_reference_for_the_screen_when_the_change_is_told(int width, int height, int inset, int x, int y)
    {
        using var run = new TestRun();
        var early = App.Scenes.Active.AddCanvas("Early").Get<CanvasScaler>()!;
        early.Object.Active = false;
        List<Vector2> told = [];
        ResolutionChangeChecker.Instance.SafeAreaChanged += _ => told.Add(early.ReferenceResolution);

        App.Screen.Resize(new(width, height), new(new(inset, 0), new(width, height)));
        App.Screen.Resize(new(width, 0));
        run.Host.Step(2);
        Assert.Equal([new(x, y)], told);
        Assert.Equal(new(x, y), App.Scenes.Active.AddCanvas("Late").Get<CanvasScaler>()!.ReferenceResolution);
    }

    [Fact]
    public void A_high_popup_shrinks_on_a_wide_screen_and_still_darkens_all_of_it()
    {
        using var run = new TestRun();
        var popup = App.Scenes.Active.AddCanvas("Canvas").AddPopup("Popup", "", new(1400, 1220));
        App.Screen.Resize(new(3840, 1080));
        run.Host.Step(2);
        Assert.InRange(popup.Frame.Rect.WorldArea.Height, 1000, 1080);
        Assert.Equal(0, Vector2.Distance(App.Screen.Size, popup.Object.Rect!.WorldArea.Size), 0.1f);
        App.Screen.Resize(new(1920, 1280));
        run.Host.Step(2);
        Assert.Equal(1220, popup.Frame.Rect.WorldArea.Height, 0.1f);
    }

    [Theory]
    [InlineData(1920, 1080, 1, 2275.6)]
    [InlineData(1600, 1000, 0.9034, 2267)]
    [InlineData(1024, 768, 0.8469, 2267)]
    public void The_overrider_shrinks_its_area_on_narrower_screens(int width, int height, double scale, double areaWidth)
    {
        using var run = new TestRun();
        var area = App.Scenes.Active.AddCanvas("Canvas").AddChild<CanvasScalerOverrider>("Area");
        App.Screen.Resize(new(width, height));
        run.Host.Step();
        Assert.Equal(scale, area.ScaleFactor, 0.001);
        Assert.Equal(areaWidth, area.Object.Rect!.Width, 0.1);
    }

    [Fact]
    public void The_ground_of_a_side_panel_reaches_over_the_inset()
    {
        using var run = new TestRun();
        var panel = App.Scenes.Active.AddCanvas("Canvas").AddChild<SafeAreaContainerUI>("Safe").AddRect("Panel").Dock(Edge.Left, 300);
        var ground = panel.AddRect("Ground").Dock(Edge.Right, 0);
        ground.Object.Add(new RectWithOutsideSafeAreaUI(panel));
        Assert.Equal(300, ground.Width);
        App.Screen.Resize(new(1920, 1080), new(new(120, 0), new(1920, 1080)));
        Assert.Equal(120, panel.WorldArea.Min.X, 0.1f);
        Assert.InRange(ground.WorldArea.Min.X, -30, 0);
    }

    [Fact]
    public void A_curve_scales_the_canvas_until_it_is_switched_off()
    {
        using var run = new TestRun();
        var canvas = run.Create().Add<Canvas>();
        var scaler = canvas.Object.Add(
            new CanvasCurveScaler { CurveReferenceSize = Curve.Linear((600, 2), (1400, 4)), ReferencePixelsPerUnit = 50 });
        Assert.Equal(1.5f, canvas.ScaleFactor, 0.001f);
        Assert.Equal(new(50), canvas.AddImage("Coin", Art.Icon("coin")).Rect.Size);
        scaler.Enabled = false;
        Assert.Equal((1, 100), (canvas.ScaleFactor, canvas.ReferencePixelsPerUnit));
        canvas.Object.Add<CanvasCurveScaler>();
        Assert.Equal(1, canvas.ScaleFactor);
    }
}
