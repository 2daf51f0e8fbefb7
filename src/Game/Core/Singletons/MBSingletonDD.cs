namespace Dunetrekka.Game;

/// <summary>A manager that lives as long as the program.</summary>
public abstract class MBSingletonDD<T> : Component where T : MBSingletonDD<T>, new()
{
    static readonly Singleton<T> holder = new(survivesScenes: true);

    /// <summary>The one manager of this type, made on first use. None only while the program ends.</summary>
    public static T Instance => holder.Instance;
}
