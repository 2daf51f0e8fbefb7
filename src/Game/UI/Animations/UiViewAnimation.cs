namespace Dunetrekka.Game;

/// <summary>How the view on the same object comes and goes: here at once, in the kinds of it with some motion.</summary>
public class UiViewAnimation : Component
{
    public event Action? OnFinishOpen;
    public event Action? OnFinishClose;

    /// <summary>What moves; the whole view if nothing else is named.</summary>
    public Rect ContainerToAnimate { get => field ?? Object.Rect!; set; }

    public float OpenAnimationTime { get; set; } = 0.3f;

    public float CloseAnimationTime { get; set; } = 0.2f;

    public virtual void StartOpenAnimation() => RaiseOpenAnimation();

    public virtual void StartCloseAnimation() => RaiseCloseAnimation();

    public void RaiseOpenAnimation() => OnFinishOpen?.Invoke();

    public void RaiseCloseAnimation() => OnFinishClose?.Invoke();
}
