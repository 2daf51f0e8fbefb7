using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>A track on each planet, seen in passing. The wheel zooms.</summary>
static class SceneryExhibits
{
    const float Length = 150;

    public static void Show(string planetName)
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var planet = Planet.Load(planetName);
        var ground = App.Scenes.Active.Create("Ground").Add(new Ground(planet, Hills.Make(seed: 1, Length)));
        ground.AddStartPlatform(5);
        ground.AddCoins(18, 7);
        ground.AddCheckpoint(30);
        ground.AddCoins(45, 5);
        ground.AddFailSign(60);
        ground.AddRecordSign(75);
        ground.AddFinish(Length - 10);
        ground.Decorate(seed: 1);

        var camera = App.Scenes.Active.Create("Camera").Add<Camera>();
        camera.Object.Add(new Traveller(camera, ground.Surface));
        App.Scenes.Active.Create("Backdrop").Add(new Backdrop(planet, camera, ground.Surface));
    }

    /// <summary>Goes along the track and back again.</summary>
    sealed class Traveller(Camera camera, Surface surface) : Component, IUpdate
    {
        float speed = 3;

        protected override void OnCreated()
        {
            camera.Size = 5.625f;
            Object.Position = new(8, 0);
        }

        public void Update()
        {
            const float TrackHeight = 0.35f;
            camera.Size = Math.Clamp(camera.Size * MathF.Pow(0.9f, App.Input.Scroll.Y), 2, 12);
            var x = Object.Position.X + speed * App.Time.Delta;
            if (x is < 0 or > Length) speed = -speed;
            Object.Position = new(x, surface.HeightAt(x) + camera.Size * TrackHeight);
        }
    }
}
