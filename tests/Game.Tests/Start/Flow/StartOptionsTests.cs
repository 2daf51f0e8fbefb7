namespace Dunetrekka.Game.Tests.Start.Flow;

public class StartOptionsTests
{
    [Theory]
    [InlineData("--season")]
    [InlineData("--season-end")]
    [InlineData("--season-end 2030-02-30")]
    [InlineData("--season-end soon")]
    [InlineData("--season-end 2030-01-01 now")]
    public void An_unknown_option_or_an_unreadable_date_is_refused(string line) => Assert.Null(StartOptions.Read(line.Split(' ')));

    [Fact]
    public void The_end_of_the_season_outlasts_a_restart_and_the_consent()
    {
        var words = "--debug --season-end 2999-01-01".Split(' ');
        using var run = new TestRun(() =>
        {
            StartOptions.Read(words)!.Store();
            GameScenes.Open();
        });
        run.Host.StepSeconds(1);
        words = [];
        run.Restart();
        run.Host.StepSeconds(2);

        run.Host.Press(Key.Enter);
        run.EnterMenu();

        Assert.True(Season.IsOpen);
    }
}
