using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Raises its object above the shadow and reports the player's touch. The object works as ever, and is as before afterwards.</summary>
public sealed class TutorialClickableElement : Component
{
    const float PulseScale = 1.3f, PulseSeconds = 0.35f, PulseDelay = 0.25f;

    readonly CompositeDisposable listeners = [];
    TutorialStepContext context = null!;
    Canvas? addedCanvas;
    ScaleAnimationUI? addedAnimation;
    Sequence? pulse;

    public event Action<TutorialStepContext>? OnClick;

    public void Init(TutorialStepContext context)
    {
        this.context = context;
        if (Get<Canvas>() is null) addedCanvas = Object.Add(new Canvas { OverridesSorting = true, SortingOrder = TutorialOverlay.RaisedOrder });
        if (context.HighlightOnly.Contains(Object)) return;
        Listen();
        if (context.EnableAnimationOnThisObjects.Contains(Object)) Pulse();
    }

    public void RemoveAllListeners() => listeners.Clear();

    protected override void OnDestroyed()
    {
        RemoveAllListeners();
        if (pulse is not null)
        {
            pulse.Kill();
            Object.LocalScale = Vector2.One;
        }
        addedAnimation?.DestroyNow();
        addedCanvas?.DestroyNow();
    }

    void Listen()
    {
        if (Get<ScrollPartMoverUI>() is { } item)
        {
            Hear(Observable.FromEvent<ScrollPartMoverUI>(hear => item.OnPointerUpEVT += hear, hear => item.OnPointerUpEVT -= hear));
            if (context.OnPointerDownEnd)
                Hear(Observable.FromEvent<ScrollPartMoverUI>(hear => item.OnPointerDownEVT += hear, hear => item.OnPointerDownEVT -= hear));
        }
        else if (Get<RoverControlButton>() is { } pedal) Hear(pedal.Presses);
        else if (Get<Button>() is { } button) Hear(button.Clicks);
        else if (Get<RouletteArm>() is { } arm) Hear(Observable.FromEvent(hear => arm.Go += hear, hear => arm.Go -= hear));
    }

    void Hear<T>(Observable<T> touches) => touches.Subscribe(_ =>
    {
        OnClick?.Invoke(context);
        if (context.RemoveListenersOnClick) RemoveAllListeners();
    }).AddTo(listeners);

    void Pulse()
    {
        if (Get<ScaleAnimationUI>() is not { } animation)
        {
            animation = addedAnimation = Object.Add<ScaleAnimationUI>();
            animation.Setup(Object.Rect!, PulseSeconds, Vector2.One, new(PulseScale), Ease.OutSine);
        }
        pulse = animation.GetAnimationSequence().Looped(yoyo: true).Delayed(PulseDelay);
        pulse.GoTo(PulseDelay);
    }
}
