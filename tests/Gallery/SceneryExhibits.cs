/*
 * Loads the track and background of one mission and sends a camera along it. Show stocks the
 * missions before it asks the managers for track and location, then attaches a Traveller to the
 * camera. From then on its Update zooms and moves the camera.
 */
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The track of a mission, seen in passing. The wheel zooms, the arrows lead on and back.</summary>
static class SceneryExhibits
{
    public static void Show(string mission)
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        Workshop.StockMissions();
        var camera = GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        var track = ResourcesManager.Instance.LoadTrack(mission)!.Instantiate<TrackObjectsController>();
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(mission)!;
        BackgroundParallax.Instance.Init(ResourcesManager.Instance.LoadBackground(planet.Background)!);
        foreach (var row in track.Object.GetAllBelow<LootObstGroup>()) row.SetDefaultState();
        camera.Object.Add(new Traveller(camera, track.Surface));
    }

    /// <summary>Goes along the track.</summary>
    sealed class Traveller(Camera camera, Surface surface) : Component, IUpdate
    {
        const float Speed = 3, Hurry = 60;

        protected override void OnCreated()
        {
            camera.Size = 5.625f;
            Object.Position = new(-4, 0);
        }

        public void Update()
        {
            const float TrackHeight = 0.35f;
            // Zoom is proportional: a scroll of 1 takes a size of 10 to 9, and the limits are 2
            // and 30.
            camera.Size = Math.Clamp(camera.Size * MathF.Pow(0.9f, App.Input.Scroll.Y), 2, 30);
            var speed = App.Input.IsDown(Key.Right) ? Hurry : App.Input.IsDown(Key.Left) ? -Hurry : Speed;
            // Stops at the first and last surface points, which must be in order of X, as
            // Math.Clamp throws when the lower limit exceeds the upper.
            var x = Math.Clamp(Object.Position.X + speed * App.Time.Delta, surface.Points[0].X, surface.Points[^1].X);
            // The lift grows with the size, so the ground keeps its place in the view at any zoom;
            // at size 10 the camera is 3.5 above it.
            Object.Position = new(x, surface.HeightAt(x) + camera.Size * TrackHeight);
        }
    }
}
