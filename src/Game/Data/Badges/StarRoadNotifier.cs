namespace Dunetrekka.Game;

/// <summary>How many rewards of the star road wait.</summary>
public sealed class StarRoadNotifier(UserProgress userProgress) : INotifier
{
    public int TargetsCount
    {
        get
        {
            var road = RewardRoadManager.Instance;
            var free = CountWaiting(road.StarRoadResources.Keys, userProgress.OpenedStarsRewards.Value);
            return userProgress.HasStarPass.CurrentValue
                ? free + CountWaiting(road.StarRoadResourcesPrem.Keys, userProgress.OpenedStarsPremRewards.Value)
                : free;
        }
    }

    int CountWaiting(IEnumerable<int> stages, List<int> collected) =>
        stages.Count(stars => stars <= userProgress.CollectedStars.CurrentValue && !collected.Contains(stars));
}
