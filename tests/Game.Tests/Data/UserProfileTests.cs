namespace Dunetrekka.Game.Tests.Data;

public class UserProfileTests
{
    [Fact]
    public void Settings_are_kept_on_the_device()
    {
        using var run = new TestRun();
        var profile = new UserProfile();
        Assert.Equal((true, false, false, false, "English"),
            (profile.IsReplaysOn, profile.IsMusicMute, profile.IsEffectsMute, profile.IsVibrationActive, profile.UserLanguage));

        profile.IsReplaysOn = false;
        profile.IsMusicMute = true;
        profile.UserLanguage = "German";
        profile = new();
        Assert.Equal((false, true, false, "German"), (profile.IsReplaysOn, profile.IsMusicMute, profile.IsEffectsMute, profile.UserLanguage));
    }
}
