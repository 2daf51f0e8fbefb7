using System.Numerics;

namespace Dunetrekka.Game.Playground;

/// <summary>A rover on hills, to try the engine out.</summary>
public static class Playground
{
    public static void Build()
    {
        var scene = App.Scenes.Active;
        var line = Enumerable.Range(0, 800).Select(i => new Vector2(i - 20, i < 40 ? 0 : MathF.Sin(i * 0.13f) * 2 + MathF.Sin(i * 0.31f) - 2)).ToArray();
        scene.Create("Ground").Add(new ChainCollider { Points = line });

        var rover = Rover.Template.Instantiate<RoverDriver>();
        rover.Object.Position = new(-3, 0.1f);

        var camera = scene.Create("Camera");
        camera.Add(new Camera { Background = Color.Hex("#5CC8F2") });
        camera.Add<CameraRig>().Show(new CameraView
        {
            Target = rover.Cockpit.Object, Size = 6.4f, Framing = new(0.36f, 0.45f), Damping = new(0.15f, 0.4f),
        });
    }
}
