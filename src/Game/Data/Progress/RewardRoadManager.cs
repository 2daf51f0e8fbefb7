using R3;

namespace Dunetrekka.Game;

/// <summary>The star road: rewards by star count, a free one and one for owners of the star pass at each stage.</summary>
public sealed class RewardRoadManager : IConfigurableByServer
{
    /// <summary>What the ids of all star passes begin with.</summary>
    public const string PREM_PREFIX = ProductId.StarPass;

    public const string PREM_BASE_STRING = PREM_PREFIX + "1";

    /// <summary>The star pass with an extra, offered for two days.</summary>
    public const string PREM_EXTRA_STRING = PREM_PREFIX + "2";

    /// <summary>The alarm at the end of the offer of a star pass with an extra.</summary>
    public const string StarPassTimer = "StarPassTimer";

    static readonly TimeSpan ExtraOfferTime = TimeSpan.FromHours(48);

    static readonly PerRun<RewardRoadManager> instance = new(() => new());

    public static RewardRoadManager Instance => instance.Value;

    public OrderedDictionary<int, CompositeResource> StarRoadResources { get; } = [];

    public OrderedDictionary<int, CompositeResource> StarRoadResourcesPrem { get; } = [];

    /// <summary>Whether the star pass on offer is the one with the extra.</summary>
    public ReactiveProperty<bool> ExtraBonusStarPass { get; } = new();

    public int MaxStars => StarRoadResources.Keys.Max();

    /// <summary>Whether the player has got a part from the road.</summary>
    public bool IsAnyRoverPartClaimed => CoreData.BasicUserProgress is { } progress
        && StarRoadResources.Any(stage => stage.Value.RoverPartCards.Count > 0 && progress.OpenedStarsRewards.Value.Contains(stage.Key));

    /// <summary>The star counts of the last stage that the player has reached, and of the next one.</summary>
    public (int Reached, int Next) CurrentRoadStage
    {
        get
        {
            int[] stages = [.. StarRoadResources.Keys];
            var reached = stages.Count(stars => stars <= CoreData.BasicUserProgress!.CollectedStars.CurrentValue);
            return (reached == 0 ? 0 : stages[reached - 1], stages[Math.Min(reached, stages.Length - 1)]);
        }
    }

    /// <summary>
    /// The star counts of the last stage that is done with, its rewards collected, and of the one after it; then their numbers,
    /// the first stage being 0. Behind the last stage the next one is the first.
    /// </summary>
    public (int Passed, int Next, int PassedNumber, int NextNumber) BarStage
    {
        get
        {
            int[] stages = [.. StarRoadResources.Keys];
            var passed = stages.TakeWhile(IsPassed).Count();
            return (passed == 0 ? 0 : stages[passed - 1], stages[passed % stages.Length], passed - 1, passed);
        }
    }

    /// <summary>The star pass on offer, and until when; the start of 1970 when there is no end.</summary>
    public (string Id, DateTime End) OfferInfo
    {
        get
        {
            var now = TimeManager.Instance.RealUtcTime;
            var end = CoreData.BasicUserProgress!.ShownOffers.Value.GetValueOrDefault(PREM_EXTRA_STRING, now) + ExtraOfferTime;
            ExtraBonusStarPass.Value = now < end;
            return now < end ? (PREM_EXTRA_STRING, end) : (PREM_BASE_STRING, TimeManager.HumanityStartDateTime);
        }
    }

    /// <summary>Lets <see cref="ExtraBonusStarPass"/> fall when an offer that is being shown ends.</summary>
    public void WatchOfferEnd(DateTime end)
    {
        if (end != TimeManager.HumanityStartDateTime && !TimeManager.Instance.TimerIsExist(StarPassTimer))
            TimeManager.Instance.RegisterNewTimer(StarPassTimer, end, () => ExtraBonusStarPass.Value = false);
    }

    /// <summary>Rewards that are known already stay as they are.</summary>
    public void ApplyGameConfig(SubGameConfig gameConfig)
    {
        foreach (var (stars, reward) in gameConfig.RewardsRoad) StarRoadResources.TryAdd(stars, CompositeResource.Parse(reward));
        foreach (var (stars, reward) in gameConfig.RewardsRoadPrem) StarRoadResourcesPrem.TryAdd(stars, CompositeResource.Parse(reward));
    }

    static bool IsPassed(int stars)
    {
        var progress = CoreData.BasicUserProgress!;
        return stars <= progress.CollectedStars.CurrentValue && progress.OpenedStarsRewards.Value.Contains(stars)
            && (!progress.HasStarPass.CurrentValue || progress.OpenedStarsPremRewards.Value.Contains(stars));
    }
}
