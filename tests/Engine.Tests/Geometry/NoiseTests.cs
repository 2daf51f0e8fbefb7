namespace Dunetrekka.Engine.Tests.Geometry;

public class NoiseTests
{
    [Fact]
    public void Noise_is_smooth_and_uses_most_of_its_range()
    {
        var (lowest, highest) = (1f, 0f);
        var last = 0.5f;
        for (var i = 0; i < 200_000; i++)
        {
            var value = Noise.Perlin(-500 + i * 0.01f, i * 0.003f);
            Assert.InRange(value - last, -0.03f, 0.03f);
            (lowest, highest) = (Math.Min(lowest, value), Math.Max(highest, value));
            last = value;
        }
        Assert.InRange(lowest, 0, 0.15f);
        Assert.InRange(highest, 0.85f, 1);
    }
}
