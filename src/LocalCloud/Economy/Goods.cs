namespace Dunetrekka.LocalCloud;

/// <summary>What a reward gives or a price costs.</summary>
sealed class Goods
{
    public OrderedDictionary<CurrencyTypes, int> Currencies { get; } = [];
    public OrderedDictionary<string, int> PartCards { get; } = [];
    public List<string> Missions { get; } = [];
    public List<string> Skins { get; } = [];
    public List<string> Packs { get; } = [];

    /// <summary>Cards of the very part whose level is priced.</summary>
    public int Cards { get; private set; }

    public int Stars { get; set; }

    public static Goods Parse(string text)
    {
        var goods = new Goods();
        foreach (var entry in RewardEntry.Read(text))
            switch (entry.Kind)
            {
                case RewardKind.Mission: goods.Missions.Add(entry.Id); break;
                case RewardKind.PilotSkin: goods.Skins.Add(entry.Id); break;
                case RewardKind.PartPack: goods.Packs.Add(entry.Id); break;
                case RewardKind.Currency: goods.Currencies[entry.Currency] = Amount(entry); break;
                case RewardKind.PartCards: goods.PartCards[entry.Id] = Amount(entry); break;
                case RewardKind.Cards: goods.Cards = Amount(entry); break;
                case RewardKind.Stars: goods.Stars = Amount(entry); break;
                default: throw new FormatException($"\"{entry}\" is nothing that can be given");
            }
        return goods;

        static int Amount(RewardEntry entry) =>
            int.TryParse(entry.Amount, out var amount) ? amount : throw new FormatException($"\"{entry}\" lacks an amount");
    }

    public static Goods Of(IEnumerable<KeyValuePair<CurrencyTypes, int>> currencies)
    {
        var goods = new Goods();
        foreach (var (currency, amount) in currencies) goods.Add(currency, amount);
        return goods;
    }

    public static Goods Of(CurrencyTypes currency, int amount) => new Goods().Add(currency, amount);

    public Goods Add(CurrencyTypes currency, int amount)
    {
        if (amount != 0) Currencies[currency] = Currencies.GetValueOrDefault(currency) + amount;
        return this;
    }

    public Goods AddCards(string part, int count)
    {
        PartCards[part] = PartCards.GetValueOrDefault(part) + count;
        return this;
    }

    public void Add(Goods more)
    {
        foreach (var (currency, amount) in more.Currencies) Add(currency, amount);
        foreach (var (part, count) in more.PartCards) AddCards(part, count);
    }
}
