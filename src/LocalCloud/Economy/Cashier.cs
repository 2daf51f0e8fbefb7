using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>Credits what the store sold, once for each receipt.</summary>
sealed class Cashier(GameContent content, Rewards rewards, Receipts receipts)
{
    public Reward Credit(Player player, string receipt, string signature)
    {
        if (!receipts.IsGenuine(receipt, signature)) throw new Refusal("the receipt is not the store's");
        var purchase = JObject.Parse(receipt);
        var product = (string?)purchase["productId"] ?? "";
        var id = product.StartsWith(ProductId.Prefix) ? product[ProductId.Prefix.Length..] : "";
        if (!content.Config.NativeStore.TryGetValue(id, out var sold)) throw new Refusal($"there is no product {product}");
        if (!receipts.Use((string?)purchase["purchaseToken"] ?? "")) throw new Refusal("the receipt was used before");
        if (!player.Purchases.Contains(product)) player.Purchases.Add(product);
        if (content.Config.WeeklyOffers.ContainsKey(id) && !player.Offers.Bought.Contains(id)) player.Offers.Bought.Add(id);
        var goods = Goods.Parse(sold.Reward);
        var packs = goods.Packs.ToList();
        for (var more = 1; more < content.Config.WeeklyOffers.GetValueOrDefault(id)?.PPCount; more++) goods.Packs.AddRange(packs);
        return rewards.Give(player, goods, id);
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
}
