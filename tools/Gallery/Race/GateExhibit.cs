using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>A rover drives by itself past both markers, through a checkpoint and acid and into the finish, again and again.</summary>
sealed class GateExhibit(string mission) : Component, IUpdate
{
    const float Length = 70, Speed = 25, Rest = 3;

    const string Course = """
        { "idea": "All gates.", "stretches": [
          { "kind": "level", "length": 24, "things": [{ "kind": "checkpoint", "at": 18 }] },
          { "kind": "pool", "length": 16, "depth": 0.5, "fluid": "acid" }
        ] }
        """;

    TestDrive drive = null!;
    float rested;

    /// <param name="mission">Lends its planet.</param>
    public static void Build(string mission) => App.Scenes.Active.Create("Gates").Add(new GateExhibit(mission));

    /// <summary>The window lets go of the keys in every frame, so they are pressed before the buttons look.</summary>
    public override int Order => int.MinValue;

    public void Update()
    {
        App.Input.SetKey(Key.Right, drive.End is null && drive.Rover.RealSpeedGlobal.Value < Speed);
        if (drive.End is null || (rested += App.Time.Delta) < Rest) return;
        rested = 0;
        drive.Restart();
        CameraManager.Instance.Race.Target = drive.Rover.Object;
    }

    protected override void OnCreated()
    {
        Workshop.StockMissions();
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(mission)!;
        SceneryExhibits.PutUp(TrackPlan.ForMission(TrackFile.Parse("gates", Course), Planet.Load(planet.Background), Length), planet);
        var record = CoreData.BasicUserProgress!.CurrentMission;
        record.LastMileagePositions = [new(12, 1)];
        record.BestMileagePosition = new(19, 1);
        drive = Object.Add(new TestDrive(RoverDesigns.Load("first"), float.MaxValue, start: -5));
        CameraManager.Instance.Race.Target = drive.Rover.Object;
        CameraManager.Instance.SelectCamera(GameCameras.Race);
    }
}
