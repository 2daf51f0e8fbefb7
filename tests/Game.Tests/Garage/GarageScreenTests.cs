using System.Numerics;
using static Dunetrekka.Game.GameModeState;
using static Dunetrekka.Game.Tests.Garage.Building;

namespace Dunetrekka.Game.Tests.Garage;

/// <summary>The garage as a player meets it, with mouse and keys.</summary>
public class GarageScreenTests
{
    static RoverConstructorScreen Menu => UIManager.Instance.RoverConstructorScreen;

    static List<TaskPartMoverUI> Cargo => Menu.Object.GetAllBelow<TaskPartMoverUI>();

    static AnimatedButtonWithGrayscale Button(string name) =>
        Menu.Object.GetAllBelow<AnimatedButtonWithGrayscale>().Single(button => button.Object.Name == name);

    static ScrollPartMoverUI Item(string id) => Menu.GetPartMover("part_" + id)!;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_part_pays_once_and_can_be_dragged_onto_the_rover_that_races(bool isClickedFirst)
    {
        using var run = InGarage();
        const string Rocket = "terra_turbine_basic";
        Progress.GetStarroadReward(stars: 2);
        run.Host.StepSeconds(1);
        run.Host.Click(Button("Parts").Object.Rect!.WorldCenter);
        var coins = CurrencyManager.BalanceOf(CurrencyTypes.COINS);
        if (isClickedFirst)
        {
            run.Host.Click(Item(Rocket).PartImageRect);
            Assert.True(run.Host.StepUntil(() => Menu.Object.GetBelow<TutorialPointersController>()!.IsShown));
        }
        run.Host.Drag(Item(Rocket).PartImageRect, OnScreen(-2.5f, -1));
        run.Host.StepSeconds(2);
        Assert.Equal(coins + 10, CurrencyManager.GetCurrency(CurrencyTypes.COINS).BarBalanceItem.Price);
        Assert.Equal((0, false), (Item(Rocket).Count, PartAt(-2.5f, -1).IsDisconnected));

        run.Host.Press(Key.Enter);
        run.Host.Press(Key.Escape);
        Assert.Equal((IN_MAIN_MENU, ConstructorScreenStateType.Main), (GameModeManager.Instance.State, Menu.ConstructorScreenState));
        run.Host.Press(Key.Enter);
        run.WaitFor(WAITING_RUN);
        Assert.Single(RoverBuilder.Instance.RoverPhysicsModel, part => part.PartDataItem.ID == "part_" + Rocket);
    }

    [Fact]
    public void An_enter_too_many_for_a_window_starts_no_race()
    {
        using var run = InGarage();
        var window = UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame)!;
        run.Host.StepSeconds(1);
        window.Close();
        run.Host.StepSeconds(0.3);
        for (var stroke = 0; stroke < 4; stroke++)
        {
            run.Host.Press(Key.Enter);
            run.Host.StepSeconds(0.5);
        }
        run.Host.StepSeconds(0.5);
        Assert.Equal(IN_MAIN_MENU, GameModeManager.Instance.State);
        run.Host.Press(Key.Enter);
        run.WaitFor(WAITING_RUN);
    }

    [Fact]
    public void Only_a_click_that_lifts_nothing_is_a_tap()
    {
        using var run = InLists(Frame);
        var taps = 0;
        var card = Item(Frame).PartImageRect;
        var frames = Copies(Frame);
        Item(Frame).OnPointerUpEVT += _ =>
        {
            taps++;
            UIManager.Instance.After(0.1, UIManager.Instance.CloseAllWindows);
        };
        Gesture(run, card, OnScreen(3.5f, 1), card);
        Gesture(run, card, card + new Vector2(30, 0));
        Point(run, card, isDown: true);
        run.Host.Focus(false);
        run.Host.StepSeconds(1);
        Assert.Equal((0, frames), (taps, Copies(Frame)));
        Assert.Null(UIManager.Instance.EffectsLayer.Object.Find("Carried"));

        run.Host.Focus(true);
        Gesture(run, card, card + new Vector2(29, 0));
        Assert.Equal(1, taps);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_on_a_card_stops_the_list(bool isNew)
    {
        using var run = InGarage();
        if (isNew) Progress.SeemedParts.Value.Remove("part_" + Tyre);
        Menu.SetConstructorScreenState(ConstructorScreenStateType.Parts);
        Reveal(run, Tyre);
        var list = Menu.Object.GetBelow<StrongScrollRect>()!;
        list.Velocity = new(0, 300);
        Point(run, Item(Tyre).PartImageRect, isDown: true);
        Assert.Equal((isNew, Vector2.Zero), (!Item(Tyre).IsPartShown, list.Velocity));
    }

    [Fact]
    public void A_drag_up_scrolls_and_a_closed_window_leaves_the_list_as_it_is()
    {
        using var run = InLists(Cockpit, Battery, Frame, Tyre);
        var before = Item(Tyre).PartImageRect;
        Point(run, before, isDown: true);
        Point(run, before + new Vector2(5, 100), isDown: true);
        run.Host.StepSeconds(1);
        Point(run, before + new Vector2(5, 100), isDown: false);
        run.Host.StepSeconds(1);
        var scrolled = Item(Tyre).PartImageRect;
        Assert.Equal(before.Y + 100, scrolled.Y, 2f);

        UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame);
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Escape);
        run.Host.StepSeconds(1);
        Assert.Equal((ConstructorScreenStateType.Parts, scrolled), (Menu.ConstructorScreenState, Item(Tyre).PartImageRect));

        var found = RoverPartsManager.Instance.GetGameItemByID("part_sand_wheel_big");
        Progress.RoverParts.Value[found.ID] = new(found, 0, 2, extra: false);
        run.Host.Step();
        Assert.Equal(2, Assert.Single(Menu.Object.GetAllBelow<ScrollPartMoverUI>(), item => item.PartId == found.ID).Count);
    }

    [Fact]
    public void A_placed_part_is_taken_where_it_was_pressed_even_if_it_had_to_wait()
    {
        using var run = InGarage(Part(Cockpit, 0, 0.5f), Part(Frame, 1.5f, 0), Part(Beam, -3, -2));
        App.Screen.Resize(new(1100, 900));
        run.Host.Step(2);
        Gesture(run, OnScreen(1.5f, 0), OnScreen(1.5f, 4), settle: 0);
        Assert.True(Constructor.IsSomePartsRotateOrMoving);

        Point(run, OnScreen(0.9f, 1.4f), isDown: true);
        Point(run, OnScreen(2.9f, 0.4f), isDown: true);
        Assert.Null(Constructor.DraggableElement);
        run.Host.StepSeconds(0.6);
        Assert.Equal(new(2, -0.5f), Constructor.DraggableElement!.Pose.Position);
        run.Host.Press(Key.Escape);
        Assert.False(UIManager.Instance.HasOpenWindow);

        run.Host.Focus(false);
        run.Host.Step(2);
        Assert.Equal([new(2, -0.5f), new Vector2(-3, -2)], Progress.Garage_1.Select(part => FloatRounding.ToV3FromSubPosition(part.position)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_quick_drag_moves_a_part_though_a_window_still_fades_or_another_part_flies(bool isAfterWindow)
    {
        using var run = InGarage(Part(Cockpit, 0, 0.5f), Part(Frame, 1.5f, 0), Part(Beam, -3, -2));
        if (isAfterWindow)
        {
            var window = UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame)!;
            run.Host.StepSeconds(1);
            window.Close();
            run.Host.Step();
        }
        else Gesture(run, OnScreen(-3, -2), OnScreen(-3, 4), settle: 0);
        run.Host.Drag(OnScreen(1.5f, 0), OnScreen(1.5f, 2), frames: 5);
        run.Host.StepSeconds(1);
        Assert.Equal(200, Progress.Garage_1[1].position.y);
    }

    [Fact]
    public void Each_click_of_the_left_button_turns_a_part_however_fast_they_come()
    {
        using var run = InGarage(Part(Cockpit, 0, 0.5f), Part(Battery, 3.5f, 0));
        App.Input.SetPointer(Pointer.RightButton, OnScreen(3.5f, 0), true);
        run.Host.Step();
        App.Input.SetPointer(Pointer.RightButton, OnScreen(3.5f, 0), false);
        run.Host.Click(OnScreen(3.5f, 0));
        run.Host.Click(OnScreen(3.5f, 0));
        run.Host.StepSeconds(1);
        Assert.Equal(180, Progress.Garage_1[1].rotation);
    }

    [Fact]
    public void Play_asks_for_every_package_and_the_cargo_list_keeps_count()
    {
        using var run = InGarage();
        Progress.CompanyMissions.Value["l1_m3"] = new("l1_m3");
        Progress.ActiveCompanyMissionID.Value = "l1_m3";
        UIManager.Instance.SetScreen(UiScreens.None);
        UIManager.Instance.SetScreen(UiScreens.Constructor);
        run.Host.StepSeconds(1);
        Assert.Equal([0, 1], Cargo.Select(item => item.Count));

        run.Host.Click(Button("Play").Object.Rect!.WorldCenter);
        var hand = Menu.Object.GetBelow<TutorialPointersController>()!;
        Assert.Equal((IN_MAIN_MENU, true), (GameModeManager.Instance.State, hand.IsShown));
        Assert.Equal(0, Vector2.Distance(Cargo[1].PartImageRect, hand.Object.Find("Overlay/Pointer")!.Position), 1f);

        Gesture(run, Cargo[1].PartImageRect, OnScreen(0, 0));
        Assert.Equal((1, 0, false), (Cargo[0].Count, Cargo[1].Count, hand.IsShown));
        Gesture(run, Cargo[0].PartImageRect, OnScreen(1.5f, 1));
        Assert.Equal((0, PlayAvailableStatus.Available), (Cargo[0].Count, Constructor.IsRaceAvailable()));

        run.Host.Click(Button("Parts").Object.Rect!.WorldCenter);
        run.Host.StepSeconds(0.5);
        run.Host.Click(Button("Delete").Object.Rect!.WorldCenter);
        Assert.Equal([1, 1], Cargo.Select(item => item.Count));
    }

    [Fact]
    public void Clicks_that_go_on_after_one_beside_a_window_clear_no_rover()
    {
        using var run = InGarage(Part(Cockpit, 0, 0), Part(Frame, 1.5f, 0));
        Menu.SetConstructorScreenState(ConstructorScreenStateType.Parts);
        UIManager.Instance.OpenWindow(UiWindows.PartProgression, new ConstructorPartWindowConfig { ModelElement = New(Frame) });
        run.Host.StepSeconds(1);
        var clear = Button("Delete").Object.Rect!.WorldArea;
        for (var click = 0; click < 4; click++)
        {
            run.Host.Click(clear.Min + clear.Size * new Vector2(0.5f, 0.1f));
            run.Host.StepSeconds(0.4);
        }
        Assert.Equal((false, 2), (UIManager.Instance.HasOpenWindow, Constructor.Elements.Count()));
    }

    [Fact]
    public void Play_clicked_beside_the_open_settings_starts_the_race_while_the_clicks_go_on()
    {
        using var run = InGarage();
        UIManager.Instance.OpenWindow(UiWindows.Settings);
        run.Host.StepSeconds(1);
        var play = Button("Play").Object.Rect!.WorldArea;
        for (var click = 0; click < 4; click++)
        {
            run.Host.Click(new(play.Min.X + 10, play.Center.Y));
            run.Host.StepSeconds(0.4);
        }
        run.WaitFor(WAITING_RUN);
    }

    [Fact]
    public void The_garage_tells_that_the_cargo_may_stay_at_home_until_it_is_read_and_never_while_a_task_needs_it()
    {
        using var run = InGarage(Part(Cockpit, 0, 0.5f), Part(Battery, 1.5f, 0));
        const string Mission = "l1_m2";
        Progress.CompanyMissions.Value[Mission] = new(new SubclassMissionProgress { ID = Mission, stars = 3 });
        UIManager.Instance.SetScreen(UiScreens.None);
        UIManager.Instance.SetScreen(UiScreens.Constructor);
        UIManager.Instance.IsUnderShadow = true;
        run.Host.StepSeconds(5);
        UIManager.Instance.IsUnderShadow = false;
        var window = UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame)!;
        run.Host.StepSeconds(5);
        window.Close();
        run.Host.StepSeconds(1);
        Assert.True(IsShown(InGameText.BUBBLE_WITHOUT_CARGO));

        Progress.AgendasManager.ApplyAgendasConfig(new()
        {
            active_slots = ["gentle_l1_m2:1"], complete_time = [0], unlocked_slots = [], opened_slots = [], opened_rewards = [], rewards_road = "",
        });
        run.Host.Click(OnScreen(-4.5f, 2));
        run.Host.StepSeconds(1);
        Menu.Maximize();
        run.Host.StepSeconds(1);
        Assert.Equal((false, true), (IsShown(InGameText.BUBBLE_WITHOUT_CARGO), IsShown(InGameText.BUBBLE_CARGO_FOR_TASK)));
        run.Host.Press(Key.Enter);
        run.WaitFor(WAITING_RUN);

        static bool IsShown(InGameText text) => App.Scenes.FindAll<Label>().Any(label => label.Text == TextPresets.GetLocalization(text));
    }

    [Fact]
    public void What_was_built_outlasts_a_change_of_mission_and_a_restart()
    {
        using var run = InGarage();
        run.Host.Drag(OnScreen(-1.5f, 0), OnScreen(-1.5f, 1));
        Gesture(run, OnScreen(-1.5f, 1), OnScreen(-2.5f, -1), settle: 0);
        GameModeManager.Instance.SetGameState(
            TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext("l1_m1", UserActivityGameState.Campaign));
        run.WaitFor(IN_MAIN_MENU);
        run.Restart();
        run.EnterMenu().Host.StepSeconds(1);
        Assert.Equal("part_" + Battery, PartAt(-2.5f, -1).ID);
    }

    [Fact]
    public void The_endless_race_is_announced_and_has_a_rover_of_its_own()
    {
        using var run = InGarage();
        run.Press("PLAY");
        run.DriveToFinish();
        run.Press("Garage");
        run.Host.StepSeconds(1);
        Assert.True(Menu.Object.GetBelow<MainMenuPlanetSelectUI>()!.Get<UITipAnchorComponent>()!.IsShowing);

        GameModeManager.Instance.SetGameState(
            TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext("l1_el", UserActivityGameState.Farming));
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(1);
        Assert.Empty(Cargo);
        Gesture(run, OnScreen(-1.5f, 0), OnScreen(-1.5f, 4));
        Assert.Equal(PlayAvailableStatus.MissingBattery, Constructor.IsRaceAvailable());

        run.Restart();
        run.EnterMenu();
        Assert.Equal((0, true), (Copies(Battery), Saved.Contains(Battery)));
    }

    [Theory]
    [InlineData(1280, 1024)]
    [InlineData(1500, 1000)]
    [InlineData(3440, 1440)]
    public void Nothing_lies_on_the_grid_in_any_window(int width, int height)
    {
        using var run = InGarage();
        App.Screen.Resize(new(width, height));
        List<Graphic> hits = [];
        foreach (var state in Enum.GetValues<ConstructorScreenStateType>())
        {
            Menu.SetConstructorScreenState(state);
            run.Host.StepSeconds(1);
            Assert.InRange((OnScreen(1, 0).X - OnScreen(0, 0).X) / UIManager.Instance.OverlayCanvas.ScaleFactor, 96, 120);
            Assert.All(Lattice.PlacesFor((1, 1)), cell =>
            {
                App.Interface.HitsAt(OnScreen(cell.X * 1.1f, cell.Y * 1.24f), hits);
                Assert.NotNull(hits[0].Get<GridPartMoverUI>());
            });
        }
    }

    static TestRun InLists(params string[] seen)
    {
        var run = InGarage();
        Menu.SetConstructorScreenState(ConstructorScreenStateType.Parts);
        foreach (var id in seen) Reveal(run, id);
        return run;
    }

    static void Reveal(TestRun run, string id)
    {
        Menu.StartRoutine(Menu.DelayedScroll(Item(id)));
        run.Host.StepSeconds(0.5);
    }

    static void Point(TestRun run, Vector2 place, bool isDown)
    {
        App.Input.SetPointer(Pointer.LeftButton, place, isDown);
        run.Host.Step();
    }

    static void Gesture(TestRun run, Vector2 from, Vector2 to, Vector2? back = null, double settle = 1)
    {
        foreach (var place in new[] { from, to, back ?? to }) Point(run, place, isDown: true);
        Point(run, back ?? to, isDown: false);
        run.Host.StepSeconds(settle);
    }
}
