using System.Text.RegularExpressions;

namespace Dunetrekka.LocalCloud.Tests;

public sealed partial class ContentCheck
{
    static readonly string[] productsNamedByTheGame = ["prem_starroad_1", "prem_starroad_2"];

    void CheckRoads()
    {
        const string Free = "config/rewards_road", Premium = "config/rewards_road_prem";
        At(Free, "stages").Needs(config.RewardsRoad.Keys.SequenceEqual(config.RewardsRoad.Keys.Order()), "star counts must rise");
        At(Premium, "stages").Needs(config.RewardsRoadPrem.Keys.SequenceEqual(config.RewardsRoad.Keys), "they must be rewards_road's");
        foreach (var (stars, reward) in config.RewardsRoad)
            foreach (var pack in Read(reward, At(Free, stars)).Packs)
                At(Free, stars).Needs(config.PartPacks.GetValueOrDefault(pack)?.OtherPrice == "", $"the player would pay for {pack}");
        foreach (var (stars, reward) in config.RewardsRoadPrem)
        {
            var goods = Read(reward, At(Premium, stars));
            At(Premium, stars).Needs(goods is { Packs.Count: 0, Missions.Count: 0 }, "it must give neither packs nor planets");
            At(Premium, stars).Needs(goods.Currencies.Count + goods.PartCards.Count > 0, "it must give currencies or part cards");
        }
    }

    void CheckStore()
    {
        const string Store = "config/native_store", Offers = "config/weekly_offers", Wheel = "config/xmas_roulette";
        NeedsSame(Store, config.NativeStore.Keys, "catalogue/products", Catalogue("products"));
        NeedsSame(Store, config.NativeStore.Keys, "server/prices", content.Prices.Keys);
        foreach (var (id, price) in content.Prices)
            At("server/prices", id).Needs(Regex.IsMatch(price, @"^\$[0-9]+\.[0-9]{2}$"), "it must be written like \"$4.99\"");
        NeedsSame("config/exchange", config.Exchange.Keys, "catalogue/exchange", Catalogue("exchange"));
        foreach (var (id, product) in config.NativeStore) Read(product.Reward, At(Store, id));
        foreach (var (id, offer) in config.Exchange) NeedsCurrency(offer.Reward, At("config/exchange", id), "the reward");
        foreach (var id in config.WeeklyOffers.Keys.Union(content.ShopChests.Keys).Union(productsNamedByTheGame))
            At(Store, id).Needs(config.NativeStore.ContainsKey(id), "it is missing");
        At(Offers, "offers").Needs(config.WeeklyOffers.Count > 0, "there must be one");
        foreach (var (id, offer) in config.WeeklyOffers)
        {
            var goods = Read(offer.Reward, At(Offers, id));
            var hasMoney = goods.Currencies.ContainsKey(CurrencyTypes.COINS) && goods.Currencies.ContainsKey(CurrencyTypes.CRYSTALS);
            At(Offers, id).Needs(hasMoney && goods.Packs.Count == 1, "it must give coins, crystals and one pack");
            At(Offers, id).Needs(offer.PPCount > 0, "ppcount must tell how many of the pack");
        }
        foreach (var (id, chest) in content.ShopChests)
        {
            At("server/shop", id).Needs(id.StartsWith("crystals_pack_"), "its id must begin with \"crystals_pack_\"");
            At("server/shop", id).Needs(chests.Contains(chest), $"there is no chest {chest}");
        }
        At(Wheel, "prizes").Needs(config.XmasRoulette.Count == SeasonRules.Sectors, $"the wheel has {SeasonRules.Sectors} sectors");
        At(Wheel, "prizes").Needs(config.XmasRoulette.Values.Any(prize => !prize.XmasPrize.Contains("ps_")), "they can't all be clothes");
        foreach (var (id, prize) in config.XmasRoulette)
        {
            Read(prize.XmasPrize, At(Wheel, id));
            At(Wheel, id).Needs(prize.Weight > 0, "it needs a weight");
        }
    }

    void CheckPacks()
    {
        const string Packs = "config/part_packs", Special = "config/special_part_packs", Drops = "catalogue/packs";
        foreach (var (id, pack) in config.PartPacks)
        {
            var at = At(Packs, id);
            Read(pack.FirstPrice, at);
            NeedsLook(id, at);
            at.Needs(pack.FirstPrice == pack.OtherPrice, "both prices must be the same");
            if (pack.IAPBundle != "") NeedsProduct(id, pack.IAPBundle, at);
            at.Needs(pack.ContainsParts != "" || content.Packs.ContainsKey(id), $"it contains nothing, and {Drops} lacks it too");
            NeedsParts(SubGameConfig.Ids(pack.ContainsParts), at);
        }
        At(Special, "part_pack_speed").Needs(config.SpecialPartPacks.ContainsKey("part_pack_speed"), "it is missing");
        foreach (var (id, pack) in config.SpecialPartPacks)
        {
            var at = At(Special, id);
            NeedsCurrency(pack.Price, at, "the price");
            NeedsLook(id, at);
            at.Needs(!config.PartPacks.ContainsKey(id), $"{Packs} has a pack with this id too");
            at.Needs(pack.ContainsParts != "", "it is empty");
            NeedsParts(SubGameConfig.Ids(pack.ContainsParts), at);
        }
        foreach (var (id, drop) in content.Packs)
        {
            var at = At(Drops, id);
            at.Needs(config.PartPacks.ContainsKey(id), $"{Packs} lacks it");
            at.Needs(drop.Parts > 0, "it needs parts");
            at.Needs(drop.Biomes.TrueForAll(HasParts), "each of its biomes needs visible parts");
            at.Needs(drop.Coins is [var fewest, var most] && fewest <= most, "coins must be [fewest, most]");
            at.Needs(drop.Chances.Values.Sum() > 0, "it needs chances");
            foreach (var rarity in config.PartsConfig.Values.Select(part => part.Rarity).Distinct())
                at.Needs(drop.Cards.GetValueOrDefault(rarity) > 0, $"it needs a number of cards for {rarity} parts");
        }

        void NeedsLook(string id, Entry at)
        {
            at.Needs(id.StartsWith("part_pack_"), "its id must begin with \"part_pack_\"");
            at.Needs(chests.Contains(id), "catalogue/chests lacks it");
            NeedsOwnName(id, config.PartPacks.Keys.Union(config.SpecialPartPacks.Keys), at);
        }

        void NeedsProduct(string id, string product, Entry at)
        {
            var isSold = config.NativeStore.TryGetValue(product, out var sold);
            at.Needs(isSold, $"there is no product {product}");
            at.Needs(!isSold || Read(sold!.Reward, at).Packs.Contains(id), $"the reward of the product {product} must hold pp_{id}");
            NeedsOwnName(product, config.NativeStore.Keys, at);
        }

        // The shop finds a tile's offer, and what was bought, by a part of the id.
        static void NeedsOwnName(string id, IEnumerable<string> ids, Entry at)
        {
            foreach (var other in ids) at.Needs(other == id || !other.Contains(id), $"the id {other} must not contain this one");
        }

        bool HasParts(BiomeType biome) => config.PartsConfig.Any(
            part => part.Value.Biome == biome && part.Value.Visibility == RoverPartVisibility.Visible && !content.IsPackage(part.Key));
    }
}
