namespace Dunetrekka.Game;

public sealed partial class RoverPartsManager
{
    readonly Dictionary<RarityType, OrderedDictionary<string, CompositeResource>> priceByRarity = [];
    readonly Dictionary<RarityType, CurrencyItem> coinsCompensation = [];

    /// <summary>The prices of the part's levels.</summary>
    public IReadOnlyDictionary<string, CompositeResource> GetPrices(string partId) => priceByRarity[GetGameItemByID(partId).Rarity];

    public CompositeResource GetLevelPrice(string partId, int partLevel) =>
        GetPrices(partId).TryGetValue(PartRules.LevelKey(partLevel), out var price)
            ? price
            : throw new KeyNotFoundException($"RoverPartsManager.GetLevelPrice: {partId} has no level {partLevel}");

    public int PartMaxLevel(string partId) => GetPrices(partId).Count - 1;

    /// <summary>How many cards the part can use on its way to the highest level.</summary>
    public int CardsMaxCount(string partId) => GetPrices(partId).Values.Sum(price => price.Cards);

    /// <summary>How many copies a player can have in the end.</summary>
    public int PartMaxCount(string partId) => GetPartByID(partId) is { } part && !IsPackage(part) ? part.Amount.Values.Sum() + 1 : 0;

    /// <summary>Coins for cards that a part can't use any more.</summary>
    public CurrencyItem GetCompensationOverParts(RarityType rarity, int value) =>
        coinsCompensation.TryGetValue(rarity, out var compensation) ? compensation * value : CurrencyItem.ZeroCoins;

    void SetPrices(SubGameConfig gameConfig)
    {
        foreach (var rarity in EnumHelper.Enumerate<RarityType>())
            priceByRarity[rarity] = new(gameConfig.PartsProgressionPrice.Select(level =>
                KeyValuePair.Create(level.Key, CompositeResource.Parse(PartRules.Price(level.Value, rarity)))));

        coinsCompensation.Clear();
        foreach (var (name, values) in gameConfig.PartRarities)
            if (Enum.TryParse<RarityType>(name, ignoreCase: true, out var rarity))
                coinsCompensation[rarity] = new(values.CoinsCompensation, CurrencyTypes.COINS);
    }
}
