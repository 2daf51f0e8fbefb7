namespace Dunetrekka.Game;

/// <summary>Lets players rate the game without leaving it. The game never learns what they said.</summary>
public interface IReviewService
{
    /// <returns>What the launch needs; none after an error.</returns>
    Task<object?> RequestReviewFlow();

    void LaunchReviewFlow(object reviewInfo);
}
