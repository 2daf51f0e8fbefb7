namespace Dunetrekka.LocalCloud;

/// <summary>Part packs bought with what the player has, or won on the star road.</summary>
sealed class PackShop(GameContent content, PartPacks packs, Rewards rewards)
{
    const int HourSeconds = 3600;

    /// <summary>Each pack is a reward, but the last holds the coins of all, so that five chests don't show five little heaps.</summary>
    public List<Reward> Open(Player player, List<string> ids)
    {
        var price = new Goods();
        var waiting = player.UnopenedPacks.ToList();
        foreach (var id in ids)
        {
            if (!content.Config.PartPacks.TryGetValue(id, out var pack)) throw new Refusal($"there is no pack {id}");
            var cost = Goods.Parse(player.OpenedPacks.Contains(id) ? pack.OtherPrice : pack.FirstPrice);
            if (!waiting.Remove(id) && cost.Currencies.Count == 0) throw new Refusal($"{id} is not for sale");
            price.Add(cost);
        }
        player.Pay(price.Currencies);
        player.UnopenedPacks.Clear();
        player.UnopenedPacks.AddRange(waiting);
        var opened = new List<Reward>();
        var coins = 0;
        foreach (var id in ids)
        {
            var goods = Draw(player, id);
            if (goods.Currencies.Remove(CurrencyTypes.COINS, out var drawn)) coins += drawn;
            if (opened.Count == ids.Count - 1) goods.Add(CurrencyTypes.COINS, coins);
            opened.Add(rewards.Give(player, goods, id));
        }
        return opened;
    }

    public Reward OpenSpecial(Player player, string id)
    {
        if (!content.Config.SpecialPartPacks.TryGetValue(id, out var pack)) throw new Refusal($"there is no pack {id}");
        if (packs.Missing(player, id).PartCards.Count == 0) throw new Refusal($"{id} holds nothing new");
        player.Pay(Goods.Parse(pack.Price).Currencies.Take(1));
        return Open(player, id);
    }

    /// <summary>Packs that were won but never opened, because the game ended in between.</summary>
    public void OpenLeftovers(Player player)
    {
        foreach (var id in player.UnopenedPacks.Where(content.Config.PartPacks.ContainsKey)) Open(player, id);
        player.UnopenedPacks.Clear();
    }

    /// <summary>What is on sale: packs of open planets, and for some hours those for beginners.</summary>
    public List<SubclassPartPacks> Offers(Player player, long now)
    {
        var open = content.OpenBiomes(player);
        return [.. from pack in content.Config.PartPacks
            let end = pack.Value.AvaliableTime == 0 ? 0 : player.Installed + pack.Value.AvaliableTime * HourSeconds
            where pack.Value.FirstPrice != "" || pack.Value.IAPBundle != ""
            where end == 0 || end > now && !player.Purchases.Contains(ProductId.Prefix + pack.Value.IAPBundle)
            where content.Packs.GetValueOrDefault(pack.Key)?.Biomes is not { Count: > 0 } biomes || biomes.Any(open.Contains)
            select new SubclassPartPacks { ID = pack.Key, complete_time = ProtocolTime.Of(end) }];
    }

    Reward Open(Player player, string id) => rewards.Give(player, Draw(player, id), id);

    Goods Draw(Player player, string id)
    {
        if (!player.OpenedPacks.Contains(id)) player.OpenedPacks.Add(id);
        return packs.Open(player, id);
    }
}
