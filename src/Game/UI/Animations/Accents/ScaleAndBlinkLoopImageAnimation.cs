namespace Dunetrekka.Game;

/// <summary>Something that wants a click breathes, and a light on it blinks.</summary>
public sealed class ScaleAndBlinkLoopImageAnimation(Graphic blink) : Component
{
    public float IdlePauseInterval { get; init; } = 1;
    public float IdleMaxScale { get; init; } = 1.05f;
    public float IdleMinScale { get; init; } = 0.98f;
    public float IdleBaseScale { get; init; } = 1;
    public float IdleDuration { get; init; } = 0.55f;
    public float IdleBlinkTransparent { get; init; } = 0.3f;
    public float IdleBlinkBaseTransparent { get; init; }
    public Ease EaseAnimation { get; init; } = Ease.InOutSine;

    /// <param name="onKill">Called in place of <see cref="ResetAnimationValue"/> when the loop is killed.</param>
    public Sequence GetLoopAnimation(Action? onKill = null) => new Sequence()
        .AppendInterval(IdlePauseInterval / 2)
        .Append(Object.TweenScale(IdleMaxScale, IdleDuration).From(new(IdleMinScale)))
        .Join(blink.TweenAlpha(IdleBlinkTransparent, IdleDuration))
        .Looped(yoyo: true).Eased(EaseAnimation).BoundTo(this).OnKill(onKill ?? ResetAnimationValue);

    public void ResetAnimationValue()
    {
        Object.LocalScale = new(IdleBaseScale);
        blink.Color = blink.Color.WithAlpha(IdleBlinkBaseTransparent);
    }
}
