namespace Dunetrekka.Game;

/// <summary>Two bars grow from the upper and the lower edge. Their start state is never set by itself.</summary>
public sealed class LetterboxingAnimationUI(Rect up, Rect down) : BaseWindowElementAnimationUI
{
    public float Height { get; init; } = 126;
    public float AnimationTime { get; init; } = 0.3f;

    public override Sequence GetAnimationSequence() => new Sequence()
        .Join(up.TweenHeight(Height, AnimationTime))
        .Join(down.TweenHeight(Height, AnimationTime));

    public override void SetInitialValues()
    {
        up.Sized(height: 0);
        down.Sized(height: 0);
    }
}
