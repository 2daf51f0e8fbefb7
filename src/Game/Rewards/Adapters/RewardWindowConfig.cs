namespace Dunetrekka.Game;

/// <summary>
/// Rewards that the player has already got. What there was before each piece is worked out backwards, so that a window can
/// count up to what there is now.
/// </summary>
public class RewardWindowConfig : BaseWindowConfig
{
    static readonly CurrencyTypes[] currencies =
        [CurrencyTypes.COINS, CurrencyTypes.CRYSTALS, CurrencyTypes.KEYCARDS, CurrencyTypes.XMAS_BELL];

    CompositeResource[] chestRewards = [];

    /// <summary>The title of the summary.</summary>
    public string Header { get; init; } = "";

    public ChestType ChestType { get; private set; }

    public bool ShowStarPass { get; private set; }

    /// <summary>All rewards in one chest.</summary>
    public Queue<ChestRewardUIAdapter> RewardedChests { get; private set; } = [];

    /// <summary>The player's coins before all of it.</summary>
    public int InitCoinsValue { get; private set; }

    public void SetChestsData(IEnumerable<CompositeResource> chests, ChestType chestType = ChestType.Small, bool showStarPass = false)
    {
        chestRewards = [.. chests];
        ChestType = chestType;
        ShowStarPass = showStarPass;
        ReInitValueBeforeAdding();
    }

    /// <summary>Works everything out anew from what the player has now.</summary>
    public void ReInitValueBeforeAdding()
    {
        var all = new ChestRewardUIAdapter(ChestType) { StarPass = new(ShowStarPass) };
        var balances = currencies.ToDictionary(currency => currency, CurrencyManager.BalanceOf);
        var freeCards = chestRewards.SelectMany(chest => chest.RoverPartCards.Keys).Distinct()
            .ToDictionary(part => part, CardsManager.GetFreeCardsHas);
        foreach (var chest in chestRewards.Reverse())
        {
            all.SkinsInfo.AddRange(chest.PilotSkins.Select(skin => new SkinUIAdapter(skin)));
            all.LocationInfo.AddRange(chest.Locations.Select(location => new LocationUIAdapter(location)));
            all.PartRewards.AddRange(TakeBackCards(chest, freeCards, balances[CurrencyTypes.COINS]));
            all.CurrencyRewards.InsertRange(0, TakeBackMoney(chest, balances));
            if (chest.RoverPartCardsOver.Keys.Except(chest.RoverPartCards.Keys).Any(part => Compensation(chest, part) != 0))
                App.Log.Error("Compensation Error");
        }
        all.PartRewards.Reverse();
        RewardedChests = new([all]);
        InitCoinsValue = balances[CurrencyTypes.COINS];
    }

    /// <summary>Coins that were paid for extra cards are shown with the cards.</summary>
    static IEnumerable<CurrencyUIAdapter> TakeBackMoney(CompositeResource chest, Dictionary<CurrencyTypes, int> balances)
    {
        foreach (var currency in currencies)
        {
            var amount = chest.CurrencyItems.GetValueOrDefault(currency);
            balances[currency] -= amount;
            if (currency == CurrencyTypes.COINS) amount -= chest.RoverPartCards.Keys.Sum(part => Compensation(chest, part));
            if (amount > 0) yield return new(new(amount, currency), balances[currency]);
        }
    }

    /// <summary>The first card of a new part is spent on the part itself; other cards that are spent already don't count.</summary>
    IEnumerable<PartCardUIAdapter> TakeBackCards(CompositeResource chest, Dictionary<string, int> freeCards, int coins)
    {
        foreach (var (part, count) in chest.RoverPartCards)
        {
            var left = freeCards[part] -= count;
            var isNew = IsNew(part);
            var added = left < 0 && !isNew ? 0 : count;
            var coinsBefore = coins - Compensation(chest, part);
            var cards = new PartCardUIAdapter(part, added, ExtraCards(chest, part), Math.Max(left, 0), isNew);
            cards.SetExtraCoins(coinsBefore, coins);
            yield return cards;
            coins = coinsBefore;
        }
    }

    bool IsNew(string part) =>
        CoreData.BasicUserProgress!.PartCards.Value.GetValueOrDefault(part)?.Value
            == chestRewards.Sum(chest => chest.RoverPartCards.GetValueOrDefault(part));

    static int ExtraCards(CompositeResource chest, string part) => chest.RoverPartCardsOver.GetValueOrDefault(part);

    static int Compensation(CompositeResource chest, string part)
    {
        var parts = RoverPartsManager.Instance;
        return parts.GetCompensationOverParts(parts.GetGameItemByID(part).Rarity, ExtraCards(chest, part)).Price;
    }
}
