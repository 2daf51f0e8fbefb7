using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>Credits what the store sold, to a player once for each receipt.</summary>
sealed class Cashier(GameContent content, Rewards rewards, Receipts receipts)
{
    public Reward Credit(Player player, string receipt, string signature)
    {
        if (!receipts.IsGenuine(receipt, signature)) throw new Refusal("the receipt is not the store's");
        var purchase = JObject.Parse(receipt);
        var product = (string?)purchase["productId"] ?? "";
        var id = product.StartsWith(ProductId.Prefix) ? product[ProductId.Prefix.Length..] : "";
        if (!content.Config.NativeStore.ContainsKey(id)) throw new Refusal($"there is no product {product}");
        // Another profile may have been credited with it too: the player goes on with one of them only.
        if (!player.Receipts.TryAdd((string?)purchase["purchaseToken"] ?? "", id)) throw new Refusal("the receipt was used before");
        return Give(player, id);
    }

    /// <summary>Gives what was paid for in one profile to another that takes its place.</summary>
    public void HandOver(Player from, Player to)
    {
        foreach (var (purchase, id) in from.Receipts)
            if (to.Receipts.TryAdd(purchase, id) && content.Config.NativeStore.ContainsKey(id)) Give(to, id);
    }

    /// <summary>Credits a purchase of the store that sends receipt and signature in one text.</summary>
    public Reward Credit(Player player, string signedReceipt)
    {
        JObject parts;
        try { parts = JObject.Parse(signedReceipt); }
        catch (JsonReaderException) { throw new Refusal("the receipt can't be read"); }
        return Credit(player, (string?)parts["json"] ?? "", (string?)parts["signature"] ?? "");
    }

    public List<Reward> Exchange(Player player, string id)
    {
        if (!content.Config.Exchange.TryGetValue(id, out var offer)) throw new Refusal($"there is no exchange {id}");
        player.Pay(CurrencyTypes.CRYSTALS, offer.Crystals);
        var (currency, amount) = Goods.Parse(offer.Reward).Currencies.GetAt(0);
        return [rewards.Give(player, Goods.Of(currency, amount), id)];
    }

    Reward Give(Player player, string id)
    {
        var product = ProductId.Prefix + id;
        if (!player.Purchases.Contains(product)) player.Purchases.Add(product);
        if (content.Config.WeeklyOffers.ContainsKey(id) && !player.Offers.Bought.Contains(id)) player.Offers.Bought.Add(id);
        var goods = Goods.Parse(content.Config.NativeStore[id].Reward);
        var packs = goods.Packs.ToList();
        for (var more = 1; more < content.Config.WeeklyOffers.GetValueOrDefault(id)?.PPCount; more++) goods.Packs.AddRange(packs);
        return rewards.Give(player, goods, id);
    }
}
