using System.Globalization;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>A track with all that stands on it, seen in passing. The wheel zooms, the arrows lead on and back.</summary>
static class SceneryExhibits
{
    /// <summary>Metres that are shown of an endless track.</summary>
    const float WeekLength = 2000;

    const string AllKinds = """
        { "idea": "One of each.", "stretches": [
          { "kind": "level", "length": 8, "things": [{ "kind": "sign", "at": 3, "warns": "jump" }] },
          { "kind": "ramp", "length": 6, "rise": 1.2 },
          { "kind": "gap", "length": 5, "rise": -1.2, "things": [{ "kind": "coins", "at": 2.5 }] },
          { "kind": "level", "length": 6, "patch": "ice" },
          { "kind": "hill", "length": 8, "height": 1, "patch": "sand" },
          { "kind": "level", "length": 8, "patch": "caps", "things": [{ "kind": "sign", "at": 6, "warns": "deep" }] },
          { "kind": "pool", "length": 12, "depth": 0.7, "fluid": "water" },
          { "kind": "level", "length": 8, "things": [{ "kind": "checkpoint", "at": 4 }] },
          { "kind": "pool", "length": 8, "depth": 4, "shore": 0, "fluid": "water", "things": [{ "kind": "energy", "at": 4 }] },
          { "kind": "level", "length": 26, "things": [
            { "kind": "sign", "at": 2, "warns": "stones" }, { "kind": "ceiling", "at": 8, "length": 14, "height": 3.5, "points": [[7, 1]] }] },
          { "kind": "level", "length": 22, "things": [
            { "kind": "sign", "at": 2, "warns": "danger" }, { "kind": "crate", "at": 8 },
            { "kind": "island", "at": 3, "height": 4.5, "points": [[5, 0], [10, 1]] },
            { "kind": "island", "at": 17, "height": 4, "points": [[7, 0]] }] },
          { "kind": "steps", "length": 5, "rise": 4 },
          { "kind": "steps", "length": 3, "rise": -1, "count": 4 },
          { "kind": "pool", "length": 10, "depth": 1, "fluid": "acid" }
        ] }
        """;

    /// <param name="choice">
    /// A file of content/tracks, or "kinds" and a mission that lends its planet. Then, to stand still, a place and half the view's
    /// height: l2_m3, terra/ford:20, kinds:l4_m1:90:15. An endless mission shows a week's track, and l1_el@7 that of another seed.
    /// </param>
    public static void Show(string choice)
    {
        Workshop.StockMissions();
        var words = choice.Split(':');
        var isSample = words[0] == "kinds";
        var nameAndSeed = words[isSample ? 1 : 0].Split('@');
        var name = nameAndSeed[0];
        var seed = int.Parse(nameAndSeed.ElementAtOrDefault(1) ?? "0");
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(name)
            ?? GameLocationsManager.Instance.AllGameLocations.Values.First(one => name.StartsWith(one.Background + "/"));
        var plan = isSample
            ? OneOfEach(Planet.Load(planet.Background))
            : ResourcesManager.Instance.LoadPlan(name)!;
        var camera = PutUp(plan, planet, seed);
        float?[] numbers = [.. words.Skip(isSample ? 2 : 1).Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
        camera.Size = numbers.ElementAtOrDefault(1) ?? 5.625f;
        camera.Object.Add(plan.Library is null
            ? new Traveller(camera, plan.Road.HeightAt, plan.Road.Points[0].X, plan.Road.Points[^1].X, numbers.ElementAtOrDefault(0))
            : new(camera, new EndlessRoute(plan, seed, WeekLength).RoadAt, plan.Road.Points[0].X, WeekLength, numbers.ElementAtOrDefault(0)));
    }

    public static TrackPlan OneOfEach(Planet planet) => TrackPlan.ForMission(TrackFile.Parse("kinds", AllKinds), planet, 170);

    /// <summary>Puts a track up before its planet, with everything awake.</summary>
    public static Camera PutUp(TrackPlan plan, GameLocationDataItem planet, int seed = 0)
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var mission = planet.CompanyMissions[0].ID;
        Workshop.Visit(mission, level: 0);
        if (plan.Library is not null) Workshop.VisitEndless(plan.File.Name, seed);
        var camera = GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        var track = TrackController.Instance;
        track.InitTrack(plan.Template);
        track.CullingBakedObjects(float.MaxValue, track.TrackObjectsController!);
        while (track.Generator is { } generator && generator.SpawnedChunks.Sum(chunk => chunk.ChunkLength) < WeekLength) generator.SpawnChunk();
        track.Generator?.CullingBakedObjects(chunk => track.CullingBakedObjects(float.MaxValue, chunk));
        PutUpBackground(plan.File.Name, planet);
        return camera;
    }

    /// <summary>Puts up what lies behind a track, as its mission shows it.</summary>
    public static void PutUpBackground(string track, GameLocationDataItem planet)
    {
        BackgroundParallax.Instance.Init(ResourcesManager.Instance.LoadBackground(planet.Background)!);
        if (GameMissionsManager.Instance.TryGetGameItemByID(track, out var mission)) new InitParallaxParamsCommand(mission).Execute();
    }

    /// <summary>Goes along the track, unless it is given a place to stand.</summary>
    sealed class Traveller(Camera camera, Func<float, float> road, float left, float right, float? place) : Component, IUpdate
    {
        const float Speed = 3, Hurry = 60;

        protected override void OnCreated() => Object.Position = new(place ?? -4, 0);

        public void Update()
        {
            const float TrackHeight = 0.35f;
            camera.Size = Math.Clamp(camera.Size * MathF.Pow(0.9f, App.Input.Scroll.Y), 2, 250);
            var speed = App.Input.IsDown(Key.Right) ? Hurry : App.Input.IsDown(Key.Left) ? -Hurry : place is null ? Speed : 0;
            var x = Math.Clamp(Object.Position.X + speed * App.Time.Delta, left, right);
            Object.Position = new(x, road(x) + camera.Size * TrackHeight);
        }
    }
}
