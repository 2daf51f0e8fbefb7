using static Dunetrekka.Game.HeaderWithLinesAnimationUI;

namespace Dunetrekka.Game.Tests.UI;

public class ResultHeaderTests
{
    [Theory]
    [InlineData(HeaderType.Success, 0.6, 0)]
    [InlineData(HeaderType.Fail, 0.1, 0)]
    [InlineData(HeaderType.FarmingRecord, 0.1, 1)]
    public void The_lines_sweep_in_and_the_text_falls_in_its_time_also_after_it_has_flown_off(HeaderType kind, double fallsAt, int bursts)
    {
        using var run = new TestRun();
        var header = App.Scenes.Active.AddCanvas("Canvas").AddResultHeader("Header");
        var band = header.Object.Rect!;
        var text = header.Object.GetBelow<Label>()!;
        var lines = header.Object.GetAllBelow<Image>().Where(image => image.Object.Name == "Line").ToArray();
        var heard = 0;
        header.OnStarExplosion += () => heard++;
        for (var play = 1; play <= 2; play++)
        {
            header.GetAnimation("Finish!", kind);
            Assert.Equal([0, 0], lines.Select(line => line.Rect.Width));
            run.Host.StepSeconds(fallsAt - 0.04);
            Assert.Equal(10, text.Object.LocalScale.X);
            run.Host.StepSeconds(0.1);
            Assert.True(text.Object.LocalScale.X < 10);
            run.Host.StepSeconds(1.2);
            Assert.Equal([band.Width, band.Width], lines.Select(line => line.Rect.Width));
            Assert.Equal((band.WorldCenter, 1, play * bursts), (text.Rect.WorldCenter, text.Color.A, heard));

            header.GetAnimationBackward();
            run.Host.StepSeconds(1.2);
            Assert.Equal([0, 0], lines.Select(line => line.Rect.Width));
            Assert.True(text.Rect.WorldArea.Min.Y > band.WorldArea.Max.Y);
        }
    }
}
