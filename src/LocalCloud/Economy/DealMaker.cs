namespace Dunetrekka.LocalCloud;

/// <summary>Daily deals. They change only when the client asks for them, so that nobody buys what they didn't see.</summary>
sealed class DealMaker(GameContent content, Rewards rewards, Random random)
{
    public void Renew(Player player, int now)
    {
        if (player.Deals.Day == Periods.Day(now)) return;
        player.Deals = new() { Day = Periods.Day(now) };
        foreach (var (slot, offers) in content.Deals)
        {
            var offer = offers[random.Next(offers.Count)];
            player.Deals.Slots[slot] = new() { Reward = offer.Cards > 0 ? Cards(player, offer) : offer.Reward, Price = offer.Price };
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
        complete_time = Periods.EndOf(player.Deals.Day),
        day_index = player.Deals.Day,
        active_slots = [.. player.Deals.Slots.Where(slot => !slot.Value.Bought).Select(slot => slot.Key)],
        slots_prices = [.. player.Deals.Slots.Select(slot => new SubclassItemPrice { ID = slot.Key, currency = Price(slot.Value) })],
        slots = [.. player.Deals.Slots.Select(slot => Rewards.Describe(Goods.Parse(slot.Value.Reward), slot.Key))],
    };

    /// <summary>Cards of an owned part: best one that no other slot offers, that can still use them, and of the wanted rarity.</summary>
    string Cards(Player player, DealOffer offer)
    {
        var offered = player.Deals.Slots.Values.SelectMany(deal => Goods.Parse(deal.Reward).PartCards.Keys).ToList();
        var useful = player.Parts.Keys.OrderBy(offered.Contains)
            .ThenBy(part => player.Cards.GetValueOrDefault(part) >= content.Levels.CardsTo(part, content.Levels.Top))
            .ThenBy(part => content.Config.PartsConfig[part].Rarity != offer.Rarity)
            .ThenBy(_ => random.Next());
        return $"c_{useful.First()["part_".Length..]} {offer.Cards}";
    }

    static SubclassCurrency Price(DailyDeal deal)
    {
        var price = Goods.Parse(deal.Price).Currencies.FirstOrDefault();
        return Rewards.Wire(price.Key, price.Value);
    }
}
