namespace Dunetrekka.Game;

/// <summary>Lets players rate the game without leaving it. The game never learns what they said.</summary>
public interface IReviewService
{
    /// <returns>What the launch needs; none after an error.</returns>
    Task<object?> RequestReviewFlow();

    void LaunchReviewFlow(object reviewInfo);
}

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
