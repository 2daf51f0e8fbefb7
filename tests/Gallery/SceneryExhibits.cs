using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>A track on each planet, seen in passing. The wheel zooms.</summary>
static class SceneryExhibits
{
    public static void Show(string planetName)
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var planet = Planet.Load(planetName);
        var ground = new Game.Ground(planet, Hills.Make(seed: 1, length: 300));
        App.Scenes.Active.Create("Ground").Add(ground);
        ground.AddStartPlatform(5);
        ground.AddCoins(18, 7);
        ground.AddCheckpoint(30);
        ground.AddFailSign(40);
        ground.AddRecordSign(48);
        ground.AddFinish(60);
        ground.Decorate(seed: 1);

        var camera = App.Scenes.Active.Create("Camera").Add<Camera>();
        camera.Object.Add(new Traveller(ground.Surface));
        App.Scenes.Active.Create("Backdrop").Add(new Backdrop(planet, camera, ground.Surface));
    }

    sealed class Traveller(Surface surface) : Component, IUpdate
    {
        const float Speed = 3;

        Camera camera = null!;

        protected override void OnCreated()
        {
            camera = Get<Camera>()!;
            camera.Size = 5.625f;
        }

        public void Update()
        {
            camera.Size = Math.Clamp(camera.Size * MathF.Pow(0.9f, App.Input.Scroll.Y), 1, 20);
            var x = Object.Position.X + Speed * App.Time.Delta;
            Object.Position = new(x, surface.HeightAt(x) + camera.Size * 0.35f);
        }
    }
}
