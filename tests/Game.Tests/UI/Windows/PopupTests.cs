using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.UI;

public class PopupTests
{
    [Fact]
    public void Only_the_right_answer_quits_the_game()
    {
        using var run = new TestRun();
        var window = UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame)!;
        run.Host.Step();
        run.Host.Press(Key.Escape);
        Assert.False(window.IsActive);
        Assert.False(App.IsQuitting);

        run.Host.StepSeconds(0.5);
        UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame);
        run.Host.StepSeconds(0.5);
        run.Host.Click(window.Object.GetAllBelow<CustomButton>().Single(button => button.Object.Name == "Apply").Object.Rect!.WorldCenter);
        Assert.True(App.IsQuitting);
    }

    [Theory]
    [InlineData(true, false, FUEL_EMPTY)]
    [InlineData(true, true, FUEL_EMPTY)]
    [InlineData(false, false, FAIL)]
    public void A_run_that_cant_go_on_ends_when_the_player_says_so(bool isFuelEmpty, bool byEnter, GameModeState expected)
    {
        using var run = new TestRun();
        var game = GameModeManager.Instance;
        foreach (var state in new[] { IN_GAME_SCENE, WAITING_RUN, RUN_GAME, GAME_RUNING }) game.SetGameState(state);
        var proposal = UIManager.Instance.OverlayCanvas.AddView("Proposal", new RestartProposalUI());
        proposal.SetProposalState(isFuelEmpty);
        proposal.Open();
        run.Host.StepSeconds(0.5);
        proposal.OnBackButton();
        Assert.Equal(GAME_RUNING, game.State);

        if (byEnter) run.Host.Press(Key.Enter);
        else run.Host.Click(proposal.Object.GetBelow<CustomButton>()!.Object.Rect!.WorldCenter);
        Assert.Equal(expected, game.State);
    }
}
