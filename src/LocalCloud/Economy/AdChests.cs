namespace Dunetrekka.LocalCloud;

/// <summary>The ladder of chests that ads open: a new one every day, its head for those who opened all the others.</summary>
sealed class AdChests(GameContent content, Rewards rewards, PartPacks packs)
{
    public List<SubclassDropReward> Ladder(Player player, long now)
    {
        if (Periods.IsOver(player.Ads.Day, days: 1, now)) (player.AdsBefore, player.Ads) = (player.Ads, new() { Day = Periods.Day(now) });
        return [.. content.AdChests.Select(chest => new SubclassDropReward
        {
            ID = chest.Key,
            active = !player.Ads.Taken.Contains(chest.Key),
            chest_id = "asis",
            coins = chest.Value.Coins,
            crystals = chest.Value.Crystals,
            keycards = chest.Value.Keycards,
            cards = chest.Value.Cards,
        })];
    }

    public Reward Claim(Player player, string id, long now)
    {
        if (Ladder(player, now).Find(offer => offer.ID == id) is not { active: true }) throw new Refusal($"{id} can't be opened today");
        var isHead = id == content.AdChests.GetAt(content.AdChests.Count - 1).Key;
        // The advert for the head may have run over midnight.
        var ladder = isHead && player.Ads.Watched == 0 ? player.AdsBefore : player.Ads;
        if (ladder.Taken.Contains(id)) throw new Refusal($"{id} was opened before");
        if (!isHead) ladder.Watched++;
        else if (ladder.Watched < content.AdChests.Count - 1) throw new Refusal("the other chests come first");
        ladder.Taken.Add(id);
        var chest = content.AdChests[id];
        var goods = Goods.Of(CurrencyTypes.COINS, chest.Coins)
            .Add(CurrencyTypes.CRYSTALS, chest.Crystals).Add(CurrencyTypes.KEYCARDS, chest.Keycards);
        packs.AddCards(player, goods, chest.Cards);
        return rewards.Give(player, goods, id);
    }
}
