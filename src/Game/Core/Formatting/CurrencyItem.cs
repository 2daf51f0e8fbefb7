namespace Dunetrekka.Game;

/// <summary>An amount of one currency; a negative one pays.</summary>
public sealed record CurrencyItem(int Price, CurrencyTypes CurrencyType)
{
    public static readonly CurrencyItem ZeroCoins = new(0, CurrencyTypes.COINS);
    public static readonly CurrencyItem ZeroCrystals = new(0, CurrencyTypes.CRYSTALS);
    public static readonly CurrencyItem ZeroKeycards = new(0, CurrencyTypes.KEYCARDS);

    /// <summary>An amount that is at least the lower price.</summary>
    public CurrencyItem(int lowerPrice, int highPrice, CurrencyTypes currencyType) : this(highPrice, currencyType)
    {
        IsRange = true;
        LowerPrice = lowerPrice;
    }

    public bool IsRange { get; }

    /// <summary>For what is picked up in a race: as how many icons it flies to the counter.</summary>
    public int LowerPrice { get; }

    public static CurrencyItem operator +(CurrencyItem a, CurrencyItem b) => a.CurrencyType == b.CurrencyType
        ? new(a.Price + b.Price, a.CurrencyType)
        : throw new InvalidOperationException("CurrencyItem.operator + error");

    public static CurrencyItem operator *(CurrencyItem item, int multiplier) => new(item.Price * multiplier, item.CurrencyType);

    public bool Equals(CurrencyItem? other) => other is not null && (Price, CurrencyType) == (other.Price, other.CurrencyType);

    public override int GetHashCode() => Price + (int)CurrencyType;

    /// <summary>The amount without its sign, beside its icon.</summary>
    public string GetFormattedValue(IconAlignPosition iconAlignPosition, int iconSizeInPercents = 100, bool formatNumber = true) =>
        TextFormatter.FormatCurrency(Price, CurrencyType, iconAlignPosition, iconSizeInPercents, formatNumber: formatNumber);

    /// <summary>The currency's icon, without the amount.</summary>
    public string GetFormattedType(int iconSizeInPercents = 100) => TextFormatter.FormatCurrencyType(CurrencyType, iconSizeInPercents);

    public override string ToString() => GetFormattedValue(IconAlignPosition.Left);
}
