namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    static readonly CurrencyItem UpdateReward = new(GameVersion.UpdateCrystals, CurrencyTypes.CRYSTALS);

    readonly HashSet<(int Stars, bool IsPremRoad)> askedStages = [];

    /// <summary>Pays and credits at once.</summary>
    public Task<ClaimResult> ExchangeCurrency(string id)
    {
        var offer = CurrExchangeManager.Instance.GetGameItemByID(id);
        var advance = ChangeWallet([offer.BuyCurrency * -1, offer.GameCurrency], updateBar: false);
        return Settle(Backend.ProfileExchangeCurrency(id),
            claim => CheckWalletClientServerDesync(nameof(ExchangeCurrency), claim.Profile.wallet), advance);
    }

    /// <summary>Collects the reward of a stage of the star road.</summary>
    public Task<ClaimResult> GetStarroadReward(int stars) => ClaimStage(stars, isPremRoad: false);

    /// <summary>Collects what the star pass adds to a stage of the star road.</summary>
    public Task<ClaimResult> GetStarroadPremReward(int stars) => ClaimStage(stars, isPremRoad: true);

    /// <summary>Buys a daily deal, which is paid when it is granted.</summary>
    public Task<ClaimResult> GetDailyDealsReward(string dealId) => !ShopDailyDealsConfig.Value.ActiveSlots.Contains(dealId)
        ? Task.FromResult(ClaimResult.Refused)
        : Claim(Backend.ProfileGetDailyDealsReward(dealId), book: claim =>
        {
            var deals = ShopDailyDealsConfig.Value;
            var isGone = claim.IsGranted || claim.Profile.daily_deals_config?.active_slots.Contains(dealId) == false;
            if (isGone && deals.ActiveSlots.Remove(dealId)) ShopDailyDealsConfig.ForceNotify();
            if (claim.IsGranted && deals.SlotPrices.TryGetValue(dealId, out var price)) CurrencyManager.AddCurrency(price * -1, updateBar: true);
            CheckBalances(nameof(GetDailyDealsReward), claim.Profile);
        });

    /// <param name="partPackIds">An id for each pack.</param>
    public Task<ClaimResult> GetPartPacksReward(List<string> partPackIds)
    {
        var prices = from id in partPackIds
                     let pack = PartPacksManager.Instance.GetGameItemByID(id)
                     from price in (OpenedPackHistory.Value.Contains(id) ? pack.OtherPrice : pack.FirstPrice).CurrencyItems
                     select new CurrencyItem(-price.Value, price.Key);
        var advance = ChangeWallet([.. prices], updateBar: false);
        return Settle(Backend.ProfileGetPartPacksReward(partPackIds),
            claim => OpenPacks(nameof(GetPartPacksReward), claim, updateBar: false), advance);
    }

    /// <summary>Buys a pack of parts that the player lacks.</summary>
    /// <param name="updateBar">Whether the counters on the screen follow the rewards at once.</param>
    public Task<ClaimResult> GetSpecialPartPacksReward(string partPackId, bool updateBar)
    {
        var advance = Pay(PartPacksManager.Instance.GetGameItemByID(partPackId).FirstPrice.FirstCurrency);
        return Settle(Backend.ProfileGetSpecialPartPacksReward(partPackId),
            claim => OpenPacks(nameof(GetSpecialPartPacksReward), claim, updateBar), advance);
    }

    /// <summary>Collects what the player has won in tournaments that are over; refused when there is nothing.</summary>
    public Task<ClaimResult> GetFarmingTournamentReward(bool updateBar) => Settle(Backend.ProfileGetFarmingTournamentReward(), claim =>
    {
        ApplyProfileAndResponseReward(claim.Answer, updateBar);
        CheckWalletClientServerDesync(nameof(GetFarmingTournamentReward), claim.Profile.wallet);
    });

    /// <summary>Collects the reward for this version of the game, once.</summary>
    public Task<ClaimResult> GetUpdateReward()
    {
        if (OpenedUpdateRewards.Value.Contains(CoreData.INT_APP_VERSION)) return Task.FromResult(ClaimResult.Refused);
        var advance = ChangeWallet([UpdateReward], updateBar: false);
        OpenedUpdateRewards.Value.Add(CoreData.INT_APP_VERSION);
        return Settle(Backend.ProfileGetUpdateReward(),
            claim => CheckWalletClientServerDesync(nameof(GetUpdateReward), claim.Profile.wallet), advance);
    }

    /// <summary>Takes over what the services know as bought.</summary>
    public void UpdateAllInApps(List<string> allInApps) => AllInApps.Value = allInApps;

    async Task<ClaimResult> ClaimStage(int stars, bool isPremRoad)
    {
        if (IsStarResourceGiven(stars, isPremRoad) || !askedStages.Add((stars, isPremRoad))) return ClaimResult.Refused;
        var request = isPremRoad ? Backend.ProfileGetStarroadPremReward(stars) : Backend.ProfileGetStarroadReward(stars);
        var result = await Claim(request, book: claim =>
        {
            var passedThere = isPremRoad ? claim.Profile.opened_stars_prem_rewards : claim.Profile.opened_stars_rewards;
            if (claim.IsGranted || passedThere?.Contains(stars) == true)
                (isPremRoad ? OpenedStarsPremRewards : OpenedStarsRewards).Value.Add(stars);
            UpdateAvailablePartPacks(claim.Profile.available_part_packs ?? []);
            CheckBalances(nameof(GetStarroadReward), claim.Profile);
        });
        askedStages.Remove((stars, isPremRoad));
        return result;
    }

    void OpenPacks(string methodName, ClaimResult claim, bool updateBar)
    {
        ApplyProfileAndResponseReward(claim.Answer, updateBar);
        OpenedPackHistory.Value = claim.Profile.opened_pack_history ?? [];
        CheckBalances(methodName, claim.Profile);
    }

    void CheckBalances(string methodName, Profile profile)
    {
        CheckWalletClientServerDesync(methodName, profile.wallet);
        CheckPartCardsClientServerDesync(methodName, profile.part_cards);
    }
}
