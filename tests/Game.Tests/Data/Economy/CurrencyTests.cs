using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Data;

public class CurrencyTests
{
    [Fact]
    public void Counters_follow_rewards_step_by_step_and_never_show_more_than_there_is()
    {
        using var run = new TestRun();
        var warnings = new List<string>();
        App.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Warning) warnings.Add(text);
        };
        var coins = CurrencyManager.GetCurrency(CurrencyTypes.COINS);
        CurrencyManager.AddCurrency(new(40, CurrencyTypes.COINS), updateBar: true);
        CurrencyManager.AddCurrency(new(60, CurrencyTypes.COINS), updateBar: false);

        var shown = Enumerable.Range(0, 4).Select(_ =>
        {
            coins.IncrementVisualBalance(20);
            return coins.BarBalanceItem.Price;
        });
        Assert.Equal([60, 80, 100, 100], shown);
        Assert.Equal(["COINS Real Balance is lesser(?) than visual balance. Ignoring and syncing"], warnings);

        CurrencyManager.AddCurrency(new(-30, CurrencyTypes.COINS), updateBar: false);
        Assert.Equal((70, 100), (coins.Balance.CurrentValue, coins.BarBalanceItem.Price));
        CurrencyManager.SyncAllCurrencyBarBalance();
        Assert.Equal(70, coins.BarBalanceItem.Price);
    }

    [Fact]
    public void Only_three_planets_have_tokens()
    {
        Assert.Equal(BiomeType.Ice, CurrencyManager.GetBiomeByCurrencyType(CurrencyManager.GetCurrencyTypeByBiome(BiomeType.Ice)));
        Assert.Throws<KeyNotFoundException>(() => CurrencyManager.GetCurrencyTypeByBiome(BiomeType.Cave));
        Assert.Throws<KeyNotFoundException>(() => CurrencyManager.GetBiomeByCurrencyType(CurrencyTypes.COINS));
    }

    [Fact]
    public void Nobody_owes_money()
    {
        using var run = new TestRun();
        var coins = CurrencyManager.GetCurrency(CurrencyTypes.COINS);
        coins.SetBalance(3, updateVisualBalance: true);
        var told = new List<int>();
        coins.OnValueChanged = told.Add;
        foreach (var request in new[] { 3, -5, -5, 30 }) coins.SetBalance(request, updateVisualBalance: false);

        Assert.Equal([0, 0, 30], told);
        Assert.Equal((20, 0), (CurrencyManager.NeedMoreMoney(new(50, CurrencyTypes.COINS)), CurrencyManager.NeedMoreMoney(30, CurrencyTypes.COINS)));
    }

    [Fact]
    public void Only_amounts_of_one_currency_add_up()
    {
        Assert.Equal(new(12, CurrencyTypes.COINS), new CurrencyItem(5, CurrencyTypes.COINS) + new CurrencyItem(1, 7, CurrencyTypes.COINS));
        Assert.Throws<InvalidOperationException>(() => CurrencyItem.ZeroCoins + new CurrencyItem(1, CurrencyTypes.CRYSTALS));
    }
}
