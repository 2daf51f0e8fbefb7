using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class KitTests
{
    static Stage Stage() => App.Scenes.Active.AddCanvas("Canvas").AddChild<Stage>("Stage");

    [Theory]
    [InlineData(1280, 720, 2275.6, 1280)]
    [InlineData(1600, 1200, 1920, 1280)]
    [InlineData(3440, 1440, 2276, 1280)]
    public void Windows_have_the_same_room_on_every_screen(int width, int height, double expectedWidth, double expectedHeight)
    {
        using var run = new TestRun();
        var stage = Stage();
        App.Screen.Resize(new(width, height));
        run.Host.Step(2);

        Assert.Equal(expectedWidth, stage.Object.Rect!.Width, 0.1);
        Assert.Equal(expectedHeight, stage.Object.Rect!.Height, 0.1);
        Assert.Equal(0, Vector2.Distance(App.Screen.Size / 2, stage.Object.Rect!.WorldCenter), 0.01f);
    }

    [Fact]
    public void Windows_fit_a_canvas_with_little_height()
    {
        using var run = new TestRun();
        var stage = Stage();
        App.Screen.Resize(new(3440, 1440));
        run.Host.Step(2);

        Assert.Equal(1440, stage.Object.Rect!.WorldArea.Height, 0.1);
        Assert.Equal(2276, stage.Object.Rect.Width);
    }

    [Fact]
    public void A_long_text_stays_inside_its_button()
    {
        using var run = new TestRun();
        var button = Stage().AddButton("Double", ButtonColor.Primary, "Belohnung verdoppeln").Sized(260, 96);
        run.Host.Step(2);

        var text = button.Object.GetBelow<Label>()!;
        var covered = text.DrawnArea.Grow(-text.Style.Size / 2).Transform(text.Object.ToWorld);
        var face = button.Object.Rect!.WorldArea;
        Assert.Equal(face, face.Union(covered));
        Assert.True(covered.Width > face.Width / 2);
    }

    [Fact]
    public void A_button_gives_way_when_pressed_and_clicks_on_release_unless_it_is_disabled()
    {
        using var run = new TestRun();
        var clicks = 0;
        var button = Stage().AddButton("Collect", ButtonColor.Primary, "Collect").Pin(At.Center).OnClick(() => clicks++);
        run.Host.Step();
        var middle = App.Screen.Size / 2;

        App.Input.SetPointer(Pointer.LeftButton, middle, true);
        run.Host.Step(20);
        Assert.Equal(0.8, button.Body.Object.LocalScale.X, 0.001);
        Assert.Equal(0, clicks);

        App.Input.SetPointer(Pointer.LeftButton, middle, false);
        run.Host.Step(20);
        Assert.Equal(Vector2.One, button.Body.Object.LocalScale);
        Assert.Equal(1, clicks);

        button.Interactable = false;
        run.Host.Click(middle);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_grey_button_holds_still_but_clicks()
    {
        using var run = new TestRun();
        var clicks = 0;
        var button = Stage().AddButton("Buy", ButtonColor.Primary, "Buy").Pin(At.Center).OnClick(() => clicks++);
        button.SetInteractableState(false);
        run.Host.Step();

        App.Input.SetPointer(Pointer.LeftButton, App.Screen.Size / 2, true);
        run.Host.Step(10);
        Assert.Equal(Vector2.One, button.Body.Object.LocalScale);
        App.Input.SetPointer(Pointer.LeftButton, App.Screen.Size / 2, false);
        run.Host.Step();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(800, 500, Edge.Bottom)]
    [InlineData(60, 500, Edge.Top)]
    [InlineData(1540, 500, Edge.Bottom)]
    [InlineData(800, 60, Edge.Left)]
    public void A_tooltip_touches_its_point_and_stays_on_the_screen(float x, float y, Edge arrow)
    {
        using var run = new TestRun();
        var tip = Stage().AddBubble("Tip", "", arrow);
        tip.Text = "Wheels touch the ground best when their springs are neither too soft nor too hard.";
        tip.PointAt(new(x, y));
        run.Host.Step();

        Assert.True(Vector2.Distance(new(x, y), tip.Arrow.Object.Position) < 0.01f);
        var screen = new Bounds(Vector2.Zero, App.Screen.Size);
        Assert.Equal(screen, screen.Union(tip.Object.Rect!.WorldArea));
    }

    sealed class RestingPlace : Component
    {
        public Vector2 Measured { get; private set; }

        protected override void OnCreated()
        {
            App.Interface.LayOutNow();
            Measured = Object.Position;
        }
    }

    [Fact]
    public void Resting_places_can_be_measured_when_a_scene_comes_to_life()
    {
        using var run = new TestRun();
        RestingPlace item = null!;
        App.Scenes.Register(new("menu", scene =>
        {
            var row = scene.AddCanvas("Canvas").AddChild<Stage>("Stage").AddRow("Row").Pin(At.TopRight);
            row.AddRect("First").Sized(100, 50);
            item = row.AddRect("Second").Sized(200, 50).Object.Add<RestingPlace>();
        }));
        App.Scenes.Load("menu");
        run.Host.Step(2);
        Assert.Equal(item.Object.Position, item.Measured);
    }

    [Fact]
    public void Rows_take_the_width_that_the_scrollbar_leaves()
    {
        using var run = new TestRun();
        var list = Stage().AddScrollList("List").Pin(At.Center, default, new(600, 400));
        for (var i = 0; i < 10; i++) list.Rows.AddListRow("Row").AddText("Name", "Captain Rusty").Grow();
        run.Host.Step(3);

        var bar = list.Scroll.VerticalScrollbar!.Object.Rect!;
        var row = list.Rows.Object.Children[0];
        Assert.Equal(600 - bar.Width - list.Scroll.VerticalScrollbarSpacing, row.Rect!.Width, 0.1);
        Assert.Equal(row.Rect.Width - 48, row.Children[0].Rect!.Width, 0.1);
    }
}
