using System.Numerics;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race.Hud;

public class RaceScreenTests : Racing
{
    static Camera Camera => GameManager.Instance.MainCamera;

    [Fact]
    public void Only_a_new_press_on_the_open_screen_starts_the_run()
    {
        App.Input.SetKey(Key.Right, true);
        Host.StepSeconds(1);
        Assert.Equal(WAITING_RUN, State);

        Host.Press(Key.Escape);
        Host.Press(Key.A);
        Host.Press(Key.Escape);
        Host.Press(Key.A);
        Host.StepSeconds(1);
        Assert.Equal(WAITING_RUN, State);

        App.Input.SetKey(Key.W, true);
        App.Input.SetKey(Key.W, false);
        Host.Step();
        Assert.Equal(GAME_RUNING, State);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Nitro_fires_only_in_the_run_and_its_button_stays_while_it_lasts(bool isBottleLost)
    {
        var button = Piece("Nitro").Get<RoverControlBoostButton>()!;
        Host.Press(Key.N);
        Assert.False(Rover.Nitros[0].IsBoosting);

        StartRun();
        Host.Click(button.Object.Rect!.WorldCenter);
        Host.StepSeconds(4);
        Assert.True(button.OtherGraphic.IsRunning);
        Assert.Equal(0.6f, button.FilledImage.FillAmount, 0.02f);

        if (isBottleLost) Part("nitro").BringDamageToPart(1000);
        Host.StepSeconds(isBottleLost ? 0.1 : 6.1);
        Assert.False(button.Object.Active);
    }

    [Fact]
    public void A_lost_thruster_takes_its_button_along_and_flashes_the_screen()
    {
        StartRun();
        Assert.Equal((true, false), (Piece("Boost").Active, Piece("Flash").Active));
        Part("halloween_turbo_broom").BringDamageToPart(1000);
        Assert.Equal((false, true), (Piece("Boost").Active, Piece("Flash").Active));
        Host.StepSeconds(0.25);
        Assert.False(Piece("Flash").Active);
    }

    [Theory]
    [InlineData(null, 2.5)]
    [InlineData(typeof(GeyserObst), 8.5)]
    [InlineData(typeof(MoveableObst), 8.5)]
    [InlineData(typeof(PumpkinTrackObstacle), 2.5, 0.5)]
    [InlineData(typeof(RoverTrackObstacle), 8.5)]
    [InlineData(typeof(RoverTrackObstacle), 8.5, 1)]
    [InlineData(typeof(RoverTrackObstacle), 2.5, 0)]
    public void Whoever_awaits_a_geyser_or_a_cart_or_saws_a_wall_is_not_soon_asked_to_give_up(
        Type? reason, double seconds, double burstsAfter = double.NaN)
    {
        StartRun();
        Move(20);
        var place = new SceneObject("Reason", TrackController.Instance.Object) { Position = Rover.Object.Position + new Vector2(5, 0) };
        if (reason == typeof(GeyserObst)) place.Add(new GeyserObst(new()));
        else if (reason == typeof(MoveableObst)) place.Add(new MoveableObst());
        else if (reason == typeof(PumpkinTrackObstacle))
        {
            var pumpkin = place.Add(new PumpkinTrackObstacle(size: 1, isRound: true));
            pumpkin.After(burstsAfter, pumpkin.Kill);
        }
        else if (reason is not null)
        {
            var wall = place.Add(new RoverTrackObstacle());
            if (burstsAfter >= 0) wall.After(burstsAfter, wall.Destroy);
        }
        Host.StepSeconds(seconds - 1);
        Assert.False(Piece("Stuck").Active);
        Host.StepSeconds(1);
        Assert.True(Piece("Stuck").Active);

        Move(5);
        Host.StepSeconds(1);
        Assert.False(Piece("Stuck").Active);
    }

    [Fact]
    public void A_jolt_of_the_head_shakes_the_panels_which_keep_to_their_edges_and_come_back_to_rest()
    {
        StartRun();
        Host.StepSeconds(2);
        Assert.Equal(Vector2.Zero, Piece("Panels").Rect!.AnchoredPosition);
        foreach (var body in Rover.PilotController.Object.GetAllBelow<Body>()) body.Velocity = new(4, 0);
        Assert.True(Host.StepUntil(() => Piece("Panels").Rect!.AnchoredPosition != Vector2.Zero, 0.5));
        for (var frame = 0; frame < 20; frame++)
        {
            Assert.InRange(Piece("Dial").Rect!.AnchoredPosition.Y, -20, 0);
            Assert.InRange(Piece("Panels").Rect!.AnchoredPosition.Y, -20, 20);
            Host.Step();
        }
        UIManager.Instance.SetScreen(UiScreens.None);
        Assert.Equal(Vector2.Zero, Piece("Panels").Rect!.AnchoredPosition);
    }

    [Fact]
    public void The_cargo_panel_counts_damage_and_the_bomb_down()
    {
        var (parcel, bomb) = (Part("package_small"), Part("package_bomb"));
        Host.Step();
        var seconds = Rover.CargoBombs[0].Timer.CurrentValue.TotalSeconds;
        Assert.Equal([$"{parcel.MaxHealth}", $"{bomb.MaxHealth}", $"{seconds} s"], TextsOf(Piece("Cargo")));

        StartRun();
        parcel.BringDamageToPart(10);
        Host.StepSeconds(0.4);
        Assert.InRange(int.Parse(TextsOf(Piece("Cargo"))[0]), parcel.MaxHealth - 6, parcel.MaxHealth - 4);
        Host.StepSeconds(2.1);
        Host.Press(Key.Escape);
        Host.Press(Key.Escape);
        Assert.Equal([$"{parcel.MaxHealth - 10}", $"{bomb.MaxHealth}", $"{seconds - 3} s"], TextsOf(Piece("Cargo")));
    }

    [Fact]
    public void Both_batteries_follow_the_energy_and_the_dial_warns_when_it_is_gone()
    {
        StartRun();
        var cells = Part("sand_battery_solar").Object.GetBelow<BatteryViewRover>()!.Object.GetAllBelow<SpriteRenderer>();
        Rover.RealEnergy.Value = Rover.MaxEnergy.Value / 2;
        Assert.Equal([1, 1, 0, 0], cells.Select(cell => cell.Color.A));
        Assert.Equal(7, Piece("Cells").GetAllBelow<Image>().Sum(cell => cell.Color.A));

        Rover.SpendEnergy(Rover.MaxEnergy.Value);
        Assert.Equal((true, Colors.Danger), (Piece("battery_warning").Active, Piece("Alarm").Get<Image>()!.Color));
        Rover.Refuel(Rover.Object);
        Assert.Equal((false, 0), (Piece("battery_warning").Active, Piece("Alarm").Get<Image>()!.Color.A));
    }

    [Theory]
    [InlineData(100, 300, 200, 200)]
    [InlineData(100, -300, 200, 200)]
    [InlineData(-100, -300, 0, 0)]
    public void The_needle_is_fed_the_middle_one_of_the_wheels_that_turn_forwards(float first, float second, float third, float shown)
    {
        foreach (var (wheel, metresAMinute) in Rover.Wheels.Select(wheel => wheel.MainWheel.WheelComponent).Zip([first, second, third]))
            wheel.WheelRigidbody.AngularVelocity = -metresAMinute / 60 / wheel.WheelCollider.Radius * 180 / MathF.PI;
        Assert.Equal(shown, SpeedometerUI.WheelSpeedOf(Rover), 1f);
    }

    [Theory]
    [InlineData(-5, false)]
    [InlineData(5, false)]
    [InlineData(25.5f, true)]
    [InlineData(70, false)]
    public void A_pointer_shows_what_is_ahead_near_and_out_of_view(float ahead, bool isShown)
    {
        var pointer = Screen.AddEnergyPointer("Pointer");
        var sign = pointer.Object.Find("Sign")!;
        Host.StepSeconds(1);
        pointer.EnablePointer();
        pointer.SetTarget(Rover.Object.Position.X + ahead, 100);
        Host.StepSeconds(0.5);
        Assert.Equal(isShown, sign.Active);
        if (!isShown) return;
        Assert.Equal(["25 m"], TextsOf(sign));
        Assert.Equal(pointer.Object.Rect!.WorldArea.Max.Y, sign.Rect!.WorldArea.Max.Y, 0.1f);
    }

    [Fact]
    public void The_finish_is_pointed_at_near_the_start_but_not_by_a_pointer_disabled_while_it_fades()
    {
        var pointer = Piece("FinishPointer").Get<DistancePointerUI>()!;
        Host.StepSeconds(1);
        Assert.True(pointer.Object.Find("Sign")!.Active);
        Move(15);
        Host.Step(3);
        pointer.DisablePointer();
        Move(-15);
        Host.StepSeconds(1);
        Assert.False(pointer.Object.Find("Sign")!.Active);
    }

    [Theory]
    [InlineData(75, true)]
    [InlineData(77, false)]
    [InlineData(-55, true)]
    [InlineData(-57, false)]
    public void The_minimap_shows_the_finish_until_it_is_a_little_beyond_the_picture(float ahead, bool isShown)
    {
        Host.StepSeconds(1);
        TrackController.Instance.TrackObjectsController!.Finish!.Position = Rover.Object.Position + new Vector2(ahead, 50);
        Host.Step();
        var flag = Piece("Minimap").Find("Marks/flag")!;
        Assert.Equal(isShown, flag.Active);
        if (isShown) Assert.Equal(0, Vector2.Distance(new((ahead - 10) * 5.8f, 0), flag.Rect!.AnchoredPosition), 1f);
    }

    [Theory]
    [InlineData(true, -40, true)]
    [InlineData(true, 40, false)]
    [InlineData(false, -40, false)]
    public void A_marker_below_the_minimap_sticks_to_its_edge_and_one_above_it_hides(bool isOnMap, float above, bool isShown)
    {
        Host.StepSeconds(1);
        var marker = TrackController.Instance.LastFailPointer;
        marker.ShowOnMinimap = isOnMap;
        marker.Object.Position = Rover.Object.Position + new Vector2(20, above);
        Host.Step();
        var map = Piece("Minimap");
        var mark = map.Find("Marks/Fail")!;
        Assert.Equal(isShown, mark.Active);
        if (isShown) Assert.Equal(-map.Rect!.Height / 2, mark.Rect!.AnchoredPosition.Y);
    }

    [Fact]
    public void High_up_the_driver_stays_below_the_map_which_still_shows_the_ground()
    {
        const float Pace = 8;
        StartRun();
        RoverBuilder.Instance.Object.Position += new Vector2(20, 0);
        foreach (var body in RoverBuilder.Instance.Object.GetAllBelow<Body>())
        {
            body.Kind = BodyKind.Kinematic;
            body.Velocity = new(0, Pace);
        }
        Host.StepSeconds(2);
        var driver = Camera.WorldToScreen(Rover.Object.Position + new Vector2(0, 0.5f));
        Assert.InRange(driver.Y, App.Screen.Size.Y * 0.7f, Piece("Way").Rect!.WorldArea.Min.Y);
        var soil = TrackController.Instance.SolidBetween(Rover.RealMileage.Value - 10, Rover.RealMileage.Value + 10);
        Assert.InRange(Piece("Minimap").GetBelow<Camera>()!.View.Min.Y, soil - 10, soil);
    }

    [Fact]
    public void A_rover_on_its_back_lies_between_the_dial_and_the_offer_to_give_up()
    {
        StartRun();
        Rover.PilotController.PilotIgnoreCollisions = true;
        var pivot = Rover.Object.Position;
        foreach (var body in RoverBuilder.Instance.Object.GetAllBelow<Body>())
        {
            body.Position = 2 * pivot - body.Position;
            body.Rotation += 180;
        }
        Host.StepSeconds(4);
        Assert.True(Rover.Object.Up.Y < 0);
        var wheels = Rover.Wheels.Max(wheel => Camera.WorldToScreen(wheel.MainWheel.WheelComponent.WheelRigidbody.Position).Y);
        Assert.InRange(wheels, Screen.Dial.WorldArea.Max.Y, App.Screen.Size.Y * 0.7f);
    }

    [Fact]
    public void The_energy_pointer_aims_at_the_nearest_cell_ahead()
    {
        var track = TrackController.Instance.TrackObjectsController!;
        Host.StepSeconds(1);
        EnergyLootObst[] cells =
        [
            .. new[] { 50.5f, -20, 30.5f }.Select(ahead =>
                new SceneObject("Cell", track.Object) { Position = Rover.Object.Position + new Vector2(ahead, 0) }.Add<EnergyLootObst>()),
        ];
        track.Bake([], [], [], cells, 0);
        Host.StepSeconds(0.5);
        Assert.Equal(["30 m"], TextsOf(Piece("EnergyPointer")));
    }

    [Fact]
    public void The_energy_pointer_finds_the_cells_of_chunks_that_come_and_go()
    {
        StartRun();
        var (near, _) = (AddChunk(45.5f), AddChunk(55.5f));
        Host.StepSeconds(0.5);
        Assert.Equal(["45 m"], TextsOf(Piece("EnergyPointer")));
        near.Object.Destroy();
        Host.StepSeconds(0.5);
        Assert.Equal(["55 m"], TextsOf(Piece("EnergyPointer")));
    }

    [Fact]
    public void A_cell_that_was_taken_is_pointed_at_again_in_the_next_race_before_it_wakes()
    {
        StartRun();
        var chunk = AddChunk(1);
        TrackController.Instance.CullingBakedObjects(float.MaxValue, chunk);
        Assert.True(Host.StepUntil(() => !chunk.Energy[0].IsActive, 1));
        chunk.Object.Position += new Vector2(49.5f, 0);
        Host.StepSeconds(0.5);
        Assert.Empty(TextsOf(Piece("EnergyPointer")));

        chunk.DeactivateObjects();
        Host.StepSeconds(0.5);
        Assert.Equal(["50 m"], TextsOf(Piece("EnergyPointer")));
    }

    [Fact]
    public void The_minimap_shows_a_pool_that_still_sleeps()
    {
        var pool = Assert.Single(AddChunk(50).Object.GetAllBelow<MeshRenderer>(),
            mesh => mesh is { Object.Layer: LayerPresets.Minimap, SortingOrder: (int)MinimapShapeKind.Pool });
        Assert.InRange(pool.WorldBounds.Center.X - Rover.Object.Position.X, 60, 62);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1500, 1000)]
    [InlineData(1920, 1080)]
    [InlineData(2520, 1080)]
    public void Nothing_covers_the_rover_or_anything_else(int width, int height)
    {
        App.Screen.Resize(new(width, height));
        Track("deliver_l1_m1", "gentle_l1_m1");
        StartRun();
        Rover.SpendEnergy(Rover.MaxEnergy.Value);
        Host.StepSeconds(1);
        string[] names = ["Pause", "Cargo", "Way", "FinishPointer", "EnergyPointer", "Speedometer", "Boost", "Nitro", "Repair", "Brake", "Throttle"];
        var camera = GameManager.Instance.MainCamera;
        var rover = Rover.GetRoverPhysicsModel.Select(part => part.Object.GetBelow<SpriteRenderer>()!.WorldBounds).Aggregate((a, b) => a.Union(b));
        (string Name, Bounds Area)[] areas =
        [
            .. names.Select(name => (name, AreaOf(Piece(name)))),
            ("Tasks", Piece("Lines").Rect!.WorldArea.Union(Piece("Tasks").Find("Title")!.Rect!.WorldArea)),
            ("Proposal", AreaOf(Piece("FuelEmpty").Find("Panel")!)),
            ("Coins", AreaOf(UIManager.Instance.TopPanel.GetCurrencySlotPosition(CurrencyTypes.COINS)!.Object)),
        ];
        Assert.Empty(from a in areas from b in areas where a.Name != b.Name && a.Area.Overlaps(b.Area) select (a.Name, b.Name));
        var roverArea = new Bounds(camera.WorldToScreen(rover.Min), camera.WorldToScreen(rover.Max));
        Assert.DoesNotContain(areas, piece => piece.Name != "Proposal" && piece.Area.Overlaps(roverArea));
        Assert.Equal((int)(696 * 2 * height / 1280f), Piece("Minimap").Get<Picture>()!.Texture!.Width, 1f);

        // With what hangs over, such as the caps of keys.
        static Bounds AreaOf(SceneObject piece) =>
            piece.Children.Where(child => child.Active).Aggregate(piece.Rect!.WorldArea, (all, child) => all.Union(child.Rect!.WorldArea));
    }

    [Fact]
    public void The_switches_of_the_pause_show_the_settings_and_change_them_at_once()
    {
        var audio = AudioManager.Instance;
        StartRun();
        audio.SwitchAudioTypeState(VolumeTypes.Effects, isMute: true, withSave: true);
        Host.Press(Key.Escape);
        Host.StepSeconds(1);
        var switches = UIManager.Instance.GetWindowByType(UiWindows.Pause)!.Object.GetAllBelow<SwitcherUI>();
        Assert.Equal([false, true], switches.Select(one => one.IsOn));
        foreach (var one in switches) Host.Click(one.Object.Rect!.WorldCenter);
        Assert.Equal((false, true), (audio.IsEffectsMute, audio.IsMusicMute));
    }

    /// <summary>Lays a sleeping chunk whose cell hangs at the rover's height, with a pool behind it.</summary>
    static TrackObjectsController AddChunk(float metresToCell)
    {
        var file = TrackFile.Parse("chunk", """
            { "idea": "A cell before a pool.", "stretches": [
              { "kind": "level", "length": 10, "things": [{ "kind": "energy", "at": 4, "height": 6 }] },
              { "kind": "pool", "length": 10, "depth": 1, "fluid": "water" }, { "kind": "level", "length": 4 }] }
            """);
        var chunk = TrackPlan.ForChunk(file, Planet.Load("terra")).Template
            .Instantiate<TrackObjectsController>(TrackController.Instance.TrackObjectsController!.Object);
        chunk.DeactivateObjects();
        chunk.Object.Position += Rover.Object.Position + new Vector2(metresToCell, 0) - chunk.Energy[0].Object.Position;
        return chunk;
    }
}
