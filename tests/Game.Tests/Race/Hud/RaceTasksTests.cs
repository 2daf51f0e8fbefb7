namespace Dunetrekka.Game.Tests.Race.Hud;

public class RaceTasksTests : Racing
{
    [Fact]
    public void Tasks_count_down_tuck_away_in_the_run_and_fail_in_sight()
    {
        Assert.Empty(TextsOf(Piece("Tasks")));
        Track("express_l1_m2");
        var limit = AgendasConfig.Instance.AllAgendas["express_l1_m2"].Timer;
        var line = Screen.Object.GetBelow<RaceAgendaView>()!.Object;
        Host.StepSeconds(8);
        Assert.Equal(["Daily tasks", "Beat the clock", $"{limit} s"], TextsOf(Piece("Tasks")));
        var shown = line.Rect!.WorldArea;
        Assert.True(shown.Min.X > 0);

        StartRun();
        Host.StepSeconds(6.5);
        Assert.Equal(["Beat the clock", $"{limit - 7} s"], TextsOf(Piece("Tasks")));
        Assert.True(line.Rect.WorldCenter.X < 0);

        var cross = Piece("close")!;
        Assert.False(cross.Active);
        TimeManager.Instance.RaceTime.Value = limit + 1;
        Assert.Equal(["Too late", ""], TextsOf(line));
        Assert.True(cross.Active && cross.Rect!.WorldArea.Min.X > 0);

        for (var i = 0; i < 2; i++, Host.StepSeconds(1)) Host.Press(Key.Escape);
        Assert.Equal(shown, line.Rect.WorldArea);

        // The task belongs to another mission, as the manager notices at the end.
        CoreData.BasicUserProgress!.AgendasManager.TerminateTracking(missionCompleted: false);
        Assert.Single(run.TakeErrors());
    }
}
