namespace Dunetrekka.LocalCloud;

/// <summary>Parts that get better, and new ones that are looked at.</summary>
sealed class Workshop(GameContent content, Rewards rewards)
{
    public void Upgrade(Player player, string id)
    {
        var part = Owned(player, id);
        var next = part.level + 1;
        if (next > content.Levels.Top) throw new Refusal($"{id} is at its top level");
        var price = content.Levels.Price(id, next);
        var freeCards = player.Cards.GetValueOrDefault(id) - content.Levels.CardsTo(id, part.level);
        if (freeCards < price.Cards) throw new Refusal($"cards of {id} are missing");
        player.Pay(price.Currencies);
        part.count += content.Levels.CopiesOfNext(part);
        part.level = next;
    }

    public void UnlockExtra(Player player, string id)
    {
        var part = Owned(player, id);
        if (part.extra || part.level < content.Levels.Top || !content.Config.ExtraPartsConfig.TryGetValue(id, out var extra))
            throw new Refusal($"{id} has no extra to unlock");
        player.Pay(Goods.Parse(extra.Cost).Currencies.Take(1));
        part.extra = true;
    }

    /// <summary>Looking at a new part pays once.</summary>
    public Reward See(Player player, string id)
    {
        Owned(player, id);
        if (player.SeenParts.Contains(id)) throw new Refusal($"{id} was seen before");
        player.SeenParts.Add(id);
        return rewards.Give(player, Goods.Of(CurrencyTypes.COINS, PartRules.PayForFirstLook(content.Config.PartsConfig[id].Rarity)));
    }

    static SubclassPartInfo Owned(Player player, string id) =>
        player.Parts.GetValueOrDefault(id) ?? throw new Refusal($"the player has no {id}");
}
