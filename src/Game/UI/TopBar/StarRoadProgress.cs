namespace Dunetrekka.Game;

/// <summary>Where the player stands on the star road.</summary>
/// <param name="LastGoal">The stars of the reward reached last.</param>
/// <param name="NextGoal">The stars of the reward to reach next.</param>
/// <param name="RewardsWaiting">Rewards that were reached but not taken.</param>
public readonly record struct StarRoadProgress(int Stars, int LastGoal, int NextGoal, int RewardsWaiting)
{
    /// <summary>How much of the way from the last goal to the next one is done.</summary>
    public float Share => NextGoal > LastGoal ? Math.Clamp((Stars - LastGoal) / (float)(NextGoal - LastGoal), 0, 1) : 1;
}
