using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets icons fly to the counters of the top bar. So far only from what is picked up in a race.</summary>
public sealed class UIFxManager : MBSingleton<UIFxManager>
{
    const float BlinkSeconds = 0.1f, RiseSeconds = 0.18f, BurstSeconds = 0.3f, FlySeconds = 0.45f, LongestWait = 0.2f;
    const float Rise = 46, SmallestBurst = 160, LargestBurst = 330, BurstAngle = 130;

    /// <param name="place">Where the icons appear on the screen.</param>
    /// <param name="size">How large they are there, in pixels.</param>
    /// <param name="isBurst">Whether they scatter first.</param>
    /// <param name="landed">Called for each icon.</param>
    public void PlayRaceCurrency(
        CurrencySlot slot, CurrencyTypes currency, int icons, Vector2 place, float size, bool isBurst, Action landed)
    {
        for (var i = 0; i < icons; i++) Fly(slot, currency, place, size, isBurst, landed);
    }

    static void Fly(CurrencySlot slot, CurrencyTypes currency, Vector2 place, float size, bool isBurst, Action landed)
    {
        var icon = UIManager.Instance.OverlayCanvas.AddImage("Flying", Art.Icon(Art.IconOf(currency))).Pin(At.Center);
        icon.CatchesPointer = false;
        var (thing, fullSize, unit) = (icon.Object, icon.Rect.WorldArea.Width, UIManager.Instance.OverlayCanvas.ScaleFactor);
        thing.Position = place;
        thing.LocalScale = new(size / fullSize);
        var (away, target) = (isBurst ? Scatter() : new(0, Rise), slot.Icon.Rect);

        new Sequence()
            .Append(Tween.Value(0.8f, 0, BlinkSeconds, share => icon.Effects = new(Flash: share)))
            .Join(thing.TweenPositionBy(away * unit, isBurst ? BurstSeconds : RiseSeconds).Eased(Ease.OutQuad))
            .AppendInterval(isBurst ? App.Random.NextSingle() * LongestWait : 0)
            .Append(thing.TweenPosition(target.WorldCenter, FlySeconds).Eased(Ease.InQuad))
            .Join(thing.TweenScale(target.WorldArea.Width / fullSize, FlySeconds))
            .Append(landed)
            .Append(thing.Destroy).BoundTo(icon);
    }

    /// <summary>Up and to both sides.</summary>
    static Vector2 Scatter() => float.Lerp(SmallestBurst, LargestBurst, App.Random.NextSingle())
        * Angle.Direction(90 + (App.Random.NextSingle() - 0.5f) * BurstAngle);
}
