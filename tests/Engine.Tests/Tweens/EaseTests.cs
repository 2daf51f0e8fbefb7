namespace Dunetrekka.Engine.Tests.Tweens;

public class EaseTests
{
    [Fact]
    public void Every_ease_leads_from_0_to_1_without_jumps()
    {
        foreach (var property in typeof(Ease).GetProperties().Where(property => property.PropertyType == typeof(Ease)))
        {
            var ease = (Ease)property.GetValue(null)!;
            var last = 0.0;
            for (var i = 0; i <= 10_000; i++)
            {
                var value = ease.At(i / 10_000.0);
                Assert.True(Math.Abs(value - last) < 0.005, $"{property.Name} jumps from {last} to {value}.");
                last = value;
            }
            Assert.Equal(1, last);
        }
    }

    [Theory]
    [InlineData(0, 1.1)]
    [InlineData(2.5f, 1.189)]
    public void Back_eases_overshoot_by_their_setting(float overshoot, double highest)
    {
        var ease = Ease.OutBack.With(overshoot);
        Assert.Equal(highest, Enumerable.Range(0, 1001).Max(i => ease.At(i / 1000.0)), 0.001);
    }

    [Fact]
    public void An_ease_that_nobody_chose_is_out_quad() => Assert.Equal(Ease.OutQuad, default);
}
