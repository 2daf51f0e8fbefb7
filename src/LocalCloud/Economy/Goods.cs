namespace Dunetrekka.LocalCloud;

/// <summary>What a reward gives or a price costs. As a text: "r_coins 250;c_terra_wheel_basic 3;m_l2_m1".</summary>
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
        foreach (var entry in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = entry.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var key = words[0];
            if (key.StartsWith("m_")) goods.Missions.Add(key[2..]);
            else if (key.StartsWith("ps_")) goods.Skins.Add(key[3..]);
            else if (key.StartsWith("pp_")) goods.Packs.Add(key[3..]);
            else if (words.Length != 2 || !int.TryParse(words[1], out var count)) throw new FormatException($"\"{entry}\" lacks an amount");
            else if (key == "cards") goods.Cards = count;
            else if (key == "stars") goods.Stars = count;
            else if (key.StartsWith("c_")) goods.PartCards["part_" + key[2..]] = count;
            else if (key.StartsWith("r_") && Enum.TryParse<CurrencyTypes>(key[2..], ignoreCase: true, out var currency))
                goods.Currencies[currency] = count;
            else throw new FormatException($"\"{entry}\" is nothing that can be given");
        }
        return goods;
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
