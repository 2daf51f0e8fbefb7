namespace Dunetrekka.Game;

/// <summary>No store stands behind it: the rating is kept among the preferences.</summary>
public sealed class LocalReviewService : IReviewService
{
    public Task<object?> RequestReviewFlow() => Task.FromResult(ServiceFaults.Current.ReviewRequestFails ? null : new object());

    public void LaunchReviewFlow(object reviewInfo) => new ReviewSheet(Keep).ShowForSession();

    static void Keep(int stars)
    {
        App.Preferences.Set(PrefsPresets.Rating, stars);
        App.Preferences.Save();
    }
}
