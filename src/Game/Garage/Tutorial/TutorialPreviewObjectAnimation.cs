using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a bubble pop up when it is switched on.</summary>
public sealed class TutorialPreviewObjectAnimation : Component
{
    const float Seconds = 0.25f;

    Tween? scaling;

    protected override void OnEnabled()
    {
        Object.LocalScale = Vector2.Zero;
        ScaleTo(1);
    }

    protected override void OnDisabled() => ScaleTo(0);

    void ScaleTo(float scale)
    {
        scaling?.Kill();
        scaling = Object.TweenScale(scale, Seconds).Eased(Ease.InOutQuint).InRealTime();
    }
}
