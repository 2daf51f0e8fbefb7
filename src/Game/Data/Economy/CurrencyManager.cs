namespace Dunetrekka.Game;

/// <summary>The player's wallet. So far it only counts.</summary>
public static class CurrencyManager
{
    static readonly PerRun<Dictionary<CurrencyTypes, int>> balances = new(() => []);

    /// <param name="updateBar">Whether the counters on the screen follow at once.</param>
    public static void AddCurrency(CurrencyItem item, bool updateBar) =>
        balances.Value[item.CurrencyType] = Math.Max(0, BalanceOf(item.CurrencyType) + item.Price);

    public static int BalanceOf(CurrencyTypes currencyType) => balances.Value.GetValueOrDefault(currencyType);
}
