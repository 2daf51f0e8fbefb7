namespace Dunetrekka.Game;

/// <summary>While it is on, a shine crosses the rectangle of its object again and again.</summary>
/// <param name="shine">Rests just outside the left edge.</param>
public sealed class ButtonHorizontalShineFXUI(Rect shine) : Component
{
    const float CrossSeconds = 1, RestSeconds = 1;

    Sequence? loop;

    protected override void OnEnabled()
    {
        Place(0);
        loop = new Sequence().Append(Tween.Value(0f, 1, CrossSeconds, Place)).AppendInterval(RestSeconds).Looped();
    }

    protected override void OnDisabled() => RoverTweenExtensions.KillAndNull(ref loop);

    void Place(float share) => shine.AnchoredPosition = new((Object.Rect!.Width + shine.Width) * share, 0);
}
