namespace Dunetrekka.Game;

/// <summary>Looks up the one component of a type, and makes it when no scene holds one.</summary>
sealed class Singleton<T>(bool survivesScenes) where T : Component, new()
{
    readonly PerRun<T?> instance = new((T?)null);
    readonly Lock door = new();

    public T Instance
    {
        get
        {
            lock (door) return instance.Value.IsAlive() ? instance.Value! : Find() ?? Make();
        }
    }

    public void Forget(Component ended)
    {
        lock (door)
            if (instance.Value == ended) instance.Value = null;
    }

    T? Find()
    {
        var found = App.Scenes.FindAll<T>().ToArray();
        if (found.Length == 0) return null;
        if (found.Length > 1)
            App.Log.Error($"MBSingleton: Critical Error! There are more than one instance of{typeof(T).FullName}");
        instance.Value = found[0];
        App.Log.Info($"MBSingleton: Using instance already created: {found[0].Object.Name}");
        return found[0];
    }

    /// <summary>Nobody asks for a manager while the program ends, so that callers needn't think of it.</summary>
    T Make()
    {
        if (App.IsStopping) return null!;
        var thing = new SceneObject(typeof(T).FullName!);
        instance.Value = thing.Add<T>();
        if (survivesScenes) App.Scenes.KeepForever(thing);
        else thing.MoveTo(App.Scenes.Active);
        if (!survivesScenes && App.Scenes.Active.Name is SceneNames.Root or SceneNames.Loading)
        {
            App.Log.Error($"MBSingleton: {typeof(T).FullName} is asked for while its scene is absent; a stand-in serves until that comes.");
            thing.Add<StandIn>();
        }
        App.Log.Info($"MBSingleton: An instance of {typeof(T).FullName} is needed in the scene, so it was created"
            + (survivesScenes ? " and survives scene loads." : "."));
        return instance.Value;
    }
}
