namespace Dunetrekka.Game;

/// <summary>What crystals can be exchanged for.</summary>
public sealed class CurrExchangeManager : ItemManager<CurrencyExchangeDataItem>
{
    static readonly PerRun<CurrExchangeManager> instance = new(() => new());

    public static CurrExchangeManager Instance => instance.Value;

    public IReadOnlyDictionary<string, CurrencyExchangeDataItem> AllCurrExchange => GameDataItems;

    public List<CurrencyExchangeDataItem> GetAllCurrExchange() => [.. GameDataItems.Values];

    public override void ApplyGameConfig(SubGameConfig gameConfig) => Configure(gameConfig.Exchange, (offer, values) =>
    {
        offer.BuyCurrency = new(values.Crystals, CurrencyTypes.CRYSTALS);
        offer.GameCurrency = CompositeResource.Parse(values.Reward).FirstCurrency ?? offer.GameCurrency;
    });
}
