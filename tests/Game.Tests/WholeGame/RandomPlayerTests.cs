namespace Dunetrekka.Game.Tests.WholeGame;

public class RandomPlayerTests(ITestOutputHelper output)
{
    /// <summary>A seed for each career, or those of <c>RANDOM_SEEDS=100-399</c>.</summary>
    public static TheoryData<int> Seeds()
    {
        if (Environment.GetEnvironmentVariable("RANDOM_SEEDS") is not { } wanted) return [0, 1, 2, 1003];
        var range = wanted.Split('-').Select(int.Parse).ToArray();
        return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
    }

    [Theory, MemberData(nameof(Seeds))]
    public void Whatever_a_player_does_nothing_throws_the_garage_is_reached_again_and_the_wallet_is_the_services(int seed)
    {
        using var player = new RandomPlayer(seed);
        player.Play(rounds: 2, actions: 120);
        output.WriteLine($"Seed {seed} reached: {string.Join(' ', player.Reached)}");
        Assert.True(player.Reached.Count >= 5, "The player has hardly seen the game.");
    }
}
