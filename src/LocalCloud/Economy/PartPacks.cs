namespace Dunetrekka.LocalCloud;

/// <summary>Draws what is in part packs and chests.</summary>
sealed class PartPacks(GameContent content, Random random)
{
    const int PacksUntilNewPart = 3;

    public Goods Open(Player player, string pack)
    {
        if (content.Config.SpecialPartPacks.ContainsKey(pack)) return Missing(player, pack);
        var goods = new Goods();
        foreach (var part in SubGameConfig.Ids(content.Config.PartPacks[pack].ContainsParts)) goods.AddCards(part, 1);
        if (content.Packs.TryGetValue(pack, out var drop)) Draw(player, drop, goods);
        return goods;
    }

    /// <summary>What a special pack holds: a card of each of its parts that the player lacks.</summary>
    public Goods Missing(Player player, string pack)
    {
        var goods = new Goods();
        foreach (var part in SubGameConfig.Ids(content.Config.SpecialPartPacks[pack].ContainsParts))
            if (!player.Parts.ContainsKey(part)) goods.AddCards(part, 1);
        return goods;
    }

    /// <summary>Cards of random parts from the open planets.</summary>
    public void AddCards(Player player, Goods goods, SubclassCardsRarity cards)
    {
        Add(RarityType.Common, cards.common);
        Add(RarityType.Rare, cards.rare);
        Add(RarityType.Epic, cards.epic);
        Add(RarityType.Legendary, cards.legendary);

        void Add(RarityType rarity, int count)
        {
            if (count > 0) goods.AddCards(Draw(Pool(player, []), rarity), count);
        }
    }

    void Draw(Player player, PackContent drop, Goods goods)
    {
        goods.Add(CurrencyTypes.COINS, random.Next(drop.Coins[0], drop.Coins[1] + 1));
        var pool = Pool(player, drop.Biomes);
        var unowned = player.PacksWithoutNewPart >= PacksUntilNewPart ? pool.Where(part => !player.Parts.ContainsKey(part)).ToList() : [];
        for (var i = 0; i < drop.Parts; i++)
        {
            var part = Draw(i == 0 && unowned.Count > 0 ? unowned : pool, RarityFrom(drop));
            goods.AddCards(part, drop.Cards[content.Config.PartsConfig[part].Rarity]);
        }
        player.PacksWithoutNewPart = goods.PartCards.Keys.All(player.Parts.ContainsKey) ? player.PacksWithoutNewPart + 1 : 0;
    }

    /// <summary>Full parts stay out while there are others.</summary>
    List<string> Pool(Player player, IReadOnlyCollection<BiomeType> biomes)
    {
        if (biomes.Count == 0) biomes = content.OpenBiomes(player);
        var all = content.Config.PartsConfig
            .Where(part => part.Value.Visibility == RoverPartVisibility.Visible && biomes.Contains(part.Value.Biome))
            .Select(part => part.Key).Where(part => !content.IsPackage(part)).ToList();
        var open = all.Where(part => player.Cards.GetValueOrDefault(part) < content.Levels.CardsTo(part, content.Levels.Top)).ToList();
        return open.Count > 0 ? open : all;
    }

    /// <summary>A part of that rarity, else of the next lower one that is there, else of any.</summary>
    string Draw(List<string> pool, RarityType rarity)
    {
        for (; rarity >= RarityType.Common; rarity--)
        {
            var some = pool.Where(part => content.Config.PartsConfig[part].Rarity == rarity).ToList();
            if (some.Count > 0) return some[random.Next(some.Count)];
        }
        return pool[random.Next(pool.Count)];
    }

    RarityType RarityFrom(PackContent drop)
    {
        var drawn = random.Next(drop.Chances.Values.Sum());
        return drop.Chances.First(chance => (drawn -= chance.Value) < 0).Key;
    }
}
