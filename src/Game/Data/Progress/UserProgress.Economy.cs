using R3;

namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    static readonly CurrencyItem UpdateReward = new(100, CurrencyTypes.CRYSTALS);

    public void ExchangeCurrency(string id)
    {
        var offer = CurrExchangeManager.Instance.GetGameItemByID(id);
        CurrencyManager.AddCurrency(offer.BuyCurrency * -1, updateBar: false);
        CurrencyManager.AddCurrency(offer.GameCurrency, updateBar: false);
        Answer(Backend.ProfileExchangeCurrency(id),
            answer => CheckWalletClientServerDesync(nameof(ExchangeCurrency), answer.profileAndRewardResponse.profile.wallet));
    }

    /// <summary>Collects the reward of a stage of the star road.</summary>
    public Observable<ProfileAndRewardResponse> GetStarroadReward(int stars) =>
        Answer(Backend.ProfileGetStarroadReward(stars), answer => PassStage(OpenedStarsRewards.Value, stars, answer));

    /// <summary>The same for what the star pass adds.</summary>
    public Observable<ProfileAndRewardResponse> GetStarroadPremReward(int stars) =>
        Answer(Backend.ProfileGetStarroadPremReward(stars), answer => PassStage(OpenedStarsPremRewards.Value, stars, answer));

    /// <summary>Buys a daily deal; null when it isn't on sale.</summary>
    public Observable<ProfileAndRewardResponse>? GetDailyDealsReward(string dealId) =>
        ShopDailyDealsConfig.Value.ActiveSlots.Contains(dealId)
            ? Answer(Backend.ProfileGetDailyDealsReward(dealId), answer =>
            {
                var deals = ShopDailyDealsConfig.Value;
                if (deals.ActiveSlots.Remove(dealId)) ShopDailyDealsConfig.ForceNotify();
                ApplyProfileAndResponseReward(answer, updateBar: false);
                if (deals.SlotPrices.TryGetValue(dealId, out var price)) CurrencyManager.AddCurrency(price * -1, updateBar: true);
                CheckBalances(nameof(GetDailyDealsReward), answer);
            })
            : null;

    /// <param name="partPackIds">An id for each pack.</param>
    public Observable<ProfileAndRewardResponse> GetPartPacksReward(List<string> partPackIds)
    {
        foreach (var id in partPackIds)
        {
            var pack = PartPacksManager.Instance.GetGameItemByID(id);
            var price = OpenedPackHistory.Value.Contains(id) ? pack.OtherPrice : pack.FirstPrice;
            foreach (var (currency, amount) in price.CurrencyItems) CurrencyManager.AddCurrency(new(-amount, currency), updateBar: false);
        }
        return Answer(Backend.ProfileGetPartPacksReward(partPackIds), answer =>
        {
            OpenedPackHistory.Value = answer.profileAndRewardResponse.profile.opened_pack_history ?? [];
            ApplyProfileAndResponseReward(answer, updateBar: false);
            CheckBalances(nameof(GetPartPacksReward), answer);
        });
    }

    /// <summary>Buys a pack of parts that the player lacks.</summary>
    /// <param name="updateBar">Whether the counters on the screen follow the rewards at once.</param>
    public Observable<ProfileAndRewardResponse> GetSpecialPartPacksReward(string partPackId, bool updateBar)
    {
        if (PartPacksManager.Instance.GetGameItemByID(partPackId).FirstPrice.FirstCurrency is { } price)
            CurrencyManager.AddCurrency(price * -1, updateBar: true);
        return Answer(Backend.ProfileGetSpecialPartPacksReward(partPackId), answer =>
        {
            ApplyProfileAndResponseReward(answer, updateBar);
            OpenedPackHistory.Value = answer.profileAndRewardResponse.profile.opened_pack_history ?? [];
            CheckBalances(nameof(GetSpecialPartPacksReward), answer);
        });
    }

    /// <summary>Collects what the player has won in tournaments that are over, if anything.</summary>
    public Observable<ProfileAndRewardResponse> GetFarmingTournamentReward(bool updateBar) =>
        Answer(Backend.ProfileGetFarmingTournamentReward(), answer =>
        {
            ApplyProfileAndResponseReward(answer, updateBar);
            CheckWalletClientServerDesync(nameof(GetFarmingTournamentReward), answer.profileAndRewardResponse.profile.wallet);
        });

    /// <summary>Collects the reward for this version of the game; null when that was done before.</summary>
    public Observable<ProfileAndRewardResponse>? GetUpdateReward()
    {
        if (OpenedUpdateRewards.Value.Contains(CoreData.INT_APP_VERSION)) return null;
        CurrencyManager.AddCurrency(UpdateReward, updateBar: false);
        OpenedUpdateRewards.Value.Add(CoreData.INT_APP_VERSION);
        return Answer(Backend.ProfileGetUpdateReward(),
            answer => CheckWalletClientServerDesync(nameof(GetUpdateReward), answer.profileAndRewardResponse.profile.wallet));
    }

    /// <summary>Takes over what the services know as bought.</summary>
    public void UpdateAllInApps(List<string> allInApps) => AllInApps.Value = allInApps;

    void PassStage(List<int> passed, int stars, ProfileAndRewardResponse answer)
    {
        if (passed.Contains(stars)) return;
        passed.Add(stars);
        ApplyProfileAndResponseReward(answer, updateBar: false);
        UpdateAvailablePartPacks(answer.profileAndRewardResponse.profile.available_part_packs ?? []);
        CheckBalances(nameof(GetStarroadReward), answer);
    }

    void CheckBalances(string methodName, ProfileAndRewardResponse answer)
    {
        var profile = answer.profileAndRewardResponse.profile;
        CheckWalletClientServerDesync(methodName, profile.wallet);
        CheckPartCardsClientServerDesync(methodName, profile.part_cards);
    }
}
