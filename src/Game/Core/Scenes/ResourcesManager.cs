namespace Dunetrekka.Game;

/// <summary>Knows what a mission's scene is made of.</summary>
public sealed class ResourcesManager : MBSingletonDD<ResourcesManager>
{
    /// <summary>Loads beside the frame. The callback comes within a later one, with none if there is no such track.</summary>
    public void LoadTrackAsync(string trackName, Action<Template?> callback) => LoadAsync(() => LoadTrack(trackName), callback);

    /// <summary>The same for a background.</summary>
    public void LoadBackgroundAsync(string backgroundName, Action<Template?> callback) =>
        LoadAsync(() => LoadBackground(backgroundName), callback);

    /// <param name="trackName">The id of its mission.</param>
    public Template? LoadTrack(string trackName) =>
        GameMissionsManager.Instance.TryGetGameItemByID(trackName, out var mission) && Planet.Find(mission.GetLocationConfig().Background) is { } planet
            ? MissionTrack.Prepare(mission, planet)
            : null;

    /// <param name="backgroundName">The name of a planet's pictures.</param>
    public Template? LoadBackground(string backgroundName) =>
        Planet.Find(backgroundName) is { } planet
            ? new(backgroundName, root => root.Add(new Backdrop(planet, GameManager.Instance.MainCamera)))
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
