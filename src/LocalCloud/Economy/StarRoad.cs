namespace Dunetrekka.LocalCloud;

/// <summary>Rewards at star counts: one road for everybody, one for those who bought the pass.</summary>
sealed class StarRoad(GameContent content, Rewards rewards)
{
    public Reward Claim(Player player, int stage) => Claim(player, stage, content.Config.RewardsRoad, player.RoadRewards);

    public Reward ClaimPremium(Player player, int stage)
    {
        if (!player.Purchases.Exists(ProductId.IsStarPass)) throw new Refusal("the pass was not bought");
        return Claim(player, stage, content.Config.RewardsRoadPrem, player.PremiumRoadRewards);
    }

    Reward Claim(Player player, int stage, OrderedDictionary<int, string> road, List<int> claimed)
    {
        if (!road.TryGetValue(stage, out var text) || stage > player.Stars() || claimed.Contains(stage))
            throw new Refusal($"stage {stage} can't be claimed");
        claimed.Add(stage);
        var goods = Goods.Parse(text);
        // The client opens these itself, in a request of its own.
        var packs = goods.Packs.ToList();
        goods.Packs.Clear();
        player.UnopenedPacks.AddRange(packs);
        var reward = rewards.Give(player, goods, stage.ToString());
        reward.part_packs = packs;
        return reward;
    }
}
