namespace Dunetrekka.Game;

/// <summary>Swells, tilts, tilts back and shrinks back.</summary>
public sealed class ScaleAndRotateBumpAnimationUI : Component
{
    Sequence? bump;

    /// <summary>What moves; the component's own rectangle if no other is named.</summary>
    public Rect Container { get => field ?? Object.Rect!; init; }

    public float ScaleStart { get; init; } = 1.2f;
    public float ScaleEnd { get; init; } = 1;
    public float ScaleAnimationTime { get; init; } = 0.15f;
    public float RotateStart { get; init; } = -45;
    public float RotateEnd { get; init; }
    public float RotateAnimationTime { get; init; } = 0.15f;

    public Sequence DoSizeAnimation(Ease easingFirst, Ease easingSecond) => bump = new Sequence()
        .Append(Container.Object.TweenScale(ScaleStart, ScaleAnimationTime).Eased(easingFirst))
        .Append(Container.Object.TweenLocalRotation(RotateStart, RotateAnimationTime).Eased(easingFirst))
        .Append(Container.Object.TweenLocalRotation(RotateEnd, RotateAnimationTime).Eased(easingSecond))
        .Append(Container.Object.TweenScale(ScaleEnd, ScaleAnimationTime).Eased(easingSecond));

    public void Play()
    {
        Kill();
        DoSizeAnimation(Ease.InQuad, Ease.OutBack);
    }

    public void Kill() => bump?.Kill();
}
