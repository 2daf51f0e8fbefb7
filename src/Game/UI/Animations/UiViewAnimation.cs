namespace Dunetrekka.Game;

/// <summary>
/// How the view on the same object comes and goes: here at once, in the kinds of it with some motion. They move in real
/// time unless told otherwise, as the game may be paused behind them.
/// </summary>
public class UiViewAnimation : Component
{
    /// <summary>Raised when the view has come, or has begun to go before it had.</summary>
    public event Action? OnFinishOpen;

    /// <summary>Raised when the view has gone, or has begun to come back before it had.</summary>
    public event Action? OnFinishClose;

    /// <summary>What moves; the whole view if nothing else is named.</summary>
    public Rect ContainerToAnimate { get => field ?? Object.Rect!; init; }

    public float OpenAnimationTime { get; init; } = 0.3f;

    public float CloseAnimationTime { get; init; } = 0.2f;

    /// <summary>The motion begun last.</summary>
    protected Tween? Motion { get; set; }

    public virtual void StartOpenAnimation() => RaiseOpenAnimation();

    public virtual void StartCloseAnimation() => RaiseCloseAnimation();

    /// <summary>Jumps to the end of the motion.</summary>
    public void Finish() => Motion?.Kill(complete: true);

    public void RaiseOpenAnimation() => OnFinishOpen?.Invoke();

    public void RaiseCloseAnimation() => OnFinishClose?.Invoke();

    /// <summary>Back and elastic eases swing further in views than elsewhere.</summary>
    protected static Ease Lively(Ease ease) => ease.With(overshoot: 2.5f, period: 0.8f);
}
