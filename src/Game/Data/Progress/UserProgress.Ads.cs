namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    /// <summary>Gives what a race has brought once more.</summary>
    public async Task AdGetDoubleCurrencies(List<CurrencyItem> currencies)
    {
        if (await Backend.ProfileAdGetDoubleCurrencies(currencies) is not { } answer) return;
        foreach (var item in currencies) CurrencyManager.AddCurrency(item, updateBar: false);
        CheckWatchedAd("AdDoubleCurrencies", answer);
    }

    /// <summary>The extra for a finish, and empty when there is none.</summary>
    public async Task<CompositeResource> AdGetFinishExtraReward(string missionID, ExtraAdRewardType adRewardType)
    {
        if (await Backend.ProfileAdGetFinishExtraReward(missionID, adRewardType) is not { } answer) return new();
        ApplyProfileAndResponseReward(answer, updateBar: false);
        CheckWatchedAd(nameof(AdGetFinishExtraReward), answer);
        return SumOf(answer);
    }

    /// <summary>The content of a chest of the ladder of ads, and empty when it can't be opened.</summary>
    public async Task<CompositeResource> GetAdChestReward(string chestId)
    {
        if (await Backend.ProfileGetAdChestReward(chestId) is not { } answer) return new();
        ShopAdConfig?.UpdateNow(scheduleAfter: false);
        ApplyProfileAndResponseReward(answer, updateBar: false);
        return SumOf(answer);
    }

    /// <summary>Christmas bells, once they were booked as taken.</summary>
    public async Task<CompositeResource> GetAdBellsReward(string rewardID)
    {
        if (await Backend.ProfileGetXmasBellReward(rewardID) is not { } answer) return new();
        AdBellsOfferManager.UpdateHasAdBells();
        AdBellsOfferManager.UpdateTimer();
        ApplyProfileAndResponseReward(answer, updateBar: false);
        return SumOf(answer);
    }

    void CheckWatchedAd(string methodName, ProfileAndRewardResponse answer)
    {
        ADCounter = answer.profileAndRewardResponse.profile.ad_counter;
        CheckWalletClientServerDesync(methodName, answer.profileAndRewardResponse.profile.wallet);
    }

    static CompositeResource SumOf(ProfileAndRewardResponse answer) =>
        answer.profileAndRewardResponse.rewards.Aggregate(new CompositeResource(), (sum, reward) => sum + CompositeResource.Parse(reward));
}
