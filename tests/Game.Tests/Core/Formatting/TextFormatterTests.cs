using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Core;

public class TextFormatterTests
{
    [Theory]
    [InlineData(0, "0")]
    [InlineData(999, "999")]
    [InlineData(1000, "1 000")]
    [InlineData(-1234567, "-1 234 567")]
    public void Numbers_are_grouped_by_thousands(int number, string text) => Assert.Equal(text, TextFormatter.FormatNumber(number));

    [Theory]
    [InlineData("1.02:03:00", "1d 2h")]
    [InlineData("02:00:00", "2h 0m")]
    [InlineData("00:01:30", "1m 30s")]
    [InlineData("00:00:59", "59s")]
    [InlineData("00:00:00.5", "")]
    [InlineData("-1.00:00:00", "")]
    public void Countdowns_show_their_two_largest_units(string span, string text)
    {
        using var run = new TestRun();
        TextPresets.ApplyLocalization(null, """
            { "format_days": "{0}d {1}h", "format_hours": "{0}h {1}m", "format_minutes": "{0}m {1}s", "format_seconds": "{0}s" }
            """);
        Assert.Equal(text, TextFormatter.FormatDate(TimeSpan.Parse(span)));
    }

    [Fact]
    public void Amounts_carry_their_icons()
    {
        Assert.Equal("1 500<sprite name=\"coins\" color=#FFFFFFFF>",
            TextFormatter.FormatCurrency(1500, CurrencyTypes.COINS, IconAlignPosition.Right, 100, Color.White));
        Assert.Equal("<size=80%><sprite name=\"coins\" color=#FFFFFFFF></size>5000",
            TextFormatter.FormatCurrency(-5000, CurrencyTypes.COINS, iconSizeInPercents: 80, formatNumber: false));
        Assert.Equal("<sprite name=\"epic\" color=#FF000080>12",
            TextFormatter.FormatPartCards(12, RarityType.Epic, iconColor: new(1, 0, 0, 0.5f)));
        Assert.Equal("<sprite=7>", TextFormatter.FormatCurrencyType(CurrencyTypes.XMAS_BELL));
        Assert.Equal("<size=50%><sprite=0></size>", TextFormatter.FormatCurrencyType(CurrencyTypes.COINS, 50));
    }
}
