using R3;

namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    public static readonly TimeSpan ShopAdResetInterval = TimeSpan.FromHours(24);

    const string DailyDealsRenewal = "DailyDealsConfigTimer";

    /// <summary>What the shop sells for money. Null until it was asked for; each answer brings another property.</summary>
    public ReactiveProperty<List<ShopOfferConfig>>? ShopConfig { get; private set; }

    /// <summary>The ladder of chests that ads open. Null until it was asked for.</summary>
    public TimeUpdatingConfig<List<ShopOfferConfig>>? ShopAdConfig { get; private set; }

    public ReactiveProperty<ShopDailyDealsConfig> ShopDailyDealsConfig { get; } =
        new(new(new() { active_slots = [], slots_prices = [], slots = [] }));

    /// <summary>Null until the offers were asked for.</summary>
    public WeeklyOfferManager? WeeklyOfferManager { get; private set; }

    public Observable<ProfileRequest> GetShopConfig() =>
        Answer(Backend.ProfileGetShopConfig(), answer => ShopConfig = new(OffersIn(answer.Profile.shop_config)));

    /// <summary>Fetches the ladder of ads, which renews itself from the first answer on.</summary>
    public Observable<ProfileRequest> GetAdChestConfig() => Answer(Backend.ProfileGetAdChestConfig(), _ => ShopAdConfig ??= new(
        () => GetAdChestConfig().Select(answer =>
        {
            UpdateADCounter(answer.Profile);
            return OffersIn(answer.Profile.ad_block_shop);
        }),
        ShopAdResetInterval));

    /// <summary>Brings the deals of the day, now and when the next ones come.</summary>
    public Observable<ProfileRequest> GetDailyDealsConfig() => Answer(Backend.ProfileGetDailyDealsConfig(), answer =>
    {
        if (answer.Profile.daily_deals_config is not { } deals) return;
        // An open shop asks for the badges as soon as it hears of the deals.
        foreach (var slot in deals.slots) DailyDealsNotifiers.TryAdd(slot.ID!, new DailyDealsNotifier(this, slot.ID!));
        ShopDailyDealsConfig.Value = new(deals);
        TimeManager.Instance.RegisterNewTimer(DailyDealsRenewal, ShopDailyDealsConfig.Value.CompleteTime, () => GetDailyDealsConfig());
    });

    public Observable<ProfileRequest> GetWeeklyOfferConfig() => Answer(Backend.ProfileGetWeeklyOfferConfig(), answer =>
    {
        if (answer.Profile.weekly_offer_config is not { } offers) return;
        WeeklyOfferManager = new(offers);
        OffersNotifiers["weekly_offer"] = WeeklyOfferManager.Notifier;
    });

    /// <summary>Tells that the player has bought a weekly offer.</summary>
    public void UpdateWeeklyOffer(string offerId) =>
        Answer(Backend.ProfileWeeklyOfferUpdate(offerId), answer => WeeklyOfferManager?.TakeOver(answer.Profile.weekly_offer_config));

    void StopRenewals()
    {
        ShopAdConfig?.Dispose();
        TimeManager.Instance.ClearAllTimers();
    }

    static List<ShopOfferConfig> OffersIn(List<SubclassDropReward>? offers) =>
        offers?.ConvertAll(offer => new ShopOfferConfig(offer)) ?? [];
}
