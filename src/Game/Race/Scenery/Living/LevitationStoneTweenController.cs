namespace Dunetrekka.Game;

/// <summary>A stone that hovers up and down behind the track, each by a distance of its own.</summary>
public sealed class LevitationStoneTweenController(Palette palette) : Component
{
    public const float HalfWidth = 0.8f;

    const float Duration = 2, Distance = 1;

    Sequence levitationSequence = null!;

    protected override void OnCreated()
    {
        var stone = Object.AddWorldPicture("hovering_stone", palette: palette);
        stone.Effects = Planet.Haze;
        var rise = Distance * float.Lerp(0.8f, 1.2f, Random.Shared.NextSingle());
        levitationSequence = new Sequence()
            .Append(stone.Object.TweenLocalPositionY(rise, Duration).Eased(Ease.InOutSine)).Looped(yoyo: true).BoundTo(this);
    }

    protected override void OnEnabled() => levitationSequence.Play();

    protected override void OnDisabled() => levitationSequence.Pause();
}
