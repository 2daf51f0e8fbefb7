namespace Dunetrekka.Game.Tests.Core;

public class ColorPresetsTests
{
    [Fact]
    public void Colours_read_from_red_to_blue() =>
        Assert.Equal("#FF8000", ColorPresets.HexColor(0xFF8000).ToHex());

    [Theory]
    [InlineData(0.2f, "#FF001F", "#FF001F")]
    [InlineData(0.4f, "#FFF500", "#000000")]
    [InlineData(0.41f, "#FFFFFF", "#000000")]
    public void Health_turns_yellow_then_red(float health, string text, string background)
    {
        Assert.Equal(text, ColorPresets.GetHPTextColor(health).ToHex());
        Assert.Equal(background, ColorPresets.GetGPBackgroundColor(health).ToHex());
    }
}
