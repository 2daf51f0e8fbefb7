namespace Dunetrekka.Game;

/// <summary>The star pass on offer is new until it was shown.</summary>
public sealed class StarPassNotifier(UserProgress userProgress) : INotifier
{
    public bool HasNew => !userProgress.HasStarPass.CurrentValue
        && !userProgress.ShownOffers.Value.ContainsKey(RewardRoadManager.Instance.OfferInfo.Id);
}
