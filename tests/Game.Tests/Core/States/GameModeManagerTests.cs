using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Core.States;

public class GameModeManagerTests
{
    [Fact]
    public void A_change_made_by_a_listener_is_told_to_everybody_before_the_first_goes_on()
    {
        using var run = new TestRun();
        var game = GameModeManager.Instance;
        var told = new List<string>();
        game.OnGameStateChangeAction += (state, _) =>
        {
            told.Add($"first hears {state}");
            if (state == IN_GAME_SCENE) game.SetGameState(WAITING_RUN);
        };
        game.OnGameStateChangeAction += (state, _) => told.Add($"second hears {state}");

        game.SetGameState(IN_GAME_SCENE);
        Assert.Equal(["first hears IN_GAME_SCENE", "first hears WAITING_RUN", "second hears WAITING_RUN", "second hears IN_GAME_SCENE"], told);
    }

    [Fact]
    public void Every_attempt_is_logged_but_repeated_ones_only_once()
    {
        using var run = new TestRun();
        var game = GameModeManager.Instance;
        var log = new List<string>();
        App.Log.Written += (_, text) => log.Add(text);

        game.SetGameState(IN_GAME_SCENE);
        game.SetGameState(IN_GAME_SCENE);
        game.SetGameState(IN_GAME_SCENE);
        game.SetGameState(REPAIRED);
        game.SetGameState(WAITING_RUN);
        game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown));
        Assert.Equal(
        [
            "-= try set <IN_GAME_SCENE> from <NONE> with context: ()=-",
            "-= new gamestate <IN_GAME_SCENE> =-",
            "-= try set <IN_GAME_SCENE> from <IN_GAME_SCENE> with context: ()=-",
            "-= try set <REPAIRED> from <IN_GAME_SCENE> with context: ()=-",
            "-= try set <WAITING_RUN> from <IN_GAME_SCENE> with context: ()=-",
            "-= new gamestate <WAITING_RUN> =-",
            "-= try set <FAIL> from <WAITING_RUN> with context: (Reason: PilotDown)=-",
            "-= new gamestate <FAIL> =-",
        ], log);
    }

    [Theory]
    [InlineData(WAITING_RUN, null, FAIL)]
    [InlineData(GAME_RUNING, FINISH, FINISH)]
    [InlineData(IN_GAME_SCENE, null, IN_GAME_SCENE)]
    public void A_failure_counts_a_frame_later_unless_the_run_has_ended_otherwise(
        GameModeState during, GameModeState? inTheSameFrame, GameModeState after)
    {
        using var run = new TestRun();
        var game = GameModeManager.Instance;
        var reasons = new List<RaceEndReason>();
        game.OnGameStateChangeAction += (_, context) =>
        {
            if (context is FailStateContext failure) reasons.Add(failure.Reason);
        };
        foreach (var state in new[] { IN_GAME_SCENE, WAITING_RUN, RUN_GAME, GAME_RUNING })
            if (game.State != during) game.SetGameState(state);

        game.SetGameState(FAIL_NEXT_FRAME, new FailStateContext(RaceEndReason.PilotDown));
        game.SetGameState(FAIL_NEXT_FRAME, new FailStateContext(RaceEndReason.MissingCargoOrPackage));
        if (inTheSameFrame is { } sooner) game.SetGameState(sooner);
        Assert.NotEqual(FAIL, game.State);
        run.Host.Step(2);
        Assert.Equal(after, game.State);
        Assert.Equal(after == FAIL ? [RaceEndReason.MissingCargoOrPackage] : [], reasons);
    }
}
