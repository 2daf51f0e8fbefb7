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

    [Theory]
    [InlineData("nothing", 0, "Large")]
    [InlineData("nothing", 700, "Small")]
    [InlineData("a cover", 0, "")]
    [InlineData("a text", 0, "")]
    [InlineData("a short list", 0, "Small")]
    public void Arrow_keys_move_the_list_under_the_pointer_or_else_the_largest_in_reach(string change, float pointer, string expected)
    {
        using var run = new TestRun();
        var canvas = App.Scenes.Active.AddCanvas("Canvas");
        ScrollList[] lists =
        [
            canvas.AddScrollList("Large").Pin(At.Left, new(40, 0), new(600)),
            canvas.AddScrollList("Small").Pin(At.Left, new(700, 0), new(400)),
            canvas.AddSidewaysList("Sideways").Pin(At.Right, default, new(700)),
        ];
        foreach (var list in lists) list.Rows.AddRect("Entry").Sized(2000, change == "a short list" && list == lists[0] ? 100 : 2000);
        if (change == "a cover") canvas.AddColor("Cover", Color.White).Stretch();
        if (change == "a text") App.Interface.Selected = canvas.AddTextField("Text").Pin(At.Top, default, new(300, 60));
        App.Input.SetPointer(Pointer.LeftButton, new((pointer + 20) * canvas.ScaleFactor, App.Screen.Size.Y / 2), false);
        run.Host.Step(3);

        run.Host.Press(Key.Down, frames: 20);
        var moved = from list in lists where list.Scroll.Content!.AnchoredPosition != default select list.Object.Name;
        Assert.Equal(expected, string.Join(" ", moved));
    }
}
