using System.Numerics;

namespace Dunetrekka.Engine.Tests.Interface;

public class PointerTests
{
    readonly List<string> log = [];

    /// <summary>A list from x 0 to 400 with a button from 100 to 200 in it; another button alone from 600 to 700.</summary>
    SceneObject BuildScreen(TestRun run)
    {
        var screen = run.Create("screen");
        screen.Add<Canvas>();
        var list = TestArea.Add("list", screen, 0, 400, 400);
        list.Add(new Draggable(log));
        TestArea.Add("button", list, 100, 100, 400).Add(new Pressable(log));
        TestArea.Add("other", screen, 600, 100, 400).Add(new Pressable(log));
        return screen;
    }

    void AddWary(SceneObject screen)
    {
        var wary = TestArea.Add("wary", screen, 600, 200, 400);
        wary.Add(new Pressable(log));
        wary.Add<WaryButton>();
    }

    /// <summary>Each step is a frame: where the pointer is along x, with a plus while it is down.</summary>
    static void Move(TestRun run, string steps, int pointer = Pointer.LeftButton)
    {
        foreach (var step in steps.Split(' '))
        {
            App.Input.SetPointer(pointer, new(float.Parse(step.TrimEnd('+')), 200), step.EndsWith('+'));
            run.Host.Step();
        }
    }

    [Theory]
    [InlineData("150 150+ 150", "button enter, button down, list potential drag, button up, button click")]
    [InlineData("150+ 157+ 157", "button enter, button down, list potential drag, button up, button click")]
    [InlineData("150+ 170+ 170+ 190+ 190",
        "button enter, button down, list potential drag, button up, list begin drag, list drag, list drag, list end drag")]
    [InlineData("50+ 150+ 150 150", "list potential drag, list begin drag, list drag, list end drag, button enter")]
    [InlineData("650+ 690+ 690", "other enter, other down, other up, other click")]
    [InlineData("650+ 900+ 900", "other enter, other down, other exit, other up")]
    [InlineData("650+ 900+ 650+ 650", "other enter, other down, other exit, other enter, other up, other click")]
    [InlineData("650+ 150+ 150", "other enter, other down, other exit, other up")]
    public void A_gesture_reaches_what_it_began_on(string steps, string expected)
    {
        using var run = new TestRun();
        BuildScreen(run);
        Move(run, steps);
        Assert.Equal(expected, string.Join(", ", log));
    }

    [Fact]
    public void What_is_held_when_the_window_loses_the_focus_is_let_go_but_not_clicked()
    {
        using var run = new TestRun();
        BuildScreen(run);
        Move(run, "650 650+");
        run.Host.Focus(false);
        run.Host.Step();
        Assert.Equal(["other enter", "other down", "other up"], log);

        log.Clear();
        Move(run, "650+ 650");
        Assert.Equal(["other down", "other up", "other click"], log);
    }

    [Fact]
    public void A_tap_within_one_frame_is_a_click()
    {
        using var run = new TestRun();
        BuildScreen(run);
        App.Input.SetPointer(Pointer.LeftButton, new(650, 200), true);
        App.Input.SetPointer(Pointer.LeftButton, new(650, 200), false);
        run.Host.Step();
        Assert.Equal(["other enter", "other down", "other up", "other click"], log);
    }

    [Theory]
    [InlineData("nothing", 0.1, 650, 2)]
    [InlineData("a button came", 0.1, 650, 1)]
    [InlineData("a button came", 0.5, 650, 2)]
    [InlineData("another screen", 0.3, 650, 1)]
    [InlineData("another screen", 0.3, 690, 2)]
    [InlineData("another screen", 0.1, 690, 1)]
    public void The_second_half_of_a_double_click_is_for_what_the_first_has_hit(string change, double pause, float place, int clicks)
    {
        using var run = new TestRun();
        var screen = BuildScreen(run);
        Move(run, "650+ 650");
        if (change == "a button came") TestArea.Add("newcomer", screen, 600, 100, 400).Add(new Pressable(log));
        else if (change == "another screen") App.Interface.MarkScreenChanged();
        run.Host.StepSeconds(pause);
        Move(run, $"{place}+ {place}");
        Assert.Equal(clicks, log.Count(line => line.EndsWith("click")));
        Assert.Equal(2, log.Count(line => line.EndsWith("down")));
    }

    /// <summary>It comes to lie where the first click was, while the clicks go on.</summary>
    [Theory]
    [InlineData(0.15, 650, 0)]
    [InlineData(0.7, 650, 0)]
    [InlineData(0.9, 650, 3)]
    [InlineData(0.5, 790, 3)]
    public void A_wary_button_takes_no_clicks_that_began_before_it(double pace, float place, int clicks)
    {
        using var run = new TestRun();
        var screen = BuildScreen(run);
        Move(run, "650+ 650");
        AddWary(screen);
        for (var click = 0; click < 3; click++)
        {
            run.Host.StepSeconds(pace);
            Move(run, $"{place}+ {place}");
        }
        Assert.Equal(clicks, log.Count(line => line == "wary click"));
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(0.5)]
    public void A_wary_button_that_was_missed_hears_the_clicks_that_go_on(double pace)
    {
        using var run = new TestRun();
        AddWary(BuildScreen(run));
        run.Host.StepSeconds(1);
        Move(run, "590+ 590");
        for (var click = 0; click < 3; click++)
        {
            run.Host.StepSeconds(pace);
            Move(run, "610+ 610");
        }
        Assert.Equal(3, log.Count(line => line == "wary click"));
    }

    [Fact]
    public void A_wary_button_that_was_clicked_too_soon_wakes_while_the_clicks_go_on()
    {
        using var run = new TestRun();
        AddWary(BuildScreen(run));
        run.Host.StepSeconds(0.2);
        for (var click = 0; click < 5; click++)
        {
            Move(run, "650+ 650");
            run.Host.StepSeconds(0.3);
        }
        Assert.Equal(2, log.Count(line => line == "wary click"));
    }

    [Theory]
    [InlineData("nothing", 4)]
    [InlineData("another screen", 1)]
    [InlineData("another screen after a hitch", 1)]
    public void A_run_of_clicks_on_a_wary_button_counts_until_the_screen_changes(string change, int clicks)
    {
        using var run = new TestRun();
        AddWary(BuildScreen(run));
        run.Host.StepSeconds(1);
        for (var click = 0; click < 4; click++)
        {
            Move(run, "650+ 650");
            if (click == 0 && change != "nothing") App.Interface.MarkScreenChanged();
            if (click == 0 && change.EndsWith("hitch"))
                for (var frame = 0; frame < 5; frame++) Frame.Run(0.3f);
            run.Host.StepSeconds(0.3);
        }
        Assert.Equal(clicks, log.Count(line => line == "wary click"));
    }

    [Theory]
    [InlineData(650, 650, "other enter, other down, other up, other click, other exit")]
    [InlineData(50, 300, "list potential drag, list begin drag, list drag, list end drag")]
    public void However_slow_a_frame_is_a_press_counts_where_it_was(float pressedAt, float releasedAt, string expected)
    {
        using var run = new TestRun();
        BuildScreen(run);
        var mouse = new MouseButtons();
        mouse.Add(Pointer.LeftButton, isDown: true, new(pressedAt, 200));
        mouse.Add(Pointer.LeftButton, isDown: false, new(releasedAt, 200));
        for (var frame = 0; frame < 3; frame++)
        {
            mouse.Tell(App.Input, position: new(900, 200), isHeld: _ => false);
            run.Host.Step();
        }
        Assert.Equal(expected, string.Join(", ", log));
    }

    [Fact]
    public void Each_finger_has_its_own_gesture_and_leaves_nothing_highlighted()
    {
        using var run = new TestRun();
        BuildScreen(run);
        Move(run, "650+", pointer: 3);
        Move(run, "150+", pointer: 4);
        log.Clear();
        Move(run, "650", pointer: 3);
        Move(run, "150", pointer: 4);
        Assert.Equal(["other up", "other click", "other exit", "button up", "button click", "button exit"], log);
    }

    [Theory]
    [InlineData("button", "list begin drag, list drag, list end drag")]
    [InlineData("list", "")]
    public void What_vanishes_during_a_press_hears_no_more_of_it_even_if_it_comes_back(string vanishing, string expected)
    {
        using var run = new TestRun();
        var item = BuildScreen(run).Tree().First(item => item.Name == vanishing);
        Move(run, "150+");
        log.Clear();
        item.Active = false;
        Move(run, "152+");
        item.Active = true;
        Move(run, "290+ 290");
        Assert.Equal(expected, string.Join(", ", log));
    }

    [Fact]
    public void A_handler_that_throws_is_logged_with_its_path_and_the_gesture_goes_on()
    {
        using var run = new TestRun();
        var screen = BuildScreen(run);
        screen.Find("other")!.Add(new Thrower());
        Move(run, "650+ 650");
        Assert.Contains("screen/other", Assert.Single(run.TakeErrors()));
        Assert.Equal("other click", log[^1]);
    }

    [Fact]
    public void The_wheel_reaches_the_list_under_the_pointer_in_small_parts()
    {
        using var run = new TestRun();
        var list = BuildScreen(run).Find("list")!.Get<Draggable>()!;
        Move(run, "150");
        App.Input.AddScroll(new(0, -2));
        run.Host.Step();
        Assert.InRange(list.Scrolled.Y, -100, -1);
        run.Host.StepSeconds(1);
        Assert.Equal(-200, list.Scrolled.Y, 0.01);
    }

    [Fact]
    public void A_frame_without_input_allocates_nothing()
    {
        using var run = new TestRun();
        var screen = BuildScreen(run);
        for (var i = 0; i < 20; i++) TestArea.Add("more", screen, 0, 400, 400).Add<Button>();
        Move(run, "150 150+ 150");
        Allocations.AssertNone(() => run.Host.Step());
    }

    sealed class Pressable(List<string> log) : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerEnter(PointerEvent news) => log.Add($"{Object.Name} enter");
        public void OnPointerExit(PointerEvent news) => log.Add($"{Object.Name} exit");
        public void OnPointerDown(PointerEvent news) => log.Add($"{Object.Name} down");
        public void OnPointerUp(PointerEvent news) => log.Add($"{Object.Name} up");
        public void OnPointerClick(PointerEvent news) => log.Add($"{Object.Name} click");
    }

    sealed class Draggable(List<string> log) : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
    {
        public Vector2 Scrolled { get; private set; }

        public void OnPotentialDrag(PointerEvent news) => log.Add($"{Object.Name} potential drag");
        public void OnBeginDrag(PointerEvent news) => log.Add($"{Object.Name} begin drag");
        public void OnDrag(PointerEvent news) => log.Add($"{Object.Name} drag");
        public void OnEndDrag(PointerEvent news) => log.Add($"{Object.Name} end drag");
        public void OnScroll(PointerEvent news) => Scrolled += news.Scroll;
    }

    sealed class Thrower : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent news) => throw new InvalidOperationException("Ouch");
    }
}
