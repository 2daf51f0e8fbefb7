namespace Dunetrekka.Game.Tests.UI.Covers;

public class ConnectionProblemTests
{
    [Fact]
    public void The_icon_shows_until_the_connection_held_for_a_while()
    {
        using var run = new TestRun();
        var icon = UIConnectionProblemController.Make(App.Scenes.Active.AddCanvas("Canvas"));
        App.Time.Scale = 0;
        Assert.False(icon.IsRunning);

        for (var report = 0; report < 3; report++)
        {
            icon.ConnectionProblem();
            run.Host.StepSeconds(1);
            Assert.True(icon.IsRunning);
        }
        run.Host.StepSeconds(0.6);
        Assert.False(icon.IsRunning);
    }
}
