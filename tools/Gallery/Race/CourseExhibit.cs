using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>A rover drives by itself over a short course, again and again.</summary>
sealed class CourseExhibit : Component, IUpdate
{
    const float Length = 80, Braking = 2.5f, Round = 22;

    TestDrive drive = null!;
    float time;
    bool wasThrown;

    /// <summary>Where it halts to be thrown; it goes on in the air.</summary>
    public float Stop { get; init; } = float.MaxValue;

    /// <summary>Kilometres an hour.</summary>
    public float Speed { get; init; } = 20;

    public string Design { get; init; } = "first";

    /// <summary>The window lets go of the keys in every frame, so they are pressed before the buttons look.</summary>
    public override int Order => int.MinValue;

    public void Update()
    {
        var body = drive.Rover.BlackBoxRigidbody;
        var speed = drive.Rover.RealSpeedGlobal.Value;
        wasThrown |= body.Velocity.Y > 2;
        var waits = !wasThrown && body.Position.X > Stop - Braking;
        App.Input.SetKey(Key.Right, !waits && speed < Speed);
        App.Input.SetKey(Key.Left, waits && body.Velocity.X > 0.3f);
        if ((time += App.Time.Delta) < Round) return;
        time = 0;
        wasThrown = false;
        drive.Restart();
        CameraManager.Instance.Race.Target = drive.Rover.Object;
    }

    protected override void OnCreated()
    {
        drive = Object.Add(new TestDrive(RoverDesigns.Load(Design), float.MaxValue, start: -5));
        CameraManager.Instance.Race.Target = drive.Rover.Object;
        CameraManager.Instance.SelectCamera(GameCameras.Race);
    }

    /// <param name="mission">Lends its planet.</param>
    public static void Show(string mission, CourseExhibit driver, string stretches)
    {
        Workshop.StockMissions();
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(mission)!;
        var file = TrackFile.Parse("course", $$"""{ "idea": "An exhibit.", "stretches": [{{stretches}}] }""");
        SceneryExhibits.PutUp(TrackPlan.ForMission(file, Planet.Load(planet.Background), Length), planet);
        App.Scenes.Active.Create("Exhibit").Add(driver);
    }
}
