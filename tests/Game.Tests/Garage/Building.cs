using System.Numerics;

namespace Dunetrekka.Game.Tests.Garage;

/// <summary>The garage of the second mission with some design on its grid, and hands to build with.</summary>
static class Building
{
    public const string Cockpit = "terra_cockpit_basic", Frame = "terra_frame_1x1", Beam = "terra_frame_2x1", Tyre = "terra_wheel_basic",
        Battery = "terra_battery_basic", Lamp = "cave_lamp";

    public static RoverConstructor Constructor => RoverConstructor.Instance;

    public static UserProgress Progress => CoreData.BasicUserProgress!;

    public static TestRun InGarage(params SubclassRoverModelElement[] design)
    {
        var run = RunningGame.Start().FinishFirstRace();
        if (design.Length > 0) Show(design);
        return run;
    }

    public static void Show(params SubclassRoverModelElement[] design)
    {
        Progress.SaveCompanyRoverToGarage([.. design]);
        Constructor.ShowConstructor();
    }

    public static SubclassRoverModelElement Part(string id, float x, float y, int rotation = 0, string? name = null) => new()
    {
        ID = "part_" + id, name = name ?? $"{id}@{x},{y}", position = FloatRounding.ToSubclassPositionFromV3(new(x, y)), rotation = rotation,
    };

    /// <summary>Where a place of the grid is on the screen.</summary>
    public static Vector2 OnScreen(float x, float y) => CameraManager.Instance.EngineCamera.WorldToScreen(Constructor.Object.LocalToWorld(new(x, y)));

    public static RoverModelElement PartAt(float x, float y) => Constructor.ElementAt(OnScreen(x, y))!;

    public static RoverModelElement New(string id) => RoverPartsManager.Instance.GetGameItemByID("part_" + id).ModelElement;

    public static RoverModelElement Hold(RoverModelElement part, float x, float y)
    {
        var held = Constructor.StartDnD(part);
        Constructor.SetPositionTemporaryElement(OnScreen(x, y));
        return held;
    }

    public static RoverModelElement Drop(RoverModelElement part, float x, float y)
    {
        var held = Hold(part, x, y);
        Constructor.PutInZone();
        return held;
    }

    public static int Copies(string id) => Constructor.CountOfElementAsObservable.GetValueOrDefault("part_" + id);

    /// <summary>The ids of the campaign's saved rover, without "part_".</summary>
    public static string[] Saved => [.. Progress.Garage_1.Select(part => part.ID["part_".Length..])];
}
