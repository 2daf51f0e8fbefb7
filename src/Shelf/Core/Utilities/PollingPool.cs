namespace Dunetrekka.Game;

/// <summary>Hands out copies of a template and takes back by itself those that have gone idle.</summary>
public abstract class PollingPool<T>(Template template, SceneObject? parent = null) where T : Component
{
    readonly Queue<T> pool = new();
    readonly List<T> inuse = [];
    int lastCheckFrame = -1;

    public T Get()
    {
        if (lastCheckFrame != App.Time.Frame) TakeBackIdle();
        var item = pool.TryDequeue(out var idle) ? idle : template.Instantiate<T>(parent, active: false);
        inuse.Add(item);
        item.Object.Active = true;
        return item;
    }

    /// <summary>Whether an item that was handed out is still busy.</summary>
    protected abstract bool IsActive(T component);

    void TakeBackIdle()
    {
        lastCheckFrame = App.Time.Frame;
        var busy = 0;
        for (var i = 0; i < inuse.Count; i++)
        {
            var item = inuse[i];
            if (IsActive(item))
            {
                inuse[busy++] = item;
                continue;
            }
            item.Object.Active = false;
            pool.Enqueue(item);
        }
        inuse.RemoveRange(busy, inuse.Count - busy);
    }
}
