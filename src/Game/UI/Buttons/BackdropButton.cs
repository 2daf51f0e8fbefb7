namespace Dunetrekka.Game;

/// <summary>The darkness around a popup. It is deaf at first, or the second half of a double click would close what the first opened.</summary>
public sealed class BackdropButton : Button
{
    /// <summary>The longest time between the halves of a double click.</summary>
    public const float DeafSeconds = 0.4f;

    double hearsFrom;

    public override void OnPointerClick(PointerEvent news)
    {
        if (App.Time.RealNow >= hearsFrom) base.OnPointerClick(news);
    }

    protected override void OnEnabled()
    {
        hearsFrom = App.Time.RealNow + DeafSeconds;
        base.OnEnabled();
    }
}
