namespace Dunetrekka.Game;

/// <summary>For a view that can not be seen before its first opening or after any closing, even while its object is on.</summary>
public sealed class UiInitializeFreeAnimation : UiDefaultWindowAnimation
{
    public override void StartOpenAnimation()
    {
        OnFinishClose -= ResetToDefaultState;
        base.StartOpenAnimation();
        OnFinishClose += ResetToDefaultState;
    }

    public void ResetToDefaultState()
    {
        WindowCanvas.Alpha = 0;
        OnFinishClose -= ResetToDefaultState;
    }

    protected override void OnCreated() => WindowCanvas.Alpha = 0;
}
