namespace Dunetrekka.Game;

/// <summary>The darkness around a popup. It is deaf at first, or the second half of a double click would close what the first opened.</summary>
public sealed class BackdropButton : Button
{
    readonly DeafMoment deaf = new();

    public override void OnPointerClick(PointerEvent news)
    {
        if (deaf.IsOver) base.OnPointerClick(news);
    }

    protected override void OnEnabled()
    {
        deaf.Begin();
        base.OnEnabled();
    }
}
