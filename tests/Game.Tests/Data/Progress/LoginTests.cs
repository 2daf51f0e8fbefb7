using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.LocalCloud;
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
        Progress.SendSocialData(SocialManager.Instance.Username, SocialManager.Instance.UserID);
        run.Host.StepSeconds(1);

        App.Preferences.DeleteAll();
        run.Restart();
        run.EnterMenu();
        Assert.NotEqual(old, Progress.UserID);
        Progress.SendSocialData(SocialManager.Instance.Username, SocialManager.Instance.UserID);
        run.Press("Take this one");
        run.Press("OK");
        Assert.True(run.Host.StepUntil(() => GameModeManager.Instance.State == TO_MAIN_MENU_WITH_PROGRESS_RESET));
        run.EnterMenu();
        Assert.Equal(old, Progress.UserID);
    }

    [Fact]
    public void After_damage_to_the_file_the_player_is_told_once_and_goes_on_from_the_last_login()
    {
        byte[]? damage = null;
        using var run = RunningGame.Start(() =>
        {
            if (damage != null) App.Files.Write("profiles.db", damage);
        }).EnterMenu();
        var player = Progress.UserID;
        damage = [.. "This is no database."u8];
        run.Restart();
        run.Press("OK");
        run.EnterMenu();
        Assert.Equal(player, Progress.UserID);

        GameManager.Instance.ReloadGame();
        run.EnterMenu();
    }

    [Fact]
    public void Profiles_of_a_later_version_ask_for_an_update()
    {
        const int LastByteOfVersion = 63;
        using var run = RunningGame.Start(() =>
        {
            if (App.Files.ReadBytes("profiles.db") is not { } file) return;
            file[LastByteOfVersion]++;
            App.Files.Write("profiles.db", file);
        }).EnterMenu();
        run.Restart();
        run.Press("Update");
        Assert.Single(run.Host.OpenedLinks);
        Assert.Null(CoreData.BasicUserProgress);
    }

    /// <summary>Also when the first one gets lost on its way and has to be sent again.</summary>
    [Fact]
    public void Of_two_rovers_that_are_saved_at_once_the_last_one_stays()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.ResultOf(LocalServices.Instance.Cloud).Faults.Add(Fault.LostRequest, "profile_save_rover");
        var rover = Progress.Garage_1;
        Progress.SaveCompanyRoverToGarage([.. rover.Skip(1)]);
        Progress.SaveCompanyRoverToGarage([.. rover.Skip(2)]);
        Assert.True(run.Host.StepUntil(() => !Game.Backend.IsBusy));
        Assert.Equal(rover.Count - 2, Progress.Garage_1.Count);

        run.Restart();
        run.EnterMenu();
        Assert.Equal(rover.Count - 2, Progress.Garage_1.Count);
    }

    [Theory]
    [InlineData(true, "profile_save_rover", false)]
    [InlineData(false, "profile_change_company_mission", true)]
    public void A_change_of_mission_doesnt_bring_an_older_rover_back(bool isSavedFirst, string lost, bool isCarriedOut)
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.ResultOf(LocalServices.Instance.Cloud).Faults.Add(new(isCarriedOut), lost);
        var rover = Progress.Garage_1;
        var partsAfterChange = 0;
        if (isSavedFirst) Progress.SaveCompanyRoverToGarage([.. rover.Skip(1)]);
        Progress.ChangeCompanyMission("l1_m1", () => partsAfterChange = Progress.Garage_1.Count);
        if (!isSavedFirst) Progress.SaveCompanyRoverToGarage([.. rover.Skip(1)]);
        run.Host.StepSeconds(3);

        run.Restart();
        run.EnterMenu();
        Assert.Equal((rover.Count - 1, rover.Count - 1), (partsAfterChange, Progress.Garage_1.Count));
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
