namespace Dunetrekka.Game;

/// <summary>Only the message comes and goes; the scene behind it stays until the loading screen, which shows the same, covers it.</summary>
sealed class WelcomeAnimation : UiDefaultWindowAnimation
{
    const float UntilCovered = 0.25f;

    public override async void StartOpenAnimation()
    {
        Motion?.Kill();
        WindowCanvas.Alpha = 0;
        WindowCanvas.CatchesPointer = false;
        await Curtain.Drawing(Object);
        WindowCanvas.CatchesPointer = true;
        App.Interface.MarkScreenChanged();
        base.StartOpenAnimation();
    }

    public override void StartCloseAnimation()
    {
        Motion?.Kill();
        Motion = new Sequence()
            .Append(WindowCanvas.TweenAlpha(0, CloseAnimationTime).Eased(CloseEase))
            .AppendInterval(UntilCovered)
            .InRealTime().OnKill(RaiseCloseAnimation);
    }
}
