using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game;

/// <summary>Signs the player in and takes over the progress.</summary>
public sealed class LoadProgressCommand : StartupCommand
{
    protected override async Task Load()
    {
        var screen = GameManager.Instance.LoadingScreen;
        screen.SetLoadingText("Loading user progress");
        var cloud = await Session.Within(LocalServices.Instance.Cloud);
        if (cloud.ProfilesState == ProfilesState.TooNew) await StopForUpdate();
        await Session.Within(LocalServices.Instance.ReportDamage(cloud.ProfilesState));
        if (await Backend.Login() is not { Profile: var profile })
        {
            await Never;
            return;
        }
        await StopIfOutdated(profile.int_app_version);
        CoreData.BasicUserProgress = new(profile);
        screen.SetUserIdText("User:" + profile.ID);
        _ = App.Work.Run(cloud.CopyProfiles);
        App.Preferences.SaveWithCopy();
    }
}
