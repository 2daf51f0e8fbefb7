namespace Dunetrekka.Game;

/// <summary>The content settles from above while the view fades in; the view fades out where it stands.</summary>
public class UiDefaultWindowAnimation : UiViewAnimation
{
    const float OpenFrom = 1.2f;

    Group WindowCanvas => Object.GetOrAdd<Group>();

    public override void StartOpenAnimation()
    {
        Motion?.Kill();
        var content = ContainerToAnimate.Object;
        (WindowCanvas.Alpha, content.LocalScale) = (0, new(OpenFrom));
        Motion = new Sequence()
            .Join(WindowCanvas.TweenAlpha(1, OpenAnimationTime).Eased(Ease.OutCubic))
            .Join(content.TweenScale(1, OpenAnimationTime).Eased(Ease.OutCubic))
            .InRealTime().OnKill(RaiseOpenAnimation);
    }

    public override void StartCloseAnimation()
    {
        Motion?.Kill();
        Motion = WindowCanvas.TweenAlpha(0, CloseAnimationTime).Eased(Ease.OutQuart).InRealTime().OnKill(RaiseCloseAnimation);
    }
}
