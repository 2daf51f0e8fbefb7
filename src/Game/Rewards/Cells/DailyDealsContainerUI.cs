namespace Dunetrekka.Game;

/// <summary>What a daily deal sells: a part with its bar of cards, or money.</summary>
public sealed class DailyDealsContainerUI(Image product, Image currency, CardSliderAnimationUI cardSlider) : Component
{
    public Label? ProductQuantity { get; init; }
    public Image? ProductShine { get; init; }
    public CardSliderAnimationUI SliderContainer => cardSlider;

    public void InitBaseData(Sprite? productSprite, string nameAndQuantity, Color colorShadow)
    {
        ProductQuantity?.Write(nameAndQuantity);
        product.Sprite = currency.Sprite = productSprite;
        ProductShine?.Color = colorShadow;
    }

    public void SwitchToCurrency(bool isCurrency)
    {
        currency.Object.Active = isCurrency;
        product.Object.Active = !isCurrency;
    }

    public void DisableSlider(bool isPurchased) => cardSlider.Object.Active = !isPurchased;

    /// <param name="nextLvlCardsCount">−1 at the top level.</param>
    public void UpdateSlider(int cardCountBeforeUpdate, int nextLvlCardsCount, RarityType rarity) =>
        cardSlider.SetValue(cardCountBeforeUpdate, nextLvlCardsCount, rarity);
}
