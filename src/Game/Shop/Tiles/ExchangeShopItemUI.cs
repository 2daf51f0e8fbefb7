using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A pack of money that is paid with crystals.</summary>
public abstract class ExchangeShopItemUI : ShopItemUI
{
    static readonly Vector2 AboveMiddle = new(0, 40);

    protected CurrencyExchangeDataItem DataItem { get; private set; } = null!;

    protected Label UiTextProductHeader { get; set; } = null!;

    protected BaseCurrencyContainerUI Heap { get; set; } = null!;

    public void Initialize(CurrencyExchangeDataItem dataItem)
    {
        DataItem = dataItem;
        UnwrapProductData();
    }

    protected override void UnwrapProductData()
    {
        UiTextProductPrice.Text = DataItem.BuyCurrency.GetFormattedValue(IconAlignPosition.Right);
        Heap.SetCurrencyData(DataItem.GameCurrency, DataItem.Icon);
    }

    protected override void OnBuyClick()
    {
        base.OnBuyClick();
        UIManager.Instance.OpenWindow(UiWindows.PopUpApplyBuyCoins, new PopUpApplyBuyCoinsConfig
        {
            CurrencyDataItem = DataItem, CurrencyUiElementPos = Object.Position + AboveMiddle,
        });
    }
}
