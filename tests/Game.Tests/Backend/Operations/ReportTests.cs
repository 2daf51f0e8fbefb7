using System.Net;
using static Dunetrekka.Game.Backend;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Backend;

public class ReportTests
{
    [Theory]
    [InlineData("message", "No route", "MESSAGE", "No route", "Retry")]
    [InlineData("update", "Too old", "MESSAGE", "Update available", "Update")]
    [InlineData("desync", "", "ERROR", "Desynchronization has occurred", "OK")]
    [InlineData("desync", "Gone", "ERROR", "Desynchronization has occurred: Gone", "OK")]
    [InlineData("error", "Boom ||| details", "ERROR", "Fatal Error!\nBoom ", "OK")]
    public void A_report_waits_for_the_player_and_then_acts(string kind, string message, string title, string text, string button)
    {
        using var run = new TestRun(GameScenes.Open);
        run.Host.Step(2);
        GameModeManager.Instance.SetGameState(IN_GAME_SCENE);
        var report = kind switch
        {
            "message" => MockMessageBox(message),
            "update" => MockUpdate(message),
            "desync" => MockDesync(message),
            _ => MockFatalError(message, "stack"),
        };
        run.Host.StepSeconds(1);
        var shown = Dialog.Object.GetAllBelow<Label>().Select(label => label.Text).ToList();
        Assert.Contains(title, shown);
        Assert.Contains(text, shown);
        Assert.Equal((false, IN_GAME_SCENE, false), (report.IsCompleted, GameModeManager.Instance.State, App.IsQuitting));

        Press(run, button);
        run.TakeErrors();
        Assert.True(report.IsCompletedSuccessfully);
        Assert.Equal(kind == "desync" ? NONE : IN_GAME_SCENE, GameModeManager.Instance.State);
        Assert.Equal(kind == "error", App.IsQuitting);
    }

    [Fact]
    public void A_race_is_not_disturbed_by_a_bad_connection()
    {
        using var run = new TestRun();
        GameModeManager.Instance.SetGameState(IN_GAME_SCENE);
        GameModeManager.Instance.SetGameState(WAITING_RUN);
        Assert.True(MockMessageBox("No route").IsCompletedSuccessfully);
    }

    [Fact]
    public void Reports_that_look_alike_share_a_dialog_and_others_wait_for_their_turn()
    {
        using var run = new TestRun();
        var lost = Task.WhenAll(MockMessageBox("No route"), MockMessageBox("No route"));
        var update = MockUpdate("");
        run.Host.StepSeconds(1);
        Press(run, "Retry");
        Assert.Equal((true, false), (lost.IsCompleted, update.IsCompleted));
        Press(run, "Update");
        Assert.True(update.IsCompleted);

        var lostAgain = MockMessageBox("No route");
        run.Host.StepSeconds(1);
        Assert.False(lostAgain.IsCompleted);
    }

    [Fact]
    public async Task Operations_that_fail_have_no_result_once_the_player_knows()
    {
        using var run = new TestRun(GameScenes.Open);
        run.Host.Step(2);
        CoreData.BasicUserProgress = new(new() { ID = "player" });
        new FakeServices().Set(
            FakeServices.GetCredentials, """{"__type":"ResourceNotFoundException","message":"Gone"}""", HttpStatusCode.BadRequest);
        var refuel = ProfileUseRefuel();
        var deal = ProfileGetDailyDealsReward("deal_1");
        run.Host.StepSeconds(1);
        Assert.False(refuel.IsCompleted || deal.IsCompleted);

        Press(run, "OK");
        run.TakeErrors();
        Assert.True(refuel.IsCompleted && deal.IsCompleted);
        Assert.Null(await refuel);
        Assert.Null(await deal);
    }

    [Theory]
    [InlineData("""{"errors":[{"errorType":"InvalidSignatureException"}]}""", "Fatal Error!\nThe time is incorrect. Please go to settings")]
    [InlineData("""{"data":{"Profile":{"ID":"player","wallet":"none"}}}""", "Fatal Error!\nError converting value")]
    public void Nobody_plays_on_after_half_a_login(string reply, string text)
    {
        using var run = new TestRun();
        new FakeServices().Set(FakeServices.Endpoint, reply);
        var login = Login();
        run.Host.StepSeconds(1);
        run.TakeErrors();
        Assert.Contains(Dialog.Object.GetAllBelow<Label>(), label => label.Text.StartsWith(text));
        Assert.False(login.IsCompleted);
    }

    static WindowUI Dialog => UIManager.Instance.GetWindowByType(UiWindows.NoInternetWindow)!;

    static void Press(TestRun run, string button)
    {
        run.Host.Click(Dialog.Object.GetAllBelow<CustomButton>().Single(b => b.Text == button && b.IsRunning).Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
    }
}
