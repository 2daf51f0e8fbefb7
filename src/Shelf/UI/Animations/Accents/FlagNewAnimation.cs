namespace Dunetrekka.Game;

/// <summary>A flag unfolds a while after it is switched on.</summary>
public sealed class FlagNewAnimation : Component
{
    const float Delay = 1.5f, FoldedHeight = 1.3f, WidenSeconds = 0.25f, FlattenSeconds = 0.1f;

    Sequence? unfolding;

    protected override void OnEnabled()
    {
        Object.LocalScale = new(0, FoldedHeight);
        unfolding = new Sequence()
            .AppendInterval(Delay)
            .Append(Object.TweenScaleX(1, WidenSeconds).Eased(Ease.OutBack))
            .Join(Object.TweenScaleY(1, FlattenSeconds).Eased(Ease.OutExpo));
    }

    protected override void OnDisabled() => RoverTweenExtensions.KillAndNull(ref unfolding);
}
