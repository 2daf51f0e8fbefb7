using System.Numerics;
using R3;

namespace Dunetrekka.Engine.Tests.Interface;

public class ControlTests
{
    static readonly Vector2 Middle = new(150, 50);

    /// <summary>A canvas with one object from 100 to 200 along x and from 0 to 100 along y.</summary>
    static SceneObject Build(TestRun run)
    {
        var screen = run.Create("screen");
        screen.Add<Canvas>();
        return TestArea.Add("control", screen, 100, 100, 100);
    }

    [Fact]
    public void A_click_is_heard_by_handlers_and_stream_unless_the_button_or_a_group_is_disabled()
    {
        using var run = new TestRun();
        var button = Build(run).Add<Button>();
        var group = button.Object.Parent!.Add<Group>();
        var handled = 0;
        var streamed = 0;
        button.Clicked += () => handled++;
        button.Clicks.Subscribe(_ => streamed++);

        run.Host.Click(Middle);
        Assert.Equal((1, 1), (handled, streamed));

        group.Interactable = false;
        run.Host.Click(Middle);
        Assert.Equal(ControlState.Disabled, button.State.CurrentValue);
        group.Interactable = true;
        button.Interactable = false;
        run.Host.Click(Middle);
        Assert.Equal((1, 1), (handled, streamed));

        button.Interactable = true;
        run.Host.Click(Middle);
        Assert.Equal((2, 2), (handled, streamed));
    }

    [Fact]
    public void A_button_shows_what_the_pointer_does_to_it()
    {
        using var run = new TestRun();
        var button = Build(run).Add<Button>();
        var states = new List<ControlState>();
        button.State.Subscribe(states.Add);

        run.Host.Drag(Middle, new(500, 50), frames: 2);
        run.Host.Click(Middle);
        App.Input.SetPointer(Pointer.LeftButton, new(500, 50), false);
        run.Host.Step();
        run.Host.Click(new(500, 50));

        Assert.Equal([
            ControlState.Normal, ControlState.Highlighted, ControlState.Pressed, ControlState.Selected,
            ControlState.Highlighted, ControlState.Pressed, ControlState.Highlighted, ControlState.Selected,
            ControlState.Normal], states);
    }

    [Fact]
    public void A_button_that_is_hidden_while_held_is_at_rest()
    {
        using var run = new TestRun();
        var button = Build(run).Add<Button>();
        App.Input.SetPointer(Pointer.LeftButton, Middle, true);
        run.Host.Step();
        Assert.Equal(ControlState.Pressed, button.State.CurrentValue);

        button.Object.Active = false;
        Assert.Equal(ControlState.Normal, button.State.CurrentValue);
    }

    [Fact]
    public void The_tint_fades_on_real_time()
    {
        using var run = new TestRun();
        App.Time.Scale = 0;
        var button = Build(run).Add<Button>();
        var graphic = button.Get<Graphic>()!;
        button.Colors = new() { Disabled = new(0.5f, 0.5f, 0.5f), Multiplier = 0.5f, FadeTime = 0.2f };
        Assert.Equal(0.5, graphic.Tint.R, 0.001);

        button.Interactable = false;
        run.Host.StepSeconds(0.1);
        Assert.Equal(0.375, graphic.Tint.R, 0.01);
        run.Host.StepSeconds(0.1);
        Assert.Equal(0.25, graphic.Tint.R, 0.001);
    }

    [Theory]
    [InlineData(SliderDirection.Right, 125, 0.25f)]
    [InlineData(SliderDirection.Left, 125, 0.75f)]
    [InlineData(SliderDirection.Right, 900, 1)]
    public void A_slider_with_a_grip_follows_the_pointer(SliderDirection direction, float x, float expected)
    {
        using var run = new TestRun();
        var slider = Build(run).Add(new Slider { Min = 10, Max = 20, Direction = direction });
        slider.Fill = TestArea.Add("fill", slider.Object, 0, 0, 100).Rect;
        slider.Object.Add<SliderGrip>();
        var heard = 0f;
        slider.ValueChanged += value => heard = value;

        run.Host.Drag(Middle, new(x, 50));
        Assert.Equal(expected, slider.NormalizedValue, 0.001);
        Assert.Equal(10 + 10 * expected, heard, 0.01);
        Assert.Equal(100 * expected, slider.Fill!.Width, 0.01);
    }

    [Fact]
    public void A_scrollbar_is_dragged_by_the_point_where_its_handle_was_pressed()
    {
        using var run = new TestRun();
        var bar = Build(run).Add(new Scrollbar { Size = 0.5f });
        bar.Handle = TestArea.Add("handle", bar.Object, 0, 0, 100).Rect;
        bar.Object.Add<SliderGrip>();

        run.Host.Drag(new(140, 50), new(142, 50));
        Assert.Equal(0.04, bar.Value, 0.001);
        run.Host.Drag(new(145, 50), new(500, 50));
        Assert.Equal(1, bar.Value);
        Assert.Equal(175, bar.Handle!.WorldCenter.X, 0.01);
    }
}
