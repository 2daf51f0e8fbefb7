namespace Dunetrekka.Game;

/// <summary>What a part can do once the player has bought its extra.</summary>
public sealed class RoverPartValues(SubPartsExtraConfig config)
{
    public CurrencyItem Price { get; } = CompositeResource.Parse(config.Cost).FirstCurrency ?? CurrencyItem.ZeroCoins;

    public int GetValue(RoverPartProperties property) => (int)(config.GetValue(property) ?? 0);
}
