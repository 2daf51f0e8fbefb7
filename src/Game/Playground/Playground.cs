/*
 * Fills the active scene with hilly ground, a rover, a dashboard and a camera that follows the
 * cockpit. The rover is made before the dashboard and the camera because both are handed something
 * of it.
 */
using System.Numerics;

namespace Dunetrekka.Game.Playground;

/// <summary>A rover on hills, to try the engine out.</summary>
public static class Playground
{
    public static void Build()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var scene = App.Scenes.Active;
        scene.Create("Ground").Add(new Ground(Planet.Load("terra"), Hills.Make(seed: 7, length: 600)));

        var rover = Rover.Template.Instantiate<RoverDriver>();
        rover.Object.Position = new(2, 0.1f);

        Dashboard.Make().Rover = rover;

        var camera = scene.Create("Camera");
        camera.Add(new Camera { Background = Color.Hex("#5CC8F2") });
        camera.Add<CameraRig>().Show(new CameraView
        {
            Target = rover.Cockpit.Object, Size = 6.4f, Framing = new(0.36f, 0.45f), Damping = new(0.15f, 0.4f),
        });
    }
}
