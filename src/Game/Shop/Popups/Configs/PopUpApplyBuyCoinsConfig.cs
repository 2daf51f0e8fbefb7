using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A pack of money, sold either for crystals or in the store.</summary>
public sealed class PopUpApplyBuyCoinsConfig : BaseWindowConfig
{
    public CurrencyExchangeDataItem? CurrencyDataItem { get; init; }

    public PurchaseDataItem? CurrencyInAppDataItem { get; init; }

    /// <summary>Where the pack's tile stands on the screen.</summary>
    public Vector2 CurrencyUiElementPos { get; init; }
}
