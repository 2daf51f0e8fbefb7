namespace Dunetrekka.LocalCloud;

/// <summary>Daily deals. They change only when the client asks for them, so that nobody buys what they didn't see.</summary>
sealed class DealMaker(GameContent content, Rewards rewards, Random random)
{
    public void Renew(Player player, long now)
    {
        if (!Periods.IsOver(player.Deals.Day, days: 1, now)) return;
        player.Deals = new() { Day = Periods.Day(now) };
        foreach (var (slot, offers) in content.Deals)
        {
            var offer = offers[random.Next(offers.Count)];
            var reward = offer.Cards > 0 ? Cards(player, offer) : offer.Reward;
            if (reward != null) player.Deals.Slots[slot] = new() { Reward = reward, Price = offer.Price };
        }
    }

    public Reward Buy(Player player, string slot)
    {
        if (player.Deals.Slots.GetValueOrDefault(slot) is not { Bought: false } deal) throw new Refusal($"{slot} is not on sale");
        player.Pay(Goods.Parse(deal.Price).Currencies);
        deal.Bought = true;
        return rewards.Give(player, deal.Reward, slot);
    }

    public SubclassDailyDealsConfig Describe(Player player) => new()
    {
        complete_time = ProtocolTime.Of(Periods.EndOf(player.Deals.Day)),
        day_index = player.Deals.Day,
        active_slots = [.. player.Deals.Slots.Where(slot => !slot.Value.Bought).Select(slot => slot.Key)],
        slots_prices = [.. player.Deals.Slots.Select(slot => new SubclassItemPrice { ID = slot.Key, currency = Price(slot.Value) })],
        slots = [.. player.Deals.Slots.Select(slot => Rewards.Describe(Goods.Parse(slot.Value.Reward), slot.Key))],
    };

    /// <summary>
    /// Cards of an owned part of the rarity: best one that no other slot offers, and that can still use them. Nothing when there is none.
    /// </summary>
    string? Cards(Player player, DealOffer offer)
    {
        var offered = player.Deals.Slots.Values.SelectMany(deal => Goods.Parse(deal.Reward).PartCards.Keys).ToList();
        var useful = player.Parts.Keys.Where(part => content.Config.PartsConfig.GetValueOrDefault(part)?.Rarity == offer.Rarity)
            .OrderBy(offered.Contains)
            .ThenBy(part => player.Cards.GetValueOrDefault(part) >= content.Levels.CardsTo(part, content.Levels.Top))
            .ThenBy(_ => random.Next());
        return useful.FirstOrDefault() is { } part ? $"c_{part["part_".Length..]} {offer.Cards}" : null;
    }

    static SubclassCurrency Price(DailyDeal deal)
    {
        var price = Goods.Parse(deal.Price).Currencies.FirstOrDefault();
        return Rewards.Wire(price.Key, price.Value);
    }
}
