using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The content slides in from the right and out again.</summary>
public sealed class UiSettingWindowAnimation : UiViewAnimation
{
    Vector2 restingPlace;

    Vector2 PlaceOutside => restingPlace + new Vector2(ContainerToAnimate.Width, 0);

    public override void StartOpenAnimation()
    {
        Motion?.Kill();
        ContainerToAnimate.AnchoredPosition = PlaceOutside;
        Motion = ContainerToAnimate.TweenAnchoredPosition(restingPlace, OpenAnimationTime)
            .Eased(Ease.OutQuint).InRealTime().OnComplete(RaiseOpenAnimation);
    }

    public override void StartCloseAnimation()
    {
        Motion?.Kill();
        Motion = ContainerToAnimate.TweenAnchoredPosition(PlaceOutside, CloseAnimationTime)
            .InRealTime().OnComplete(RaiseCloseAnimation);
    }

    protected override void OnCreated() => restingPlace = ContainerToAnimate.AnchoredPosition;
}
