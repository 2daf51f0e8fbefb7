namespace Dunetrekka.Game.Tests.Data.Tournaments;

public class TournamentSeasonTests
{
    [Theory]
    [InlineData("2022-11-21T00:00:00Z", 0)]
    [InlineData("2022-11-28T00:00:00Z", 1)]
    [InlineData("2022-11-28T03:00:00+03:00", 1)]
    [InlineData("2022-11-28T12:00:00Z", 2)]
    [InlineData("2023-01-02T00:00:00Z", 6)]
    [InlineData("someday", null)]
    public void The_number_of_a_season_is_counted_in_utc(string date, int? number) =>
        Assert.Equal(number, TournamentSeason.NumberOf(date + "|7dft|l1_el|local"));
}
