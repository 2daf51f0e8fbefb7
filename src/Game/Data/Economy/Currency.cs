using R3;

namespace Dunetrekka.Game;

/// <summary>How much the player has of a currency, and how much the counters show: they wait for rewards that are still flying.</summary>
public sealed class Currency(CurrencyTypes currencyType, int value = 0)
{
    readonly ReactiveProperty<int> balance = new(value), barBalance = new(value);
    int syncs;

    public CurrencyTypes CurrencyType => currencyType;

    public ReadOnlyReactiveProperty<int> Balance => balance;

    public CurrencyItem BalanceItem => new(balance.Value, currencyType);

    /// <summary>What the counters show.</summary>
    public CurrencyItem BarBalanceItem => new(barBalance.Value, currencyType);

    /// <summary>Hears of each request for another balance, also when there is nothing left to take.</summary>
    public Action<int>? OnValueChanged { get; set; }

    /// <summary>What the counters show, now and after each change.</summary>
    public Observable<int> VisualBalanceChangeAsObservable() => barBalance;

    /// <param name="balance">Less than nothing counts as nothing.</param>
    /// <param name="updateVisualBalance">Whether the counters follow at once.</param>
    public void SetBalance(int balance, bool updateVisualBalance)
    {
        if (balance != this.balance.Value)
        {
            this.balance.Value = Math.Max(balance, 0);
            OnValueChanged?.Invoke(this.balance.Value);
        }
        if (updateVisualBalance) SyncBarBalance();
    }

    /// <summary>Lets the counters show another amount, but not more than there is.</summary>
    public void SetVisualBalance(int visualBalance)
    {
        if (visualBalance == barBalance.Value) return;
        if (visualBalance > balance.Value)
            App.Log.Warning($"{currencyType} Real Balance is lesser(?) than visual balance. Ignoring and syncing");
        barBalance.Value = Math.Min(visualBalance, balance.Value);
    }

    public void IncrementVisualBalance(int increment) => SetVisualBalance(barBalance.Value + increment);

    /// <summary>An increment for when an icon lands. A sync that comes first shows its amount already, and leaves it nothing to do.</summary>
    public Action LaterIncrement(int increment)
    {
        var syncsBefore = syncs;
        return () =>
        {
            if (syncs == syncsBefore) IncrementVisualBalance(increment);
        };
    }

    public void SyncBarBalance()
    {
        syncs++;
        barBalance.Value = balance.Value;
    }

    public override string ToString() => BalanceItem.ToString();
}
