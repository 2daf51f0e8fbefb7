using R3;

namespace Dunetrekka.Engine;

/// <summary>Says when it was clicked.</summary>
public class Button : Control, IPointerClick
{
    readonly Subject<Unit> clicks = new();

    /// <summary>Called on a click; add with +=, or assign to replace everything.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Clicks as a stream, which ends with the button.</summary>
    public Observable<Unit> Clicks => clicks;

    public virtual void OnPointerClick(PointerEvent news)
    {
        if (!news.IsPrimary || !IsInteractable) return;
        Clicked?.Invoke();
        clicks.OnNext(Unit.Default);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        clicks.OnCompleted();
    }
}
