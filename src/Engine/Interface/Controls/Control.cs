using R3;

namespace Dunetrekka.Engine;

/// <summary>
/// Something that the pointer operates. It knows its state and tints graphics by it; every other look is the game's,
/// which follows <see cref="State"/> or overrides <see cref="Show"/>.
/// </summary>
public abstract class Control : Component, IUpdate, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    readonly ReactiveProperty<ControlState> state = new();
    bool isUnderPointer;
    bool isHeld;
    Color fadeFrom;
    Color fadeTo;
    float fadeTime;
    float fadeLeft;

    /// <summary>Tells its subscribers the present state at once and then every new one.</summary>
    public ReadOnlyReactiveProperty<ControlState> State => state;

    /// <summary>The control's own switch; a <see cref="Group"/> above can disable it too.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            RefreshState();
        }
    } = true;

    /// <summary>Whether the control reacts, as far as itself and all groups above it say.</summary>
    public bool IsInteractable
    {
        get
        {
            if (!Interactable) return false;
            for (var above = Object; above is not null; above = above.Parent)
                if (above.Get<Group>() is { Interactable: false, IsRunning: true }) return false;
            return true;
        }
    }

    /// <summary>Whether it was the last control pressed.</summary>
    public bool IsSelected => App.Interface.Selected == this;

    public StateColors Colors
    {
        get;
        set
        {
            field = value;
            if (IsRunning) Show(state.Value, atOnce: true);
        }
    } = new();

    /// <summary>The graphics that take the state's colour; without any, the <see cref="TargetGraphic"/>.</summary>
    public List<Graphic> Tinted { get; } = [];

    protected virtual Graphic? TargetGraphic => Get<Graphic>();

    public virtual void Update()
    {
        RefreshState();
        if (fadeLeft <= 0) return;
        fadeLeft = Math.Max(0, fadeLeft - App.Time.RealDelta);
        Tint(Color.Lerp(fadeTo, fadeFrom, fadeLeft / fadeTime));
    }

    public virtual void OnPointerEnter(PointerEvent news) => SetPointer(under: true, isHeld);

    public virtual void OnPointerExit(PointerEvent news) => SetPointer(under: false, isHeld);

    public virtual void OnPointerDown(PointerEvent news)
    {
        if (news.IsPrimary) SetPointer(isUnderPointer, held: true);
    }

    public virtual void OnPointerUp(PointerEvent news)
    {
        if (news.IsPrimary) SetPointer(isUnderPointer, held: false);
    }

    protected override void OnEnabled() => Become(CurrentState, atOnce: true);

    protected override void OnDisabled()
    {
        isUnderPointer = isHeld = false;
        if (IsSelected) App.Interface.Selected = null;
        Become(CurrentState, atOnce: true);
    }

    protected override void OnDestroyed() => state.Dispose();

    /// <summary>Makes the state visible: fades to its tint, on real time.</summary>
    protected virtual void Show(ControlState state, bool atOnce)
    {
        Tinted.RemoveAll(static graphic => graphic.IsDestroyed);
        fadeFrom = (Tinted.Count > 0 ? Tinted[0] : TargetGraphic)?.Tint ?? Color.White;
        fadeTo = Colors.Of(state);
        fadeTime = fadeLeft = atOnce ? 0 : Colors.FadeTime;
        if (fadeTime <= 0) Tint(fadeTo);
    }

    ControlState CurrentState =>
        !IsInteractable ? ControlState.Disabled
        : isHeld && isUnderPointer ? ControlState.Pressed
        : isUnderPointer ? ControlState.Highlighted
        : IsSelected ? ControlState.Selected
        : ControlState.Normal;

    void SetPointer(bool under, bool held)
    {
        isUnderPointer = under;
        isHeld = held;
        RefreshState();
    }

    void RefreshState()
    {
        if (IsRunning && CurrentState is var current && current != state.Value) Become(current, atOnce: false);
    }

    void Become(ControlState next, bool atOnce)
    {
        Show(next, atOnce);
        state.Value = next;
    }

    void Tint(Color color)
    {
        foreach (var graphic in Tinted) graphic.Tint = color;
        if (Tinted.Count == 0 && TargetGraphic is { } own) own.Tint = color;
    }
}

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }
