namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    /// <summary>Gives what a race has brought once more.</summary>
    public Task<ClaimResult> AdGetDoubleCurrencies(List<CurrencyItem> currencies) =>
        Settle(Backend.ProfileAdGetDoubleCurrencies(currencies), claim =>
        {
            if (claim.IsGranted) ChangeWallet(currencies, updateBar: false);
            CheckWatchedAd("AdDoubleCurrencies", claim.Profile);
        });

    /// <summary>The extra for a finish.</summary>
    public Task<ClaimResult> AdGetFinishExtraReward(string missionID, ExtraAdRewardType adRewardType) => Claim(
        Backend.ProfileAdGetFinishExtraReward(missionID, adRewardType),
        book: claim => CheckWatchedAd(nameof(AdGetFinishExtraReward), claim.Profile));

    /// <summary>Opens a chest of the ladder of ads.</summary>
    public Task<ClaimResult> GetAdChestReward(string chestId) =>
        Claim(Backend.ProfileGetAdChestReward(chestId), book: _ => ShopAdConfig?.UpdateNow(scheduleAfter: false));

    /// <summary>Christmas bells. They count as taken only when they have come.</summary>
    public Task<ClaimResult> GetAdBellsReward(string rewardID) => Claim(Backend.ProfileGetXmasBellReward(rewardID), book: claim =>
    {
        if (!claim.IsGranted) return;
        if (rewardID == AdBellsOfferManager.FreeRewardID) AdBellsOfferManager.WriteFreePrefs();
        else AdBellsOfferManager.WriteAdPrefs();
        App.Preferences.Save();
        AdBellsOfferManager.UpdateHasAdBells();
        AdBellsOfferManager.UpdateTimer();
    });

    public void UpdateADCounter(Profile profile) => ADCounter = profile.ad_counter;

    void CheckWatchedAd(string methodName, Profile profile)
    {
        UpdateADCounter(profile);
        CheckWalletClientServerDesync(methodName, profile.wallet);
    }
}
