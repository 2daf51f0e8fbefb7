using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>A rover drives by itself over a short course, again and again.</summary>
/// <param name="stop">Where it halts to be thrown; it goes on in the air.</param>
sealed class ForceExhibit(float stop) : Component, IUpdate
{
    const float Length = 80, Speed = 20, Braking = 2.5f, Round = 22;

    TestDrive drive = null!;
    float time;
    bool wasThrown;

    public static void Geysers(string mission, GeyserFluid fluid) => Show(mission, stop: 20.5f, $$"""
        { "kind": "level", "length": 11, "things": [
          { "kind": "sign", "at": 0, "warns": "danger" },
          { "kind": "geyser", "at": 7, "width": 7, "lean": 8, "sleep": 6, "fluid": "{{fluid}}" }] },
        { "kind": "steps", "length": 14, "rise": 2.5, "things": [{ "kind": "geyser", "at": 10, "width": 1.5, "fluid": "{{fluid}}" }] },
        { "kind": "level", "length": 8, "things": [{ "kind": "ceiling", "length": 6, "height": 6, "lining": "pipes" }] },
        { "kind": "level", "length": 14, "patch": "thorns", "things": [{ "kind": "ceiling", "at": 3, "length": 9, "height": 5, "lining": "thorns" }] }
        """);

    public static void Weightless() => Show("l7_m1", stop: float.MaxValue, """
        { "kind": "level", "length": 5, "things": [{ "kind": "weightless", "at": 4, "length": 22, "height": 7 }] },
        { "kind": "gap", "length": 20, "rise": -1 },
        { "kind": "level", "length": 20 }
        """);

    /// <summary>The window lets go of the keys in every frame, so they are pressed before the buttons look.</summary>
    public override int Order => int.MinValue;

    public void Update()
    {
        var (body, speed) = (drive.Rover.BlackBoxRigidbody, drive.Rover.RealSpeedGlobal.Value);
        wasThrown |= body.Velocity.Y > 2;
        var waits = !wasThrown && body.Position.X > stop - Braking;
        App.Input.SetKey(Key.Right, !waits && speed < Speed);
        App.Input.SetKey(Key.Left, waits && body.Velocity.X > 0.3f);
        if ((time += App.Time.Delta) < Round) return;
        (time, wasThrown) = (0, false);
        drive.Restart();
        CameraManager.Instance.Race.Target = drive.Rover.Object;
    }

    protected override void OnCreated()
    {
        drive = Object.Add(new TestDrive(RoverDesigns.Load("first"), float.MaxValue, start: -5));
        CameraManager.Instance.Race.Target = drive.Rover.Object;
        CameraManager.Instance.SelectCamera(GameCameras.Race);
    }

    /// <param name="mission">Lends its planet.</param>
    static void Show(string mission, float stop, string stretches)
    {
        Workshop.StockMissions();
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(mission)!;
        var file = TrackFile.Parse("forces", $$"""{ "idea": "An exhibit.", "stretches": [{{stretches}}] }""");
        SceneryExhibits.PutUp(TrackPlan.ForMission(file, Planet.Load(planet.Background), Length), planet);
        App.Scenes.Active.Create("Exhibit").Add(new ForceExhibit(stop));
    }
}
