namespace Dunetrekka.LocalCloud;

sealed class Roulette(GameContent content, Rewards rewards, Random random)
{
    /// <summary>The wheel has to stop somewhere: who can't pay gets an empty reward.</summary>
    public Reward Spin(Player player, CurrencyTypes currency, int price)
    {
        var prizes = content.Config.XmasRoulette.Values.ToList();
        var weights = prizes.ConvertAll(prize => IsOwned(player, Goods.Parse(prize.XmasPrize)) ? 0 : prize.Weight);
        var drawn = random.Next(weights.Sum());
        var sector = weights.FindIndex(weight => (drawn -= weight) < 0);
        var reward = new Reward { missions = [], currencies = [] };
        if (player.Balance(currency) >= price)
        {
            player.Pay(currency, price);
            reward = rewards.Give(player, prizes[sector].XmasPrize);
        }
        reward.xmas2023_roulette_slot = $"slot_{sector + 1}";
        return reward;
    }

    /// <summary>Clothes are worth winning only once.</summary>
    static bool IsOwned(Player player, Goods prize) => prize.Skins.Count > 0 && prize.Skins.TrueForAll(player.Skins.Contains);
}
