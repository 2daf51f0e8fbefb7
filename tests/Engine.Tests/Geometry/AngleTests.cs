namespace Dunetrekka.Engine.Tests.Geometry;

public class AngleTests
{
    [Theory]
    [InlineData(-90, 270)]
    [InlineData(720, 0)]
    [InlineData(-1e-6f, 0)]
    public void A_positive_turn_stays_below_360(float turn, float positive) => Assert.Equal(positive, Angle.Positive(turn));
}
