using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A rover on hills, to try the engine out.</summary>
public static class Playground
{
    const float Length = 600;

    /// <summary>Lets the window show itself before the playground is built.</summary>
    public static void Open()
    {
        const string Name = "playground";
        App.Scenes.Register(new(Name, _ => Build(), _ => App.Work.NextFrame()));
        App.Scenes.LoadAsync(Name);
    }

    public static void Build()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var scene = App.Scenes.Active;
        var planet = Planet.Load("terra");
        var ground = scene.Create("Ground").Add(new Ground(planet, BetweenWalls(Hills.Make(seed: 7, Length))));
        for (var x = 30f; x < Length - 40; x += 45) ground.AddCoins(x, 6);
        ground.AddFinish(Length - 20);
        ground.Decorate(seed: 7);

        var rover = ToyRover.Template.Instantiate<ToyDriver>();
        rover.Object.Position = new(2, 0.1f);
        Dashboard.Make().Rover = rover;

        var camera = scene.Create("Camera").Add<Camera>();
        camera.Object.Add<CameraRig>().Show(new CameraView
        {
            Target = rover.Object.Find(ToyRover.CockpitName), Size = 6.4f, Framing = new(0.36f, 0.45f), Damping = new(0.15f, 0.4f),
        });
        scene.Create("Backdrop").Add(new Backdrop(planet, camera, ground.Surface));
    }

    static Vector2[] BetweenWalls(Vector2[] hills)
    {
        var (way, up) = (new Vector2(15, 0), new Vector2(0, 15));
        return [hills[0] - way + up, hills[0] - way, .. hills, hills[^1] + way, hills[^1] + way + up];
    }
}
