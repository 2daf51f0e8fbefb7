using Dunetrekka.Game;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Gallery;

/// <summary>The race's screen over a real track, with a rover that has a use for every button. All can be driven and repaired.</summary>
static class HudExhibits
{
    public static void Waiting() => Race();

    public static void Driving()
    {
        var rover = Race();
        HoldThrottle(rover);
        rover.After(3, () => App.Input.SetKey(RaceKeys.Nitro, true));
    }

    public static void Endless() => HoldThrottle(Race("l1_el"));

    /// <summary>All that the map and the signs can show.</summary>
    public static void Surroundings()
    {
        var rover = Race(track: SceneryExhibits.OneOfEach, start: 51);
        var track = TrackController.Instance;
        foreach (var (marker, x) in new[] { (track.LastFailPointer, 22), (track.BestMileagePointer, 70) })
        {
            marker.PointerPosition = new(x, 0);
            marker.PutOnPosition();
        }
    }

    /// <summary>A blow to the pilot, and then a part that blows off.</summary>
    public static void Jolts()
    {
        var rover = Race();
        rover.After(0.6, () => App.Input.SetKey(Key.Left, true));
        rover.After(0.7, App.Input.ReleaseAll);
        rover.After(1.5, () =>
        {
            foreach (var body in rover.PilotController.Object.GetAllBelow<Body>()) body.Velocity = new(4, 0);
        });
        rover.After(2.5, () => rover.Nitros[0].Part.BringDamageToPart(1000));
    }

    public static void OutOfEnergy()
    {
        var rover = Race();
        Hurt(rover);
        rover.After(0.6, () => rover.SpendEnergy(rover.MaxEnergy.Value));
    }

    public static void Repairing()
    {
        var rover = Race();
        Hurt(rover);
        rover.After(0.6, () => App.Input.SetKey(Key.Left, true));
        rover.After(0.7, App.Input.ReleaseAll);
        rover.After(1.5, () => GameModeManager.Instance.SetGameState(REPAIRING));
        var click = App.Time.Real.CreateTimer(_ =>
        {
            var place = GameManager.Instance.MainCamera.WorldToScreen(rover.Packages.First().Object.Position);
            App.Input.SetPointer(Pointer.LeftButton, place, true);
            App.Input.SetPointer(Pointer.LeftButton, place, false);
        }, null, TimeSpan.FromSeconds(3), Timeout.InfiniteTimeSpan);
        click.EndWith(rover);
    }

    /// <summary>The states that a race shows only in passing.</summary>
    public static void Gauges()
    {
        var column = Stand.MakeColumn();
        var dials = column.AddRow("Dials", 40);
        foreach (var (name, speed, throttle, energy) in new[] { ("at rest", 0, 0f, 100f), ("hard at work", 1100, 0.8f, 46f), ("empty", 0, 0f, 0f) })
        {
            var dial = dials.Captioned(name, at => at.AddSpeedometer("Dial"));
            dial.Acceleration = throttle;
            dial.KilometresAnHour = speed * 60 / 1000;
            dial.Get<BatteryViewUI>()!.UpdatePercents(energy, 100);
            Tween.Value(0f, 1, 2, _ => dial.Speed = speed).BoundTo(dial);
        }

        var buttons = column.AddRow("Buttons", 64, alignment: At.BottomLeft);
        buttons.Captioned("brake", at => at.AddBrake("Brake"));
        buttons.Captioned("throttle, held", at => at.AddThrottle("Throttle")).OnPointerDown(new());
        buttons.Captioned("boost", at => at.AddBoostButton("Boost"));
        buttons.Captioned("nitro", at => at.AddNitroButton("Nitro"));
        var running = buttons.Captioned("nitro, running", at => at.AddNitroButton("Nitro"));
        running.SwitchButtonToMain(true);
        running.FilledImage.FillAmount = 0.6f;

        var marks = column.AddRow("Marks", 48, alignment: At.BottomLeft);
        foreach (var art in new[] { "map_record", "map_fail", "energy_pointer" }) marks.Captioned(art, at => at.AddImage(art, Art.Kit(art)));
    }

    /// <summary>Holds the pedal down until it is clicked.</summary>
    public static void HoldThrottle(RoverBlackBox rover) => rover.After(0.6, () => TouchInput.Instance.UiButtonThrottle!.OnPointerDown(new()));

    static void Hurt(RoverBlackBox rover)
    {
        foreach (var (index, part) in rover.Packages.Concat(rover.GetRoverPhysicsModel.Take(3)).Index())
            part.BringDamageToPart(part.MaxHealth * (index % 3 + 1) * 0.28f);
    }

    public static RoverBlackBox Race(
        string mission = "l1_m4", Func<Planet, TrackPlan>? track = null, float start = -3, List<RoverDataModelElement>? design = null,
        Action? beforeScreen = null)
    {
        RaceExhibits.Welcome();
        if (mission.EndsWith("_el")) Workshop.VisitEndless(mission, seed: 0);
        else
        {
            var progress = CoreData.BasicUserProgress!;
            progress.CompanyMissions.Value.TryAdd(mission, new(mission));
            progress.ActiveCompanyMissionID.Value = mission;
            GameModeManager.Instance.SetUserActivityState(UserActivityGameState.Campaign);
        }
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(mission)!.Background;
        TrackController.Instance.InitTrack(track?.Invoke(Planet.Load(planet)).Template ?? ResourcesManager.Instance.LoadTrack(mission)!);
        SceneryExhibits.PutUpBackground(mission, GameLocationsManager.Instance.GetLocationByMissionID(mission)!);

        var drive = App.Scenes.Active.Create("Drive").Add(new TestDrive(design ?? TestDesign.WithEveryGadget(), float.PositiveInfinity, start));
        CameraManager.Instance.SetCameraTarget(GameCameras.Race, drive.Rover.Object);
        CameraManager.Instance.SelectCamera(GameCameras.Race);
        beforeScreen?.Invoke();
        UIManager.Instance.SetScreen(UiScreens.Race);
        GameModeManager.Instance.OnGameStateChangeAction += Follow;
        drive.Destroyed += () => GameModeManager.Instance?.OnGameStateChangeAction -= Follow;
        return drive.Rover;
    }

    /// <summary>The little of a race's flow that the screen needs.</summary>
    static void Follow(GameModeState state, BaseGameModeStateContext? context)
    {
        GameManager.Instance.SetPause(state is PAUSE or REPAIRING);
        if (state is PAUSE or REPAIRING) UIManager.Instance.OpenWindow(state == PAUSE ? UiWindows.Pause : UiWindows.Repair);
        if (state == REPAIRING)
        {
            CameraManager.Instance.SetCameraTarget(GameCameras.RoverConstructor, RoverBlackBox.Instance!.Object);
            CameraManager.Instance.SelectCamera(GameCameras.Repair);
        }
        if (state is not (RUN_GAME or REPAIRED or CONTINUE_GAME)) return;
        UIManager.Instance.CloseAllWindows();
        CameraManager.Instance.SelectCamera(GameCameras.Race);
        TrackController.Instance.SetTrackMode(TrackMode.Racing);
        TimeManager.Instance.StartRaceTimer();
        RoverBlackBox.Instance!.StartBombTimerIfExists();
        GameModeManager.Instance.SetGameState(GAME_RUNING);
    }
}
