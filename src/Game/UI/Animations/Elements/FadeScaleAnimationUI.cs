using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Pops up and fades in.</summary>
public class FadeScaleAnimationUI : BaseWindowElementAnimationUI
{
    /// <summary>What moves; the component's own rectangle if no other is named.</summary>
    public Rect Container { get => field ?? Object.Rect!; init; }

    public float AnimationTime { get; init; } = 0.3f;
    public Ease FadeEase { get; init; } = Ease.Linear;
    public float StartFadeValue { get; init; }
    public float FinishFadeValue { get; init; } = 1;
    public Ease ScaleEase { get; init; } = Ease.OutBack;
    public Vector2 StartScale { get; init; }
    public Vector2 EndScale { get; init; } = Vector2.One;

    Group Group => Container.Object.GetOrAdd<Group>();

    public override Sequence GetAnimationSequence() => NewSequence()
        .Join(Container.Object.TweenScale(EndScale, AnimationTime).Eased(ScaleEase))
        .Join(Group.TweenAlpha(FinishFadeValue, AnimationTime).Eased(FadeEase));

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        Container.Object.LocalScale = StartScale;
        Group.Alpha = StartFadeValue;
    }
}
