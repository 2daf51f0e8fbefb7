namespace Dunetrekka.LocalCloud;

/// <summary>Credits what was won or bought, and tells the client what it was.</summary>
sealed class Rewards(GameContent content, PartPacks packs)
{
    public Reward Give(Player player, string goods, string id = "") => Give(player, Goods.Parse(goods), id);

    /// <summary>Part packs are opened on the spot.</summary>
    public Reward Give(Player player, Goods goods, string id = "")
    {
        foreach (var pack in goods.Packs) goods.Add(packs.Open(player, pack));
        var over = new List<SubclassCardInfo>();
        foreach (var (part, count) in goods.PartCards)
        {
            var held = player.Cards.GetValueOrDefault(part);
            var surplus = Math.Clamp(held + count - content.Levels.CardsTo(part, content.Levels.Top), 0, count);
            over.Add(new() { ID = part, count = surplus });
            goods.Add(CurrencyTypes.COINS, surplus * Compensation(part));
            player.Cards[part] = held + count;
            AddPart(player, part);
        }
        foreach (var (currency, amount) in goods.Currencies) player.Credit(currency, amount);
        foreach (var mission in goods.Missions) OpenPlanet(player, MissionId.Planet(mission));
        player.Skins.AddRange(goods.Skins.Except(player.Skins));
        var reward = Describe(goods, id);
        reward.part_cards_over = over;
        return reward;
    }

    public static Reward Describe(Goods goods, string id) => new()
    {
        ID = id,
        missions = goods.Missions,
        currencies = [.. goods.Currencies.Select(currency => Wire(currency.Key, currency.Value))],
        cards = goods.Cards,
        stars = goods.Stars,
        part_cards = [.. goods.PartCards.Select(cards => new SubclassCardInfo { ID = cards.Key, count = cards.Value })],
        part_cards_over = [.. goods.PartCards.Select(cards => new SubclassCardInfo { ID = cards.Key })],
        pilot_skins = goods.Skins,
    };

    public Reward GiveForUpdate(Player player)
    {
        if (player.UpdateRewards.Contains(GameVersion.Code)) throw new Refusal("this version was rewarded before");
        player.UpdateRewards.Add(GameVersion.Code);
        return Give(player, Goods.Of(CurrencyTypes.CRYSTALS, GameVersion.UpdateCrystals));
    }

    public void AddPart(Player player, string part)
    {
        var config = content.Config.PartsConfig[part];
        player.Parts.TryAdd(part, new() { ID = part, level = config.FirstLevel, count = config.Amount ?? 0 });
    }

    void OpenPlanet(Player player, string planet) =>
        Unlock(player, MissionId.Campaign(content.Config.Missions.Keys, planet).First());

    public static void Unlock(Player player, string mission) =>
        player.Missions.TryAdd(mission, new() { ID = mission, last_positions = [], record_position = new(), best_times = [] });

    public static SubclassCurrency Wire(CurrencyTypes currency, int amount) =>
        new() { ID = currency.ToString().ToLowerInvariant(), count = amount };

    int Compensation(string part) =>
        content.Config.PartRarities.GetValueOrDefault(content.Config.PartsConfig[part].Rarity.ToString())?.CoinsCompensation ?? 0;
}
