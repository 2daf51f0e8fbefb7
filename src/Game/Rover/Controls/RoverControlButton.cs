using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A button that drives the rover for as long as the pointer or any of its keys holds it.</summary>
/// <param name="targetGraphic">What is squashed and tinted, if anything is to be seen.</param>
public sealed class RoverControlButton(Graphic? targetGraphic, params Key[] keys) : Component, IPointerDown, IPointerUp, IUpdate
{
    readonly PointerEvent keyEvent = new();
    bool isHeldByPointer, isHeldByKey;
    Tween? tween;

    public delegate void OnPointerDownDelegate(PointerEvent eventData);

    public delegate void OnPointerUpDelegate(PointerEvent eventData);

    /// <summary>Raised on every new press. A key that was down before the button came holds it without a word.</summary>
    public event OnPointerDownDelegate? OnDownDelegate;

    /// <summary>Raised when the last that held it lets go, but not when the button is hidden.</summary>
    public event OnPointerUpDelegate? OnUpDelegate;

    public Vector2 OnPressedScale { get; init; } = new(1, 0.8f);

    public float OnPressedTime { get; init; } = 0.15f;

    public bool IsPressed { get; private set; }

    public Color Color { set => targetGraphic?.Color = value; }

    /// <summary><see cref="OnDownDelegate"/> as a stream.</summary>
    public Observable<PointerEvent> Presses => Observable.FromEvent<OnPointerDownDelegate, PointerEvent>(
        hear => new(hear), hear => OnDownDelegate += hear, hear => OnDownDelegate -= hear);

    public override int Order => UpdateOrder.RoverControlButton;

    public void OnPointerDown(PointerEvent eventData)
    {
        if (!eventData.IsPrimary) return;
        isHeldByPointer = true;
        Press(eventData);
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        if (!eventData.IsPrimary) return;
        isHeldByPointer = false;
        ReleaseIfFree(eventData);
    }

    public void Update()
    {
        var wentDown = isHeldByKey = false;
        foreach (var key in keys)
        {
            wentDown |= RaceKeys.WentDown(key);
            isHeldByKey |= RaceKeys.IsDown(key);
        }
        if (wentDown) Press(keyEvent);
        else if (isHeldByKey && !IsPressed) SetPressed(true);
        ReleaseIfFree(keyEvent);
    }

    protected override void OnDisabled()
    {
        IsPressed = isHeldByPointer = isHeldByKey = false;
        tween?.Kill();
        targetGraphic?.Object.LocalScale = Vector2.One;
    }

    void Press(PointerEvent eventData)
    {
        SetPressed(true);
        OnDownDelegate?.Invoke(eventData);
    }

    void ReleaseIfFree(PointerEvent eventData)
    {
        if (!IsPressed || isHeldByPointer || isHeldByKey) return;
        SetPressed(false);
        OnUpDelegate?.Invoke(eventData);
    }

    void SetPressed(bool isPressed)
    {
        IsPressed = isPressed;
        tween?.Kill();
        tween = targetGraphic?.Object.TweenScale(isPressed ? OnPressedScale : Vector2.One, OnPressedTime).InRealTime();
    }
}
