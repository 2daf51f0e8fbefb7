namespace Dunetrekka.Game;

/// <summary>The player's wallet.</summary>
public static class CurrencyManager
{
    static readonly PerRun<Dictionary<CurrencyTypes, Currency>> currencies = new(() => []);

    /// <summary>What the bar above the windows shows by default.</summary>
    public static IReadOnlyList<CurrencyTypes> MainCurrencies { get; } =
        [CurrencyTypes.KEYCARDS, CurrencyTypes.COINS, CurrencyTypes.CRYSTALS];

    /// <summary>The planets that have tokens of their own.</summary>
    public static IReadOnlyDictionary<BiomeType, CurrencyTypes> BiomeCurrenciesMatching { get; } = new Dictionary<BiomeType, CurrencyTypes>
    {
        [BiomeType.Terra] = CurrencyTypes.BIOME_TOKEN_NORMAL,
        [BiomeType.Sand] = CurrencyTypes.BIOME_TOKEN_SAND,
        [BiomeType.Ice] = CurrencyTypes.BIOME_TOKEN_SNOW,
    };

    public static CurrencyTypes GetCurrencyTypeByBiome(BiomeType biome) => BiomeCurrenciesMatching[biome];

    public static BiomeType GetBiomeByCurrencyType(CurrencyTypes currency) =>
        BiomeCurrenciesMatching.ToDictionary(row => row.Value, row => row.Key)[currency];

    public static Currency GetCurrency(CurrencyTypes currencyType) => currencies.Value.TryGetValue(currencyType, out var currency)
        ? currency : currencies.Value[currencyType] = new(currencyType);

    public static int BalanceOf(CurrencyTypes currencyType) => GetCurrency(currencyType).Balance.CurrentValue;

    /// <param name="updateBar">Whether the counters on the screen follow at once.</param>
    public static void SetCurrency(CurrencyItem item, bool updateBar) => GetCurrency(item.CurrencyType).SetBalance(item.Price, updateBar);

    /// <param name="updateBar">Whether the counters on the screen follow at once.</param>
    public static void AddCurrency(CurrencyItem item, bool updateBar) =>
        GetCurrency(item.CurrencyType).SetBalance(BalanceOf(item.CurrencyType) + item.Price, updateBar);

    /// <summary>How much the player lacks for a price.</summary>
    public static int NeedMoreMoney(CurrencyItem item) => NeedMoreMoney(item.Price, item.CurrencyType);

    public static int NeedMoreMoney(int money, CurrencyTypes currencyType) => Math.Max(0, money - BalanceOf(currencyType));

    /// <summary>Begins a new wallet. Who still holds on to a currency of the old one keeps it as it was.</summary>
    public static void ClearAllCurrency() => currencies.Value.Clear();

    /// <summary>Lets the counters show everything that there is.</summary>
    public static void SyncAllCurrencyBarBalance()
    {
        foreach (var currency in currencies.Value.Values) currency.SyncBarBalance();
    }
}
