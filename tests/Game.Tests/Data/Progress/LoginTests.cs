using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Data.Progress;

public class LoginTests
{
    static UserProgress Progress => CoreData.BasicUserProgress!;

    [Fact]
    public void A_player_who_began_anew_can_have_the_old_profile_back()
    {
        using var run = RunningGame.Start().EnterMenu();
        var old = Progress.UserID;
        Progress.SendSocialData("Ann", "42");
        run.Host.StepSeconds(1);

        App.Preferences.DeleteAll();
        run.Restart();
        run.EnterMenu();
        Assert.NotEqual(old, Progress.UserID);
        Progress.SendSocialData("Ann", "42");
        Progress.MakeLinkingProfile("42", GameLinkingStates.OLD_PROFILE);
        Assert.True(run.Host.StepUntil(() => GameModeManager.Instance.State == TO_MAIN_MENU_WITH_PROGRESS_RESET));
        run.EnterMenu();
        Assert.Equal(old, Progress.UserID);
    }

    [Fact]
    public void A_new_login_renews_everything_that_waits_for_a_time()
    {
        using var run = RunningGame.Start().EnterMenu();
        Progress.AdBellsOfferManager.WriteFreePrefs();
        Progress.AdBellsOfferManager.UpdateTimer();
        var first = Progress;
        GameModeManager.Instance.SetGameState(TO_MAIN_MENU_WITH_PROGRESS_RESET);
        run.EnterMenu();
        Assert.NotEqual(first, Progress);
        Assert.Equal(App.Time.UtcNow.Date.AddDays(1), Progress.AdBellsOfferManager.NextUpdateTime);
    }
}
