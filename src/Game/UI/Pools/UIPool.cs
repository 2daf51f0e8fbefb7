namespace Dunetrekka.Game;

/// <summary>Keeps pieces of the interface that come and go often, a pool for each type.</summary>
public sealed partial class UIPool
{
    readonly Dictionary<Type, IPool> pools = [];

    public interface IPool;

    public interface IPoolObject
    {
        /// <summary>Back to the idle look; called when it is handed out and when it has come back.</summary>
        void ResetObject();
    }

    /// <summary>Adds a pool, unless there is one of that type.</summary>
    /// <param name="poolPrefab">The copies are made like it and rest beside it; see <see cref="Kit.AddPrototype"/>.</param>
    /// <param name="cache">How many are made at once.</param>
    public void AddPool<T>(T poolPrefab, int cache = 0) where T : Component, IPoolObject
    {
        if (!pools.ContainsKey(typeof(T))) pools[typeof(T)] = new Pool<T>(poolPrefab, cache);
    }

    public Pool<T>? GetPool<T>() where T : Component, IPoolObject => (Pool<T>?)pools.GetValueOrDefault(typeof(T));

    /// <summary>Takes an object from its pool. It is switched off: the caller places it and switches it on.</summary>
    public T GetPoolObject<T>() where T : Component, IPoolObject => Registered<T>().Get();

    /// <summary>Gives an object back to its pool and forgets it. It stays as it is until the next frame.</summary>
    public void ReleasePoolObject<T>(ref T? poolObject) where T : Component, IPoolObject
    {
        if (!poolObject.IsAlive()) return;
        Registered<T>().Release(poolObject);
        poolObject = null;
    }

    Pool<T> Registered<T>() where T : Component, IPoolObject =>
        GetPool<T>() ?? throw new InvalidOperationException($"There is no pool of {typeof(T).Name}.");
}
