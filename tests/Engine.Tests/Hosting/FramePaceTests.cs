namespace Dunetrekka.Engine.Tests;

public class FramePaceTests
{
    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(1 / 59.94)]
    [InlineData(1 / 45.0)]
    public void Frames_that_come_early_and_late_are_evened_out_and_add_up(double frameTime)
    {
        var pace = new FramePace();
        var random = new Random(1);
        var passed = 0.0;
        var given = new List<double>();
        var late = 0.0;
        for (var i = 0; i < 1000; i++)
        {
            var before = late;
            late = random.NextDouble() * 0.004;
            passed += frameTime + late - before;
            given.Add(pace.EvenOut(frameTime + late - before));
        }

        Assert.All(given.Skip(100), seconds => Assert.Equal(frameTime, seconds, 0.0007));
        Assert.Equal(passed, given.Sum(), 0.005);
    }
}
