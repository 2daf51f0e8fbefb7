namespace Dunetrekka.Game;

/// <summary>The icons that formatted amounts carry among their letters.</summary>
public static class InlineIcons
{
    /// <summary>Makes the icons known to all labels: currencies by name and number, cards by the name of their rarity.</summary>
    public static void Add()
    {
        var currencies = Enum.GetValues<CurrencyTypes>();
        foreach (var currency in currencies) Add(currency, (int)currency, SpriteHelperUI.Instance.GetCurrencyImage(currency));
        foreach (var rarity in Enum.GetValues<RarityType>())
            Add(rarity, currencies.Length + (int)rarity, Art.Icon($"card_{rarity}".ToLowerInvariant()));
        App.Fonts.AddSprite(TextFormatter.AdsIcon, currencies.Length + (int)Enum.GetValues<RarityType>().Max() + 1, Art.Icon("ad"));
    }

    static void Add(Enum name, int index, Sprite icon) => App.Fonts.AddSprite(name.ToString().ToLowerInvariant(), index, icon);
}
