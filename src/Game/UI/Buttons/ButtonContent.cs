namespace Dunetrekka.Game;

/// <summary>Puts one more text or picture into a button of any kind.</summary>
public static class ButtonContent
{
    /// <summary>A currency's icon is this much larger than the text of its price.</summary>
    internal const float PriceIconShare = 1.5f;

    extension<T>(T button) where T : CustomButton
    {
        public T WithText(string text, TextStyle? style = null)
        {
            button.AddText(text, style);
            return button;
        }

        public T WithIcon(string icon, float size = 60) => button.WithPicture(Art.Icon(icon), size);

        public T WithPicture(Sprite picture, float size = 60)
        {
            button.AddSymbol(picture, size);
            return button;
        }

        /// <summary>The currency's icon and how much of it; a price that changes belongs on a price button.</summary>
        public T WithPrice(CurrencyTypes currency, string amount) =>
            button.WithPicture(SpriteHelperUI.Instance.GetCurrencyImage(currency), button.TextStyle.Size * PriceIconShare).WithText(amount);
    }
}
