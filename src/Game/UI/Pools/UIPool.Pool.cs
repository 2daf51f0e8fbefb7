using R3;

namespace Dunetrekka.Game;

public sealed partial class UIPool
{
    public sealed class Pool<T> : IPool where T : Component, IPoolObject
    {
        readonly Queue<T> free = [];
        readonly HashSet<T> inUse = [];
        readonly Template template;
        readonly SceneObject? home;

        public Pool(T poolPrefab, int cache)
        {
            var prototype = poolPrefab.Object;
            template = prototype.Template ?? throw new ArgumentException($"{prototype.Path} has no template to copy.", nameof(poolPrefab));
            home = prototype.Parent;
            prototype.Active = false;
            for (var i = 0; i < cache; i++) AddObject();
        }

        /// <summary>Makes one more free object.</summary>
        public T AddObject()
        {
            var made = template.Instantiate<T>(home, active: false);
            made.ResetObject();
            free.Enqueue(made);
            return made;
        }

        public T Get()
        {
            if (free.Count == 0) AddObject();
            var taken = free.Dequeue();
            taken.ResetObject();
            inUse.Add(taken);
            return taken;
        }

        /// <summary>Takes an object back a frame later, so that it can finish what it does, whatever is switched off meanwhile.</summary>
        public void Release(T obj)
        {
            if (inUse.Remove(obj)) Observable.NextFrame().Subscribe((Pool: this, Object: obj), static (_, it) => it.Pool.TakeBack(it.Object));
            else App.Log.Error($"{obj.Object.Name} not part of {typeof(T).Name} Pool");
        }

        void TakeBack(T obj)
        {
            if (obj.IsDestroyed || home is { IsDestroyed: true }) return;
            obj.ResetObject();
            obj.Object.SetParent(home);
            obj.Object.Active = false;
            free.Enqueue(obj);
        }
    }
}
