namespace Dunetrekka.Game;

/// <summary>The content settles from above while the view fades in; the view fades out where it stands.</summary>
public class UiDefaultWindowAnimation : UiViewAnimation
{
    const float OpenFrom = 1.2f;

    /// <summary>Seconds before the opening begins to move.</summary>
    public float PrependOpenDelay { get; init; }

    /// <summary>Lies over the whole opening, and once more over its fade.</summary>
    public Ease OpenEase { get; init; } = Ease.OutQuint;

    /// <summary>Takes the place of <see cref="OpenEase"/> for the whole opening.</summary>
    public Curve? OpenCustomEaseCurve { get; init; }

    /// <summary>Takes the place of <see cref="OpenEase"/> for the fade.</summary>
    public Curve? OpenCustomEaseCurveBackground { get; init; }

    public Ease CloseEase { get; init; } = Ease.OutQuart;

    public bool IgnoreTimeScale { get; init; } = true;

    /// <summary>Whether the view fades out when it closes, or goes at once.</summary>
    public bool UseFadeAnimation { get; init; } = true;

    /// <summary>What fades; the whole view if nothing else is named.</summary>
    public Group WindowCanvas { get => field ?? Object.GetOrAdd<Group>(); init; }

    public override void StartOpenAnimation()
    {
        Motion?.Kill();
        var content = ContainerToAnimate.Object;
        WindowCanvas.Alpha = 0;
        content.LocalScale = new(OpenFrom);
        Motion = new Sequence()
            .AppendInterval(PrependOpenDelay)
            .Append(content.TweenScale(1, OpenAnimationTime))
            .Join(new Sequence().Append(WindowCanvas.TweenAlpha(1, OpenAnimationTime)).Eased(Opening(OpenCustomEaseCurveBackground)))
            .Eased(Opening(OpenCustomEaseCurve)).InRealTime(IgnoreTimeScale).OnKill(RaiseOpenAnimation);
    }

    public override void StartCloseAnimation()
    {
        Motion?.Kill();
        if (UseFadeAnimation)
            Motion = WindowCanvas.TweenAlpha(0, CloseAnimationTime).Eased(CloseEase).InRealTime(IgnoreTimeScale).OnKill(RaiseCloseAnimation);
        else RaiseCloseAnimation();
    }

    Ease Opening(Curve? curve) => curve is null ? Lively(OpenEase) : curve;
}
