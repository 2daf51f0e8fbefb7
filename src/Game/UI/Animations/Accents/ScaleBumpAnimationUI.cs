namespace Dunetrekka.Game;

/// <summary>Swells and shrinks back, when something has changed.</summary>
public sealed class ScaleBumpAnimationUI : Component
{
    Sequence? bump;

    /// <summary>What moves; the component's own rectangle if no other is named.</summary>
    public Rect Container { get => field ?? Object.Rect!; init; }

    public float MaxScale { get; init; } = 1.2f;

    /// <summary>Seconds until it is largest; the way back takes as long.</summary>
    public float MaxScaleTime { get; init; } = 0.15f;

    public Sequence DoSizeAnimation(Ease easingFirst, Ease easingSecond, int loops = 1) => bump = new Sequence()
        .Append(Container.Object.TweenScale(MaxScale, MaxScaleTime).Eased(easingFirst))
        .Append(Container.Object.TweenScale(1, MaxScaleTime).Eased(easingSecond))
        .Looped(loops);

    public void Play()
    {
        Kill();
        DoSizeAnimation(Ease.InQuad, Ease.OutBack);
    }

    public void Kill() => bump?.Kill();
}
