using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A chest of the ladder: what is in it, and the button that shows the ad for it.</summary>
public sealed class UIAdLadderItem(Image shine, BaseCurrencyContainerUI heap, CustomButton watchButton, Image checkMark) : Component
{
    public Vector2 ButtonWorldPos => watchButton.Object.Rect!.WorldCenter;

    /// <returns>Ends its listening to the button.</returns>
    public IDisposable Setup(Props props)
    {
        var currency = props.Config.Currency[0];
        shine.Color = ColorPresets.GetShadowColorByCurrency(currency.CurrencyType);
        heap.SetCurrencyData(currency, isSmallPack: true);
        checkMark.Object.Active = !props.Config.Active;
        watchButton.Object.Active = props.CanClaim;
        watchButton.Text = TextFormatter.FormatWatchAds();
        return watchButton.Clicks.Subscribe(_ => props.OnClick());
    }

    public sealed record Props(ShopOfferConfig Config, bool CanClaim, Action OnClick);
}
