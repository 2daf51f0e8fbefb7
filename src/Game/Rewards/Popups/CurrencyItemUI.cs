namespace Dunetrekka.Game;

/// <summary>The picture of a pack of money, above how much it is.</summary>
public sealed class CurrencyItemUI(Image picture, Label quantity) : Component
{
    public void Instance(CurrencyItem currency, Sprite icon)
    {
        quantity.Style = quantity.Style with { Color = SpriteHelperUI.Instance.GetCurrencyColor(currency.CurrencyType) };
        quantity.Text = currency.GetFormattedValue(IconAlignPosition.Right);
        picture.Sprite = icon;
        picture.Sized(icon.Size.X, icon.Size.Y);
    }

    public void Instance(CurrencyExchangeDataItem item) => Instance(item.GameCurrency, item.Icon);
}
