using R3;

namespace Dunetrekka.Game;

/// <summary>A page inside a window, such as the content of a tab.</summary>
public abstract class BaseWindowGroup : Component
{
    /// <summary>What the page listens to while it is open.</summary>
    protected CompositeDisposable OnWindowActiveSubscriber { get; } = [];

    public virtual void Open() => Object.Active = true;

    public virtual void Close()
    {
        Object.Active = false;
        OnWindowActiveSubscriber.Clear();
    }
}
