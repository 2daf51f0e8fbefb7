using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The content pops out of its pivot, which is where a bubble's arrow points, and back into it.</summary>
public sealed class UIBubbleWindowAnimation : UiViewAnimation
{
    const float SmallScale = 0.5f, FaintAlpha = 0.5f;

    static readonly Ease OpenEase = Ease.OutBack.With(overshoot: 2.5f), CloseEase = Ease.InBack.With(overshoot: 2.5f);

    Group WindowCanvas => Object.GetOrAdd<Group>();

    /// <summary>The view counts as open as soon as it begins to grow.</summary>
    public override void StartOpenAnimation()
    {
        KillAnimation();
        (WindowCanvas.Alpha, ContainerToAnimate.Object.LocalScale) = (FaintAlpha, new(SmallScale));
        RaiseOpenAnimation();
        Motion = Change(1, 1, OpenAnimationTime, OpenEase);
    }

    public override void StartCloseAnimation()
    {
        KillAnimation();
        Motion = Change(SmallScale, FaintAlpha, CloseAnimationTime, CloseEase).OnComplete(RaiseCloseAnimation);
    }

    /// <summary>Stops the motion where it is.</summary>
    public void KillAnimation() => Motion?.Kill();

    public void Reset() => (WindowCanvas.Alpha, ContainerToAnimate.Object.LocalScale) = (1, Vector2.One);

    Sequence Change(float scale, float alpha, float seconds, Ease ease) => new Sequence()
        .Join(ContainerToAnimate.Object.TweenScale(scale, seconds).Eased(ease))
        .Join(WindowCanvas.TweenAlpha(alpha, seconds).Eased(ease))
        .InRealTime();
}
