namespace Dunetrekka.Game;

/// <summary>An amount of one currency; a negative one pays.</summary>
public sealed record CurrencyItem(int Price, CurrencyTypes CurrencyType)
{
    public static readonly CurrencyItem ZeroCoins = new(0, CurrencyTypes.COINS);

    public static CurrencyItem operator *(CurrencyItem item, int multiplier) => item with { Price = item.Price * multiplier };
}
