namespace Dunetrekka.Game.Tests.Shop.Popups;

public class WeeklyRewardPiecesTests
{
    [Theory]
    [InlineData(7, 0, 7, 4, "1/0 3/0 1/0 2/0")]
    [InlineData(5, 3, 20, 2, "2/1 3/2")]
    [InlineData(2, 0, 20, 10, "1/0 1/0")]
    [InlineData(1, 0, 1, 1, "1/0")]
    public void A_new_part_comes_first_and_stacks_are_halved_until_each_chest_has_one(int cards, int over, int held, int chests, string expected)
    {
        var reward = new CompositeResource
        {
            CurrencyItems = new() { [CurrencyTypes.COINS] = 200, [CurrencyTypes.CRYSTALS] = 10 },
            RoverPartCards = new() { ["wheel"] = cards }, RoverPartCardsOver = new() { ["wheel"] = over },
        };

        var pieces = WeeklyRewardPieces.Cut([reward], chests, _ => held);

        Assert.Equal(expected,
            string.Join(' ', pieces[..^2].Select(piece => $"{piece.RoverPartCards["wheel"]}/{piece.RoverPartCardsOver["wheel"]}")));
        Assert.Equal([200, 10], pieces[^2..].Select(piece => Assert.Single(piece.CurrencyItems).Value));
    }
}
