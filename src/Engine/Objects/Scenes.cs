namespace Dunetrekka.Engine;

/// <summary>The loaded scenes, in the order of their loading.</summary>
public sealed class Scenes
{
    const string PersistentName = "persistent";

    readonly Dictionary<string, SceneRecipe> recipes = [];
    readonly List<Scene> loaded = [];
    readonly Scene persistent = new(PersistentName);

    public Scenes()
    {
        Active = persistent;
        persistent.Wake();
    }

    /// <summary>The loaded scenes without the one that holds the persistent objects.</summary>
    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Where new objects are made.</summary>
    public Scene Active { get; set; }

    public void Register(SceneRecipe recipe) => recipes[recipe.Name] = recipe;

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>Builds a scene at once, beside those that are loaded.</summary>
    public Scene Load(string name)
    {
        var recipe = Recipe(name);
        var scene = new Scene(name);
        loaded.Add(scene);
        if (Active == persistent) Active = scene;
        try { recipe.Build(scene); }
        catch
        {
            Unload(scene);
            throw;
        }
        scene.Wake();
        return scene;
    }

    /// <summary>Prepares a scene in the background and builds it on a later frame.</summary>
    public SceneLoad LoadAsync(string name)
    {
        var load = new SceneLoad();
        _ = Run();
        return load;

        async Task Run()
        {
            try
            {
                if (Recipe(name).Prepare is { } prepare) await prepare(load);
                load.FinishPreparing();
                await App.Work.NextFrame();
                Load(name);
            }
            catch (Exception error) { App.Log.Error($"Scene {name}: {error}"); }
            load.Finish();
        }
    }

    /// <summary>Destroys a scene with all its objects on the next frame.</summary>
    public SceneLoad UnloadAsync(Scene scene)
    {
        var unload = new SceneLoad();
        _ = Run();
        return unload;

        async Task Run()
        {
            await App.Work.NextFrame();
            Unload(scene);
            unload.Finish();
        }
    }

    /// <summary>Keeps an object alive when its scene goes.</summary>
    public void KeepForever(SceneObject thing) => thing.MoveTo(persistent);

    /// <summary>Every component of a type on active objects, in all scenes.</summary>
    public IEnumerable<T> FindAll<T>() where T : class =>
        from scene in loaded.Prepend(persistent)
        from root in scene.Roots.ToArray()
        where root.ActiveInTree
        from match in root.GetAllBelow<T>()
        select match;

    internal void UnloadAll()
    {
        foreach (var scene in loaded.ToArray().Reverse()) Unload(scene);
        Clear(persistent);
    }

    void Unload(Scene scene)
    {
        if (!loaded.Remove(scene)) return;
        if (Active == scene) Active = loaded.LastOrDefault() ?? persistent;
        Clear(scene);
        scene.IsUnloaded = true;
    }

    static void Clear(Scene scene)
    {
        // What goes may leave new objects behind.
        while (scene.Roots is [var root, ..]) root.DestroyNow();
    }

    SceneRecipe Recipe(string name) =>
        recipes.GetValueOrDefault(name) ?? throw new InvalidOperationException($"There is no scene named \"{name}\".");
}
