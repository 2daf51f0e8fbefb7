namespace Dunetrekka.LocalCloud;

sealed class Roulette(GameContent content, Rewards rewards, Random random)
{
    public Reward Spin(Player player, CurrencyTypes currency, int price)
    {
        player.Pay(currency, price);
        var prizes = content.Config.XmasRoulette.Values.ToList();
        var weights = prizes.ConvertAll(prize => IsOwned(player, Goods.Parse(prize.XmasPrize)) ? 0 : prize.Weight);
        var drawn = random.Next(weights.Sum());
        var sector = weights.FindIndex(weight => (drawn -= weight) < 0);
        var reward = rewards.Give(player, prizes[sector].XmasPrize);
        reward.xmas2023_roulette_slot = $"slot_{sector + 1}";
        return reward;
    }

    /// <summary>Clothes are worth winning only once.</summary>
    static bool IsOwned(Player player, Goods prize) => prize.Skins.Count > 0 && prize.Skins.TrueForAll(player.Skins.Contains);
}
