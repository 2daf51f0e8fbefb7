using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class ScrollListTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_list_goes_on_with_wheel_drag_and_bar_and_a_drag_is_no_click(bool isSideways)
    {
        using var run = new TestRun();
        var canvas = App.Scenes.Active.AddCanvas("Canvas");
        var list = (isSideways ? canvas.AddSidewaysList("List") : canvas.AddScrollList("List")).Pin(At.Center, default, new(600));
        var clicks = 0;
        for (var i = 0; i < 5; i++) list.Rows.AddButton("Button").Sized(560, 560).OnClick(() => clicks++);
        list.Scroll.Inertia = false;
        run.Host.Step(3);
        var middle = App.Screen.Size / 2;
        var onward = isSideways ? -Vector2.UnitX : Vector2.UnitY;
        Assert.Equal(568, list.Scroll.ViewRect.Size[isSideways ? 1 : 0], 0.01);

        run.Host.Click(middle);
        App.Input.AddScroll(new(0, -1));
        run.Host.StepSeconds(1);
        Assert.Equal(100, Way(), 0.1);

        run.Host.Drag(middle, middle + onward * 50 * canvas.ScaleFactor);
        Assert.Equal(150, Way(), 0.1);
        Assert.Equal(1, clicks);

        var handle = list.Object.GetBelow<Scrollbar>()!.Handle!.WorldCenter;
        run.Host.Drag(handle, handle - onward * 1000);
        Assert.Equal(5 * 560 + 4 * 16 - 600, Way(), 0.1);

        float Way() => Vector2.Dot(list.Scroll.Content!.AnchoredPosition, onward);
    }
}
