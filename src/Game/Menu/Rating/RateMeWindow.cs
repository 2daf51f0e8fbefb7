using System.Globalization;
using static Dunetrekka.Game.InGameText;

namespace Dunetrekka.Game;

/// <summary>Asks players once how they like the game. Those who do may rate it, the others may tell the support.</summary>
public static class RateMeWindow
{
    const int StarsToAsk = 15;

    static readonly IReviewService Reviews = new LocalReviewService();

    /// <summary>Whether to ask the player now. Says yes only once.</summary>
    public static bool CheckAskToRate()
    {
        if (App.Preferences.GetInt(PrefsPresets.RateMeAccepted) != 0) return false;
        if (CoreData.BasicUserProgress is not { CollectedStars.CurrentValue: >= StarsToAsk }) return false;
        App.Preferences.Set(PrefsPresets.RateMeAccepted, 2 * StarsToAsk);
        return true;
    }

    public static void AskToRateWindow()
    {
        if (!CheckAskToRate()) return;
        App.Preferences.Set(PrefsPresets.RateMeLastTimestamp, TimeManager.Instance.RealUtcTime.Ticks.ToString(CultureInfo.InvariantCulture));
        App.Preferences.Save();
        NativeAlert.Instance.Show(
            TextPresets.GetLocalization(WANT_TO_RATE_ME), OnAnswer, TextPresets.GetLocalization(YES_I_WANT_TO_RATE),
            TextPresets.GetLocalization(NO_I_DONT_WANT_TO_RATE));
    }

    static void OnAnswer(NativeAlertButton button)
    {
        if (button == NativeAlertButton.OK) Review();
        else SDKManager.Instance.Get<SupportChatSDK>()?.ShowConversation();
    }

    static async void Review()
    {
        App.Log.Info("Show native rate window");
        App.Preferences.Set(PrefsPresets.RateMeAccepted, 1);
        App.Preferences.Save();
        if (await Reviews.RequestReviewFlow() is { } info) Reviews.LaunchReviewFlow(info);
    }
}
