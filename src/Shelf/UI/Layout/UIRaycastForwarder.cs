namespace Dunetrekka.Game;

/// <summary>Hands clicks and drags on its object to the hindmost other object under the pointer, and not to its parents.</summary>
public sealed class UIRaycastForwarder : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    readonly List<Graphic> hits = [];
    SceneObject? target;
    bool isForwarding;

    /// <summary>Objects that never get the clicks, such as the ground that everything lies on.</summary>
    public List<SceneObject> IgnoreObjects { get; init; } = [];

    public SceneObject? RaycastThroughSpaceAndTime(PointerEvent news)
    {
        App.Interface.HitsAt(news.Position, hits);
        return hits.FindLast(hit => hit.Object != Object && !IgnoreObjects.Contains(hit.Object))?.Object;
    }

    public void OnPointerClick(PointerEvent news)
    {
        target = RaycastThroughSpaceAndTime(news);
        Forward<IPointerClick>(news, static (it, news) => it.OnPointerClick(news));
    }

    public void OnBeginDrag(PointerEvent news)
    {
        target = RaycastThroughSpaceAndTime(news);
        Forward<IBeginDrag>(news, static (it, news) => it.OnBeginDrag(news));
    }

    public void OnDrag(PointerEvent news) => Forward<IDrag>(news, static (it, news) => it.OnDrag(news));

    public void OnEndDrag(PointerEvent news) => Forward<IEndDrag>(news, static (it, news) => it.OnEndDrag(news));

    /// <summary>Hands an event on. What another forwarder hands back ends here.</summary>
    void Forward<T>(PointerEvent news, Action<T, PointerEvent> hear) where T : class
    {
        if (isForwarding) return;
        isForwarding = true;
        news.SendTo(target, hear);
        isForwarding = false;
    }
}
