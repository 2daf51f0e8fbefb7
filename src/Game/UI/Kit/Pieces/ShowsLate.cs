namespace Dunetrekka.Game;

/// <summary>Lets its object appear only after a while: nobody needs to see that something took a moment.</summary>
public sealed class ShowsLate : Component
{
    const float Moment = 0.3f, FadeSeconds = 0.2f;

    Tween? fade;

    protected override void OnEnabled()
    {
        fade?.Kill();
        var group = Object.GetOrAdd<Group>();
        group.Alpha = 0;
        fade = group.TweenAlpha(1, FadeSeconds).Delayed(Moment).InRealTime();
    }
}
