namespace Dunetrekka.Game;

/// <summary>A red number that calls for attention by hopping now and then; it hides at zero.</summary>
public sealed class NotificationMark(Rect body, Label number) : Component
{
    const float Pause = 3, HopSeconds = 0.15f, HopHeight = 12;

    Tween? hops;

    public int Count
    {
        get;
        set
        {
            field = value;
            number.Text = value.ToString();
            body.Object.Active = value > 0;
        }
    }

    protected override void OnEnabled() =>
        hops = new Sequence()
            .Append(body.TweenAnchoredY(HopHeight, HopSeconds).Looped(2, yoyo: true))
            .PrependInterval(Pause - 2 * HopSeconds).Looped().InRealTime();

    protected override void OnDisabled()
    {
        hops?.Kill();
        body.AnchoredPosition = default;
    }
}
