using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>What cells that tell an amount of money have in common.</summary>
public abstract class CurrencyQuantityUI(Label quantity) : Component
{
    public bool PaintTextToCurrencyColor { get; init; }
    public bool ShowCurrencyIconInText { get; init; }

    protected static SpriteHelperUI SpriteHelperUi => SpriteHelperUI.Instance;
    protected Label Quantity => quantity;

    public virtual void SetCurrencyData(CurrencyUIAdapter adapter) => SetQuantityData(adapter.CurrencyData);

    public virtual void SetCurrencyData(CurrencyItem currency, Sprite? sprite) => SetQuantityData(currency);

    public void SetQuantityData(CurrencyItem currency)
    {
        quantity.Object.Active = true;
        quantity.Text = ShowCurrencyIconInText
            ? currency.GetFormattedValue(IconAlignPosition.Right)
            : currency.Price.ToString(CultureInfo.InvariantCulture);
        if (PaintTextToCurrencyColor) quantity.Paint(SpriteHelperUi.GetCurrencyColor(currency.CurrencyType));
    }
}
