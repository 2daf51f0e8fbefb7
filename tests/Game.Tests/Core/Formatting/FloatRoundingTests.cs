using System.Numerics;

namespace Dunetrekka.Game.Tests.Core;

public class FloatRoundingTests
{
    [Theory]
    [InlineData(0.125f, 12)]
    [InlineData(0.375f, 38)]
    [InlineData(-0.125f, -12)]
    [InlineData(0.025f, 2)]
    [InlineData(0.135f, 14)]
    [InlineData(1.005f, 100)]
    [InlineData(12.345f, 1234)]
    public void Halves_go_to_the_even_hundredth(float number, int hundredths) =>
        Assert.Equal(hundredths, FloatRounding.ToIntFromFloat(number));

    [Fact]
    public void Positions_keep_their_hundredths()
    {
        var stored = FloatRounding.ToSubclassPositionFromV3(new(12.34f, -5.6f));
        Assert.Equal((1234, -560), (stored.x, stored.y));
        Assert.Equal([new Vector2(12.34f, -5.6f)], FloatRounding.ToV3ListFromSubPosition([stored]));
        Assert.Empty(FloatRounding.ToV3ListFromSubPosition(null));
    }

    [Fact]
    public void A_text_that_is_no_number_counts_as_zero()
    {
        using var run = new TestRun();
        Assert.Equal(12.5f, FloatRounding.ToFloatFromIntStr("1250"));
        Assert.Equal(0, FloatRounding.ToFloatFromIntStr("fast"));
        Assert.Equal(["FloatRounding not converted: fast"], run.TakeErrors());
    }
}
