namespace Dunetrekka.Game;

/// <summary>A manager that belongs to a scene and goes with it.</summary>
public abstract class MBSingleton<T> : Component where T : MBSingleton<T>, new()
{
    static readonly Singleton<T> holder = new(survivesScenes: false);

    /// <summary>The one manager of this type; made when no scene holds it. None only while the program ends.</summary>
    public static T Instance => holder.Instance;

    protected override void OnDestroyed() => holder.Forget(this);
}
