using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class LayoutHelperTests
{
    static Canvas Canvas() => App.Scenes.Active.AddCanvas("Canvas");

    [Theory]
    [InlineData(280, true, 642)]
    [InlineData(400, true, 800)]
    [InlineData(400, false, 100)]
    public void Rows_become_twice_as_wide_as_their_widest_value_that_shows(float width, bool shows, float expected)
    {
        using var run = new TestRun();
        var column = Canvas().AddColumn("Rows");
        var row = column.AddRect("Row");
        var value = row.AddRect("Value");
        column.Object.Add(new ColumnWidthSetterUI([row], [value]));
        value.Width = width;
        value.Object.Active = shows;
        run.Host.Step(2);
        Assert.Equal(expected, row.Width);
    }

    [Fact]
    public void An_image_follows_the_size_of_its_sprite_and_a_copy_takes_the_size_that_the_layout_gave()
    {
        using var run = new TestRun();
        var canvas = Canvas();
        var row = canvas.AddRow("Row");
        var image = row.AddImage("Image", new("small", new(100, 50)));
        image.Object.Add(new ImageNativeSize { ScaleOffset = 0.5f });
        var copy = canvas.AddRect("Copy");
        copy.Object.Add(new ResizeByAnotherRectUI(row.Object.Rect!, copy));
        run.Host.Step();
        image.Sprite = new("large", new(200, 300));
        run.Host.Step();
        Assert.Equal((new Vector2(150, 75), new Vector2(300, 450)), (copy.Size, row.Object.Rect!.Size));
    }

    [Fact]
    public void A_click_is_forwarded_past_what_is_ignored_and_never_in_a_circle()
    {
        using var run = new TestRun();
        var canvas = Canvas();
        List<string> clicked = [];
        var (ground, below, between) = (Add("ground"), Add("below"), Add("between"));
        var forwarder = canvas.AddChild<NonDrawingGraphicUI>("Glass").Stretch().Object.Add(new UIRaycastForwarder { IgnoreObjects = [ground] });
        run.Host.Click(new(800, 500));
        Assert.Equal(["below"], clicked);

        forwarder.IgnoreObjects.AddRange(below, between);
        run.Host.Click(new(800, 500));
        Assert.Equal(["below"], clicked);

        forwarder.IgnoreObjects.Remove(below);
        below.Add(new UIRaycastForwarder { IgnoreObjects = [ground, between] });
        run.Host.Click(new(800, 500));
        Assert.Equal(["below", "below"], clicked);

        SceneObject Add(string name) => canvas.AddColor(name, Color.White).Stretch().OnClick(() => clicked.Add(name)).Object;
    }

    [Fact]
    public void A_forwarded_drag_stays_with_what_it_began_on()
    {
        using var run = new TestRun();
        var canvas = Canvas();
        var below = canvas.AddColor("Below", Color.White).Object.Add<Dragged>();
        canvas.AddChild<NonDrawingGraphicUI>("Glass").Stretch().Object.Add<UIRaycastForwarder>();
        run.Host.Drag(new(790, 500), new(990, 500));
        Assert.Equal(990, below.EndedAt);
    }

    [Fact]
    public void The_picture_of_the_planet_is_chosen_by_the_current_mission()
    {
        using var run = RunningGame.Start().EnterMenu();
        var planet = CoreData.BasicUserProgress!.CurrentMission.Location;
        var image = Canvas().AddImage("Planet", null);
        image.Object.Add(new LocationDependentImage(image, new("elsewhere", Art.Icon("coin")), new(planet.ID, planet.BiomeSprite)));
        Assert.Same(planet.BiomeSprite, image.Sprite);
        image.Object.Add(new LocationDependentImage(image));
        Assert.Null(image.Sprite);
    }

    sealed class Dragged : Component, IEndDrag
    {
        public float EndedAt { get; private set; }

        public void OnEndDrag(PointerEvent news) => EndedAt = news.Position.X;
    }
}
