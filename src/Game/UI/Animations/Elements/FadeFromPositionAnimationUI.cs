using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Fades in while it slides to the place where it stood when the sequence began to play.</summary>
public sealed class FadeFromPositionAnimationUI : BaseWindowElementAnimationUI
{
    /// <summary>What moves and fades: its own rectangle, but for an item of a row, column or grid name a child of the item.</summary>
    public Rect Container { get => field ?? Object.Rect!; init; }

    public float AnimationTime { get; init; } = 0.3f;
    public Vector2 RelativeStartPosition { get; init; } = new(0, 80);

    Group Group => Container.Object.GetOrAdd<Group>();

    public override Sequence GetAnimationSequence() => NewSequence()
        .Append(() => Container.AnchoredPosition += RelativeStartPosition)
        .Append(Container.TweenAnchoredPositionBy(-RelativeStartPosition, AnimationTime))
        .Join(Group.TweenAlpha(1, AnimationTime));

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        Group.Alpha = 0;
    }
}
