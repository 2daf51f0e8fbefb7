namespace Dunetrekka.Game;

/// <summary>A closing is not begun anew while it plays, and a view that can not be seen goes at once.</summary>
public sealed class PlanetsWindowAnimation : UiDefaultWindowAnimation
{
    const float Invisible = 1e-6f;

    Tween? closing;

    public override void StartCloseAnimation()
    {
        if (closing is { IsPlaying: true }) return;
        if (WindowCanvas.Alpha < Invisible)
        {
            Motion?.Kill();
            RaiseCloseAnimation();
            return;
        }
        base.StartCloseAnimation();
        closing = Motion;
    }
}
