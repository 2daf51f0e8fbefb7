using System.Numerics;
using static Dunetrekka.Engine.StrongScrollRect;

namespace Dunetrekka.Engine.Tests.Interface;

public class StrongScrollRectTests
{
    /// <summary>A view of 500 × 500 at the screen's lower left with a content of its width, hung at its top.</summary>
    static StrongScrollRect Build(TestRun run, float contentHeight = 2000, MovementType movement = MovementType.Elastic)
    {
        var screen = run.Create("screen");
        screen.Add<Canvas>();
        var view = new SceneObject("view", screen);
        view.Add<Rect>().Pin(Vector2.Zero, Vector2.Zero, new(500));
        view.Add<NonDrawingGraphicUI>();
        var content = new SceneObject("content", view);
        content.Add<Rect>().Pin(new(0.5f, 1), Vector2.Zero, new(500, contentHeight));
        var scroll = view.Add(new StrongScrollRect { Content = content.Rect, Horizontal = false, MovementType = movement });
        run.Host.Step();
        return scroll;
    }

    static void Touch(TestRun run, float y, bool isDown = true)
    {
        App.Input.SetPointer(Pointer.LeftButton, new(250, y), isDown);
        run.Host.Step();
    }

    static float Place(StrongScrollRect scroll) => scroll.Content!.AnchoredPosition.Y;

    [Fact]
    public void The_content_stays_under_the_finger_from_the_press_on()
    {
        using var run = new TestRun();
        var scroll = Build(run);
        Touch(run, 100);
        Touch(run, 105);
        Assert.Equal(0, Place(scroll));
        Touch(run, 120);
        Assert.Equal(20, Place(scroll), 0.01);
        Touch(run, 345);
        Assert.Equal(245, Place(scroll), 0.01);
    }

    [Fact]
    public void Pulled_past_an_edge_it_yields_ever_less_and_springs_back()
    {
        using var run = new TestRun();
        var scroll = Build(run);
        Touch(run, 300);
        Touch(run, 200);
        Assert.Equal(-49.5, Place(scroll), 0.1);
        Touch(run, -10000);
        Assert.InRange(Place(scroll), -500, -450);

        Touch(run, -10000, isDown: false);
        run.Host.StepSeconds(0.2);
        Assert.InRange(Place(scroll), -100, -10);
        run.Host.StepSeconds(0.5);
        Assert.Equal(0, Place(scroll), 0.25);
    }

    [Fact]
    public void After_a_release_it_runs_out()
    {
        using var run = new TestRun();
        var scroll = Build(run, contentHeight: 10000);
        scroll.Velocity = new(0, 1000);
        run.Host.StepSeconds(1);
        Assert.Equal(135, scroll.Velocity.Y, 0.5);
        Assert.InRange(Place(scroll), 415, 435);
        run.Host.StepSeconds(3);
        Assert.Equal(0, scroll.Velocity.Y);

        scroll.Velocity = new(0, 1000);
        run.Host.Step();
        var place = Place(scroll);
        scroll.StopMovement();
        run.Host.Step();
        Assert.Equal(place, Place(scroll));
    }

    [Fact]
    public void A_flick_carries_the_fingers_speed_on()
    {
        using var run = new TestRun();
        var scroll = Build(run, contentHeight: 10000);
        for (var i = 0; i < 30; i++) Touch(run, 100 + i * 10);
        Touch(run, 390, isDown: false);
        Assert.InRange(scroll.Velocity.Y, 570, 600);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Clamped_it_never_leaves_the_edges(bool byWheel)
    {
        using var run = new TestRun();
        var scroll = Build(run, movement: MovementType.Clamped);
        for (var i = 0; i < 120; i++)
        {
            if (byWheel)
            {
                App.Input.SetPointer(Pointer.LeftButton, new(250, 250), false);
                App.Input.AddScroll(new(0, i < 60 ? 5 : -5));
            }
            else scroll.Velocity = new(0, i < 60 ? -5000 : 5000);
            run.Host.Step();
            Assert.InRange(Place(scroll), -0.01f, 1500.01f);
        }
        Assert.Equal(1500, Place(scroll), 0.01);
    }

    [Fact]
    public void Smaller_content_rests_at_the_top_and_counts_as_an_end()
    {
        using var run = new TestRun();
        var scroll = Build(run, contentHeight: 130.3f);
        Touch(run, 300);
        Touch(run, 400);
        Assert.Equal(49.5, Place(scroll), 0.1);
        Touch(run, 400, isDown: false);
        run.Host.StepSeconds(1);
        Assert.Equal(0, Place(scroll), 0.25);
        Assert.Contains(scroll.VerticalNormalizedPosition, new[] { 0f, 1f });
    }

    [Fact]
    public void The_normalised_position_can_be_read_and_set()
    {
        using var run = new TestRun();
        var scroll = Build(run);
        var heard = Vector2.Zero;
        scroll.OnValueChanged += position => heard = position;
        Assert.Equal(1, scroll.VerticalNormalizedPosition, 0.001);

        scroll.Velocity = new(0, 500);
        scroll.VerticalNormalizedPosition = 0.25f;
        Assert.Equal(1125, Place(scroll), 0.01);
        run.Host.Step(10);
        Assert.Equal(1125, Place(scroll), 0.01);
        Assert.Equal(0.25, heard.Y, 0.001);
    }

    [Fact]
    public void A_window_that_opens_from_nothing_leaves_the_content_in_place()
    {
        using var run = new TestRun();
        var scroll = Build(run);
        scroll.VerticalNormalizedPosition = 0.5f;
        for (var scale = 0f; scale <= 1; scale += 0.05f)
        {
            scroll.Object.LocalScale = new(scale);
            run.Host.Step();
            Assert.Equal(750, Place(scroll));
        }
    }

    [Fact]
    public void An_item_can_pass_its_drags_on_even_after_it_ended_them()
    {
        using var run = new TestRun();
        var scroll = Build(run);
        scroll.Inertia = false;
        var item = new SceneObject("item", scroll.Content!.Object);
        item.Add<Rect>().Pin(new(0, 1), Vector2.Zero, new(500));
        item.Add<NonDrawingGraphicUI>();
        item.Add(new Item(scroll));

        Touch(run, 100);
        Touch(run, 150);
        Assert.Equal(50, Place(scroll), 0.01);
        scroll.OnEndDrag(new());
        Touch(run, 180);
        Assert.Equal(80, Place(scroll), 0.01);
    }

    [Fact]
    public void Scrollbars_take_room_from_the_view_only_while_they_are_needed()
    {
        using var run = new TestRun();
        var scroll = Build(run);
        scroll.Viewport = scroll.AddRect("viewport").Pin(At.TopLeft);
        scroll.Content!.Object.SetParent(scroll.Viewport.Object);
        scroll.Content.Pin(At.TopLeft, Vector2.Zero, new(490, 400));
        var beside = scroll.AddChild<Scrollbar>("beside").Dock(Edge.Right, 20);
        var below = scroll.AddChild<Scrollbar>("below").Dock(Edge.Bottom, 30);
        beside.Direction = SliderDirection.Up;
        scroll.VerticalScrollbar = beside;
        scroll.VerticalScrollbarSpacing = 5;
        scroll.HorizontalScrollbar = below;
        scroll.VerticalScrollbarVisibility = scroll.HorizontalScrollbarVisibility = ScrollbarVisibility.AutoHideAndExpandViewport;

        run.Host.Step(2);
        Assert.Equal((false, false), (beside.Object.Active, below.Object.Active));
        Assert.Equal(new Vector2(500), scroll.Viewport.Size);

        scroll.Content.Height = 940;
        run.Host.Step(2);
        Assert.Equal((true, true), (beside.Object.Active, below.Object.Active));
        Assert.Equal(new Vector2(475, 470), scroll.Viewport.Size);
        Assert.Equal((470f, 475f), (beside.Object.Rect!.Height, below.Object.Rect!.Width));
        Assert.Equal((0.5f, 1f), (beside.Size, beside.Value));

        beside.Value = 0.5f;
        Assert.Equal(235, Place(scroll), 0.01);
    }

    [Fact]
    public void A_view_that_gets_its_height_from_a_column_knows_at_once_whether_it_needs_a_bar()
    {
        using var run = new TestRun();
        var column = run.Create("screen").Add<Canvas>().AddColumn("column", stretches: true).Pin(At.TopLeft, default, new(500));
        var scroll = column.AddChild<StrongScrollRect>("view").Grow();
        scroll.Viewport = scroll.AddRect("viewport").Pin(At.TopLeft);
        scroll.Content = scroll.Viewport.AddRect("content").Pin(At.TopLeft, default, new(100, 400));
        scroll.VerticalScrollbar = scroll.AddChild<Scrollbar>("beside").Dock(Edge.Right, 20);
        scroll.VerticalScrollbarVisibility = ScrollbarVisibility.AutoHideAndExpandViewport;
        run.Host.Step();
        Assert.Equal(new Vector2(500), scroll.Viewport.Size);
    }

    [Fact]
    public void A_list_at_rest_costs_no_memory()
    {
        using var run = new TestRun();
        Build(run);
        Allocations.AssertNone(() => run.Host.Step());
    }

    sealed class Item(StrongScrollRect scroll) : Component, IBeginDrag, IDrag
    {
        public void OnBeginDrag(PointerEvent news) => scroll.OnBeginDrag(news);
        public void OnDrag(PointerEvent news) => scroll.OnDrag(news);
    }
}
