namespace Dunetrekka.LocalCloud;

sealed class Roulette(GameContent content, Rewards rewards, Random random)
{
    /// <summary>The wheel has to stop somewhere: who can't pay gets an empty reward.</summary>
    public Reward Spin(Player player, CurrencyTypes currency, int price)
    {
        var prizes = content.Config.XmasRoulette.Values.ToList();
        var drawn = random.Next(prizes.Sum(prize => prize.Weight));
        var sector = prizes.FindIndex(prize => (drawn -= prize.Weight) < 0);
        var reward = new Reward { missions = [], currencies = [] };
        if (player.Balance(currency) >= price)
        {
            player.Pay(currency, price);
            reward = rewards.Give(player, prizes[sector].XmasPrize);
        }
        reward.xmas2023_roulette_slot = $"slot_{sector + 1}";
        return reward;
    }
}
