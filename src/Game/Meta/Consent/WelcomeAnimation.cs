namespace Dunetrekka.Game;

/// <summary>Only the message comes and goes; the scene behind it stays until the loading screen, which shows the same, covers it.</summary>
sealed class WelcomeAnimation : UiViewAnimation
{
    public override async void StartOpenAnimation()
    {
        Motion?.Kill();
        ContainerToAnimate.Object.GetOrAdd<Group>().Alpha = 0;
        await Curtain.Drawing(Object);
        Motion = ContainerToAnimate.PopIn().OnKill(RaiseOpenAnimation);
    }

    public override void StartCloseAnimation()
    {
        const float UntilCovered = 0.3f;
        Motion?.Kill();
        Motion = new Sequence().Append(ContainerToAnimate.PopOut()).AppendInterval(UntilCovered).InRealTime().OnKill(RaiseCloseAnimation);
    }
}
