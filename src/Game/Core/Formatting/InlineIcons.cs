namespace Dunetrekka.Game;

/// <summary>The icons that formatted amounts carry among their letters.</summary>
public static class InlineIcons
{
    static readonly string[] Currencies =
        ["coin", "crystal", "keycard", "token_normal", "token_sand", "token_snow", "candy", "bell", "star"];

    /// <summary>Makes the icons known to all labels: currencies by name and number, cards by the name of their rarity.</summary>
    public static void Add()
    {
        foreach (var currency in Enum.GetValues<CurrencyTypes>()) Add(currency, (int)currency, Currencies[(int)currency]);
        foreach (var rarity in Enum.GetValues<RarityType>()) Add(rarity, Currencies.Length + (int)rarity, $"card_{rarity}");
    }

    static void Add(Enum name, int index, string icon) =>
        App.Fonts.AddSprite(name.ToString().ToLowerInvariant(), index, Art.Icon(icon.ToLowerInvariant()));
}
