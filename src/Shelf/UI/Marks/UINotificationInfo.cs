using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>An icon that pops up and then bumps every few seconds, on real time.</summary>
public sealed class UINotificationInfo(Image notificationImage, ScaleAndRotateBumpAnimationUI bumpAnimation) : Component
{
    Sequence? show, loop;

    public float ShowScale { get; init; } = 1;
    public float ShowInterval { get; init; } = 0.5f;
    public float ShowBeforeInterval { get; init; } = 1;
    public float ShowAfterInterval { get; init; } = 1;
    public Ease ShowEase { get; init; } = Ease.OutBack;
    public float BumpAnimationBeforeInterval { get; init; } = 0.5f;
    public float BumpAnimationAfterInterval { get; init; } = 0.5f;
    public float BetweenAnimationInterval { get; init; } = 5;
    public float ChangeSpriteBeforeInterval { get; init; } = 0.25f;
    public float ChangeSpriteAfterInterval { get; init; } = 0.25f;

    public void CreateAnimation()
    {
        Stop();
        loop = Animation().Looped();
        show = new Sequence().AppendInterval(ShowBeforeInterval)
            .Append(Object.TweenScale(ShowScale, ShowInterval).Eased(ShowEase))
            .AppendInterval(ShowAfterInterval).InRealTime().OnComplete(loop.Play);
    }

    /// <summary>One bump with the pauses around it, to be played or nested.</summary>
    public Sequence Animation() => Unplayed(new Sequence().AppendInterval(BumpAnimationBeforeInterval)
        .Append(bumpAnimation.DoSizeAnimation(Ease.InQuad, Ease.OutBack))
        .AppendInterval(BumpAnimationAfterInterval + BetweenAnimationInterval));

    /// <summary>A whole turn with another picture from half way on, to be played or nested.</summary>
    public Sequence AnimationWithChangeSprite(Sprite sprite) => Unplayed(new Sequence()
        .Append(Turn(0, 180, ChangeSpriteBeforeInterval))
        .Append(() => notificationImage.Sprite = sprite)
        .Append(Turn(180, 360, ChangeSpriteAfterInterval)));

    public void ClearAnimation()
    {
        Stop();
        Object.LocalScale = Vector2.Zero;
    }

    protected override void OnDestroyed() => loop?.Kill();

    void Stop()
    {
        show?.Kill(complete: true);
        loop?.Rewind();
        loop?.Kill();
    }

    Tween Turn(float from, float to, float seconds) => Tween.Value(from, to, seconds, degrees => Object.LocalRotation = degrees);

    Sequence Unplayed(Sequence sequence)
    {
        sequence.InRealTime().BoundTo(this).Pause();
        return sequence;
    }
}
