using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>
/// A rover to drive: arrows or A and D, space for boost, N for nitro, R for new energy, T for a stone from above, Enter to start
/// again. A click breaks a part, with Shift it only cuts it off. The buttons above choose another rover, ground or planet; on the command line that is
/// drive:courier:hills:ice.
/// </summary>
sealed class DriveExhibit(string design, string ground, string planet) : Component, IUpdate
{
    const float TopSpeed = 90, StartWidth = 12, NearestView = 5.6f, WheelsOnScreen = 0.3f;

    static readonly string[] planets = ["terra", "sand", "ice", "cave", "acid", "xmas", "halloween"];

    Camera camera = null!;
    Canvas controls = null!;
    TestDrive drive = null!;
    SpeedometerUI dial = null!;
    Label end = null!;
    RoverControlButton boost = null!;

    public static void Build() => Build("");

    public static void Build(string choice)
    {
        string[] words = [.. choice.Split(':', StringSplitOptions.RemoveEmptyEntries)];
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        App.Scenes.Active.Create("Drive").Add(new DriveExhibit(
            words.ElementAtOrDefault(0) ?? "first", words.ElementAtOrDefault(1) ?? "hills", words.ElementAtOrDefault(2) ?? planets[0]));
    }

    public void Update()
    {
        var rover = drive.Rover;
        if (App.Input.WentDown(Key.Enter)) Restart();
        if (App.Input.WentDown(Key.R)) rover.Refuel(rover.Object);
        if (App.Input.WentDown(Key.T)) DropStone(rover.BlackBoxRigidbody);
        if (App.Input.Primary.WentDown) TakeApart(camera.ScreenToWorld(App.Input.Primary.Position));
        dial.Show(rover);
        dial.Get<BatteryViewUI>()!.UpdatePercents(rover.RealEnergy.Value, rover.MaxEnergy.Value);
        end.Text = drive.End is { } reason ? $"{Tell(reason)} Enter starts again." : "";
        // Faster rovers see further.
        var view = CameraManager.Instance.Race;
        view.Size = float.Lerp(view.Size, NearestView + MathF.Min(MathF.Abs(rover.RealSpeedGlobal.Value) / TopSpeed, 1) * 4, App.Time.Delta);
        boost.Object.Active = rover.GuiRoverControllers.Value.HasFlag(GUI_ROVER_CONTROLLERS.Boost);
    }

    protected override void OnCreated()
    {
        var track = TestGround.Find(ground);
        var look = Planet.Load(planet);
        var biome = TrackController.Instance.Biome = Enum.Parse<BiomeType>(planet, ignoreCase: true);
        App.Physics.Gravity = new(0, track.Gravity);
        var land = new SceneObject("Ground", Object).Add(new Ground(look, track.Heights));
        land.Reserve(-5, StartWidth);
        land.AddFinish(track.Finish);
        foreach (var place in track.Pools) land.AddPool(place, Fluid.Of(biome));
        land.Decorate(seed: 3);
        camera = new SceneObject("Camera", Object).Add<Camera>();
        camera.Object.Add<AudioListener>();
        new SceneObject("Backdrop", Object).Add(new BackgroundContainer(look, camera, land.Surface));

        AddControls();
        drive = new SceneObject("Race", Object).Add(new TestDrive(RoverDesigns.Load(design), track.Finish, track.Start));
        var view = CameraManager.Instance.Race;
        // The wheels stay above the dial, however high the cockpit sits.
        var height = drive.Rover.Object.Position.Y;
        view.Size = NearestView;
        view.Framing = new(0.33f, WheelsOnScreen + height / (NearestView * 2.4f));
        view.Target = drive.Rover.Object;
        camera.Object.Add<CameraRig>().Show(view);
    }

    static string Tell(RaceEndReason reason) => reason switch
    {
        RaceEndReason.Finish => "Made it!",
        RaceEndReason.PilotDown => "Ouch!",
        RaceEndReason.MissingCargoOrPackage => "There goes the cargo.",
        RaceEndReason.CriticalAltitudeUp or RaceEndReason.CriticalAltitudeDown => "Blub.",
        _ => $"{reason}.",
    };

    static void TakeApart(Vector2 place)
    {
        var found = new List<Collider>();
        App.Physics.FindAt(place, found, LayerMask.Of(LayerPresets.RoverPhysicParts));
        if (found.FirstOrDefault()?.Object.GetAbove<RoverPhysicsElement>() is not { } part) return;
        if (!App.Input.IsDown(Key.Shift)) part.BringDamageToPart(part.MaxHealth);
        else foreach (var link in part.NearElements.Keys) link.BreakForce = 0;
    }

    void DropStone(Body cockpit)
    {
        const float Radius = 0.45f, Height = 4, Speed = 6;
        var stone = new SceneObject("Stone", Object) { Position = cockpit.Position + new Vector2(-0.3f, Height) };
        stone.Add(new CircleCollider { Radius = Radius });
        stone.Add(new Body { Mass = 10, Velocity = new(cockpit.Velocity.X, -Speed) });
        stone.Add(new SpriteRenderer
        {
            Sprite = App.Assets.Sprite("world/objects/falling_rock"), Size = new(Radius * 2.1f), SortingLayer = DrawOrder.Objects,
        });
        stone.After(10, stone.Destroy);
    }

    void Restart()
    {
        drive.Restart();
        CameraManager.Instance.Race.Target = drive.Rover.Object;
    }

    void AddControls()
    {
        controls = App.Scenes.Active.AddCanvas("Controls");
        var canvas = controls;
        var buttons = TouchInput.Instance;
        buttons.UiButtonBrake = canvas.AddBrake("Brake").Pin(At.BottomLeft, new(28, 24));
        buttons.UiButtonThrottle = canvas.AddThrottle("Throttle").Pin(At.BottomRight, new(-28, 24));
        buttons.UiButtonBoost = boost = canvas.AddBoostButton("Boost").Pin(At.BottomRight, new(-60, 370));
        dial = canvas.AddSpeedometer("Speedometer").Pin(At.Bottom);
        end = canvas.AddLabel("End", "", Texts.Title).Sized(1200, 80).Pin(At.Center, new(0, 160));

        var choices = canvas.AddRow("Choices", 16).Pin(At.Top, new(0, -24));
        AddChoice(choices, design, RoverDesigns.Names, name => (name, ground, planet));
        AddChoice(choices, ground, TestGround.All.Select(one => one.Name), name => (design, name, planet));
        AddChoice(choices, planet, planets, name => (design, ground, name));
    }

    /// <summary>A button that goes on to the next name.</summary>
    void AddChoice(Component row, string present, IEnumerable<string> names, Func<string, (string, string, string)> choose)
    {
        var all = names.ToList();
        row.AddButton(present, ButtonColor.Neutral, present).OnClick(() =>
        {
            var (nextDesign, nextGround, nextPlanet) = choose(all[(all.IndexOf(present) + 1) % all.Count]);
            controls.Object.Destroy();
            Object.Destroy();
            Build($"{nextDesign}:{nextGround}:{nextPlanet}");
        });
    }
}
