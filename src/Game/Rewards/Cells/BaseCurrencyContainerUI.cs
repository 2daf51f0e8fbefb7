namespace Dunetrekka.Game;

/// <summary>A heap of money and how much it is.</summary>
public class BaseCurrencyContainerUI(Image? picture, Label quantity) : CurrencyQuantityUI(quantity)
{
    /// <summary>Pictures that take the place of the small heaps.</summary>
    public IReadOnlyList<CustomCurrencySprite> CustomSprites { get; init; } = [];

    public override void SetCurrencyData(CurrencyUIAdapter adapter)
    {
        var type = adapter.CurrencyData.CurrencyType;
        var custom = CustomSprites.FirstOrDefault(sprite => sprite.Type == type);
        SetCurrencyData(adapter.CurrencyData, custom?.Sprite ?? SpriteHelperUi.GetRewardSpriteSmallPack(type));
    }

    public override void SetCurrencyData(CurrencyItem currency, Sprite? sprite)
    {
        picture?.Sprite = sprite;
        SetQuantityData(currency);
    }

    public void SetCurrencyData(CurrencyItem currency, bool isSmallPack) => SetCurrencyData(currency, isSmallPack
        ? SpriteHelperUi.GetRewardSpriteSmallPack(currency.CurrencyType)
        : SpriteHelperUi.GetRewardSprite(currency.CurrencyType));

    public sealed record CustomCurrencySprite(CurrencyTypes Type, Sprite Sprite);
}
