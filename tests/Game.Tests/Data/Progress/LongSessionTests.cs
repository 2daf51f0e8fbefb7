namespace Dunetrekka.Game.Tests.Data.Progress;

public class LongSessionTests
{
    const int Days = 8;

    /// <summary>The real client and the services within the game. Both go by the content, whatever it gives and takes.</summary>
    [Fact]
    public void Client_and_services_agree_on_everything_the_player_has_after_days_of_play()
    {
        var trouble = new List<string>();
        using var content = new OtherAmounts();
        using var run = RunningGame.Start(() => App.Log.Written += (_, text) =>
        {
            if (text.Contains("desync") || text.Contains("changes nothing")) trouble.Add(text);
        }, content: content.Folder);

        for (var day = 0; day < Days; day++)
        {
            run.EnterMenu();
            new EagerPlayer(run.Host).Play(day);
            var before = Possessions.Describe();
            run.Restart();
            run.EnterMenu();
            Assert.Empty(trouble);
            Assert.Equal(before, Possessions.Describe());
            run.Host.Wind(TimeSpan.FromDays(1));
            run.Host.StepSeconds(1);
        }
        Assert.InRange(CoreData.BasicUserProgress!.CompanyMissions.Value.Count, 10, 99);
    }
}
