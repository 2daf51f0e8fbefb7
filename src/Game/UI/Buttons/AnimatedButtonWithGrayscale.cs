using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Squashes when it is pressed and bounces when it is let go; a grey one holds still.</summary>
public class AnimatedButtonWithGrayscale : CustomButtonWithGrayscale
{
    bool needAnimate = true, isIndependentUpdate = true, isSquashed;
    Tween? motion;

    public Ease ScaleDownEase { get; init; } = Ease.OutQuad;
    public Ease ScaleUpEase { get; init; } = Ease.OutQuad;
    public Ease ScaleToDefaultEase { get; init; } = Ease.InQuad;
    public float ScaleDownTime { get; init; } = 0.25f;
    public float ScaleUpTime { get; init; } = 0.3f;
    public float ScalePressSize { get; init; } = 0.8f;
    public float ScaleUnPressSize { get; init; } = 1.2f;
    public Vector2 ScaleBaseSize { get; init; } = Vector2.One;

    public override void SetInteractableState(bool isInteractable)
    {
        SetAnimate(isInteractable);
        base.SetInteractableState(isInteractable);
    }

    public void SetAnimate(bool isAnimate) => needAnimate = isAnimate;

    /// <summary>Whether it moves on real time, as it does at first.</summary>
    public void SetIndependentUpdate(bool isUpdate) => isIndependentUpdate = isUpdate;

    public override void OnPointerDown(PointerEvent news)
    {
        if (news.IsPrimary && needAnimate && IsInteractable)
        {
            Rest();
            isSquashed = true;
            motion = Body.Object.TweenScale(ScalePressSize, ScaleDownTime).Eased(ScaleDownEase).InRealTime(isIndependentUpdate);
        }
        base.OnPointerDown(news);
    }

    public override void OnPointerUp(PointerEvent news)
    {
        if (news.IsPrimary && isSquashed)
        {
            if (needAnimate) Bounce();
            else Rest();
        }
        base.OnPointerUp(news);
    }

    protected override void OnEnabled()
    {
        Rest();
        base.OnEnabled();
    }

    void Bounce()
    {
        motion?.Kill();
        isSquashed = false;
        motion = new Sequence()
            .Append(Body.Object.TweenScale(ScaleUnPressSize, ScaleUpTime / 2).Eased(ScaleUpEase))
            .Append(Body.Object.TweenScale(ScaleBaseSize, ScaleUpTime / 2).Eased(ScaleToDefaultEase))
            .InRealTime(isIndependentUpdate);
    }

    void Rest()
    {
        motion?.Kill();
        isSquashed = false;
        Body.Object.LocalScale = ScaleBaseSize;
    }
}
