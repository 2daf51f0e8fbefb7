using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

/// <summary>Single calls to the online services.</summary>
partial class DebugOptions
{
    const string Server = "Client/Server", Config = "Config";

    [Display(GroupName = Server, Order = 4)]
    public void GetAdChestConfig() => Progress?.ShopAdConfig?.UpdateNow(scheduleAfter: true);

    [Display(GroupName = Server, Order = 4)]
    public Task? GetAdChestReward() => Progress?.GetAdChestReward("ad_1");

    [Display(GroupName = Config)]
    public Task? GetDailyDealsConfig() => Progress is null ? null : Backend.ProfileGetDailyDealsConfig();

    [Display(GroupName = Config)]
    public Task? GetWeeklyOfferConfig() => Progress is null ? null : Backend.ProfileGetWeeklyOfferConfig();

    [Display(GroupName = Config)]
    public Task? GetAgendasConfig() => Progress is null ? null : Backend.ProfileGetAgendasConfig();

    [Display(GroupName = Config)]
    public void GetFarmingMissionsConfig() => Progress?.GetFarmingMissionsConfig();

    [Display(GroupName = "Debug")]
    public Task? AddWatchedTime() => Progress is null ? null : Backend.ProfileAddWatchedTime("test", App.Time.UtcNow);

    public async Task GetWeeklyOffers()
    {
        if (Progress != null && await Backend.ProfileGetWeeklyOfferConfig() is { } answer)
            Progress?.WeeklyOfferManager?.AvailableOffers.Value = answer.Profile.weekly_offer_config?.active_slots;
    }

    /// <summary>A date to come, such as 2040-01-11, brings back the bells and the wheel; empty for the real end.</summary>
    public string SeasonEnd
    {
        get => App.Preferences.GetText(PrefsPresets.SeasonEnd);
        set => App.Preferences.Set(PrefsPresets.SeasonEnd, value);
    }

    public void GetShopConfig() => Progress?.GetShopConfig();

    /// <summary>Brings back today's free bells.</summary>
    public void RefreshAdBells()
    {
        App.Preferences.Delete(PrefsPresets.NotifiedOffers + AdBellsOfferManager.OfferAdBellsID + AdBellsOfferManager.FreePrefix);
        Progress?.AdBellsOfferManager.UpdateHasAdBells();
    }
}
