namespace Dunetrekka.Game;

/// <summary>Knows what a mission's scene is made of.</summary>
public sealed class ResourcesManager : MBSingletonDD<ResourcesManager>
{
    /// <summary>The folder of the tracks within the content.</summary>
    public const string TRACK_PREFIX = "tracks/";

    /// <summary>The folder of the backgrounds within the art, with a folder for each planet.</summary>
    public const string BACKGROUNDS_PREFIX = "world/";

    /// <summary>The stack of planets, for as long as it stands.</summary>
    public SceneObject? PlanetParallaxObjectInstance { get => field.IsAlive() ? field : null; set; }

    /// <summary>Loads beside the frame. The callback comes within a later one, with none if there is no such track.</summary>
    public void LoadTrackAsync(string trackName, Action<Template?> callback) => LoadAsync(() => LoadTrack(trackName), callback);

    /// <summary>Loads a background as <see cref="LoadTrackAsync"/> does a track.</summary>
    public void LoadBackgroundAsync(string backgroundName, Action<Template?> callback) =>
        LoadAsync(() => LoadBackground(backgroundName), callback);

    /// <param name="trackName">The id of its mission.</param>
    public Template? LoadTrack(string trackName) => LoadPlan(trackName)?.Template;

    /// <param name="trackName">The id of a mission, or a chunk such as "terra/ford".</param>
    public TrackPlan? LoadPlan(string trackName)
    {
        if (!TrackFile.Exists(trackName)) return null;
        if (trackName.Split('/') is [var folder, _]) return TrackPlan.ForChunk(TrackFile.Load(trackName), Planet.Load(folder));
        if (!GameMissionsManager.Instance.TryGetGameItemByID(trackName, out var mission)) return null;
        var file = TrackFile.Load(trackName);
        var planet = Planet.Load(mission.GetLocationConfig().Background);
        return mission.Length > 0
            ? TrackPlan.ForMission(file, planet, mission.Length)
            : TrackPlan.ForEndless(file, planet, ChunkLibrary.Load(planet));
    }

    /// <param name="backgroundName">The name of a planet's pictures.</param>
    public Template? LoadBackground(string backgroundName) =>
        Planet.Find(backgroundName) is { } planet
            ? new(backgroundName, root => root.Add(new BackgroundContainer(planet, CameraManager.MainCamera)))
            : null;

    /// <summary>Waits until everything in a scene can be seen.</summary>
    public Task WaitForPictures(Scene scene) => App.Assets.Drawing(
        from root in scene.Objects
        from renderer in root.GetAllBelow<Renderer>()
        let sprite = (renderer as SpriteRenderer)?.Sprite ?? (renderer as MeshRenderer)?.Sprite ?? (renderer as BackdropLayer)?.Sprite
        where sprite is not null
        select sprite);

    static async void LoadAsync(Func<Template?> load, Action<Template?> callback)
    {
        Template? loaded = null;
        try { loaded = await App.Work.Run(load); }
        catch (Exception error) { App.Log.Error($"ResourcesManager: {error}"); }
        callback(loaded);
    }
}
