using R3;

namespace Dunetrekka.Game;

/// <summary>
/// A screen, a window or a part of one that comes and goes. It is composed once, and gets its texts and buttons anew each time
/// it opens. How it moves is up to a <see cref="UiViewAnimation"/> on its object.
/// </summary>
public abstract class ViewUI : Component
{
    bool isActive;

    public event Action? OnCloseStarted;

    /// <summary>Raised when the view has gone, after its animation.</summary>
    public event Action? OnCloseFinished;

    public bool IsActive => isActive && !IsMinimize;

    /// <summary>Hidden for a window above it, but not closed.</summary>
    public bool IsMinimize { get; private set; }

    /// <summary>Whether the back key leaves the view alone.</summary>
    public bool IsBackButtonLock { get; set; }

    /// <summary>What the top bar shows while this view is the uppermost.</summary>
    public virtual TopPanel.State TopPanelState { get; } = new();

    /// <summary>How the view comes and goes: the animation on its own object if no other is named.</summary>
    public UiViewAnimation? UiAnimation { get => field ?? Get<UiViewAnimation>(); set; }

    /// <summary>What the view listens to until it closes, such as its buttons.</summary>
    protected CompositeDisposable WindowActiveSubscriber { get; } = [];

    public virtual void Open(bool isForce = false)
    {
        StayOn();
        isActive = true;
        App.Interface.MarkScreenChanged();
        IsMinimize = false;
        Object.Active = true;
        WindowActiveSubscriber.Clear();
        InitTextFields();
        InitButtons();
        InitOpenAnimation();
        if (isForce) UiAnimation?.Finish();
        UIManager.Instance.CloseTooltip();
    }

    public virtual void Close()
    {
        if (!isActive) return;
        isActive = false;
        App.Interface.MarkScreenChanged();
        OnCloseStarted?.Invoke();
        WindowActiveSubscriber.Clear();
        Leave();
        UIManager.Instance.CloseTooltip();
    }

    /// <summary>Closes without animation.</summary>
    public void ForceClose()
    {
        if (isActive)
        {
            isActive = false;
            App.Interface.MarkScreenChanged();
            OnCloseStarted?.Invoke();
        }
        Object.Active = false;
        WindowActiveSubscriber.Clear();
    }

    /// <summary>Steps back for a window above it. Without animation the view stays in sight, unless it knows better.</summary>
    public virtual void Minimize(bool withAnimation = false)
    {
        StayOn();
        if (withAnimation && UiAnimation is not null) Leave();
        IsMinimize = true;
    }

    public virtual void Maximize(bool withAnimation = false)
    {
        IsMinimize = false;
        StayOn();
        Object.Active = true;
        if (withAnimation) UiAnimation?.StartOpenAnimation();
    }

    public virtual void OnBackButton()
    {
        if (!IsBackButtonLock) Close();
    }

    public override string ToString() => $"Name: {Object?.Name}";

    /// <summary>Builds the view, once and while it is switched off.</summary>
    protected internal virtual void Compose() { }

    /// <summary>Puts the texts in, on each opening.</summary>
    protected virtual void InitTextFields() { }

    /// <summary>Begins to listen to buttons and values, on each opening.</summary>
    protected virtual void InitButtons() { }

    protected virtual void InitOpenAnimation() => UiAnimation?.StartOpenAnimation();

    protected override void OnDisabled()
    {
        OnCloseFinished?.Invoke();
        StayOn();
    }

    /// <summary>Hears of every click or change until the view closes.</summary>
    protected void Listen<T>(Observable<T> source, Action<T> hear) => source.Subscribe(hear).AddTo(WindowActiveSubscriber);

    protected void Listen<T>(Observable<T> source, Action act) => Listen(source, _ => act());

    /// <summary>Switches the object off, after the animation if there is one. While it fades, the pointer reaches what is behind it.</summary>
    void Leave()
    {
        StayOn();
        if (UiAnimation is not { } animation)
        {
            SwitchOff();
            return;
        }
        Object.GetOrAdd<Group>().CatchesPointer = false;
        animation.OnFinishClose += SwitchOff;
        animation.StartCloseAnimation();
    }

    /// <summary>An animation that has begun to close the view no longer switches it off.</summary>
    void StayOn()
    {
        if (UiAnimation is not { } animation) return;
        animation.OnFinishClose -= SwitchOff;
        Get<Group>()?.CatchesPointer = true;
    }

    void SwitchOff() => Object.Active = false;
}
