using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>Opens the support desk, and tells it who asks. Without a desk its buttons open nothing.</summary>
public sealed class SupportChatSDK(Func<ISupportDesk> obtainDesk) : BaseSDK, IServiceSDK
{
    const int LongestError = 250;

    ISupportDesk? desk;

    static UserProgress? Progress => CoreData.BasicUserProgress;

    public override void Init(bool allowIDFA)
    {
        try
        {
            var obtained = obtainDesk();
            obtained.Install(SDKSettings.Current.APP_ID, SDKSettings.Current.DOMAIN);
            desk = obtained;
        }
        catch (Exception error) { App.Log.Warning($"SupportChatSDK: there is no support: {error.Message}"); }
        InitSDKComplete();
    }

    public void ShowConversation(string? errorText = null) => desk?.ShowConversation(GenerateCustomData(errorText));

    public void ShowFAQ() => desk?.ShowFAQ(GenerateCustomData(null));

    public static bool IsPayingUser() => Progress?.AllInApps.Value is [_, ..];

    public static OrderedDictionary<string, object> GenerateCustomData(string? errorText)
    {
        var data = new OrderedDictionary<string, object> { ["cifs"] = GetCustomIssueFields(), ["customMetadata"] = GetMetaData(errorText) };
        if (IsPayingUser()) data["tags"] = new[] { "paying" };
        return data;
    }

    public static OrderedDictionary<string, OrderedDictionary<string, string>> GetCustomIssueFields() => new()
    {
        ["paying_user"] = new() { ["type"] = "b", ["value"] = IsPayingUser() ? "true" : "false" },
        ["player_id"] = new() { ["type"] = "singleline", ["value"] = App.Device.Id },
    };

    /// <summary>Before the login, what names the player is null, and what counts the player's things is left out.</summary>
    public static OrderedDictionary<string, object?> GetMetaData(string? errorText)
    {
        var data = new OrderedDictionary<string, object?>
        {
            ["BuildNumber"] = "prod_" + CoreData.BUILDSERVER_BUILD_NUMBER,
            ["APP_VERSION"] = CoreData.APP_VERSION,
            ["INT_APP_VERSION"] = CoreData.INT_APP_VERSION,
            ["ANDR_INT_APP_VERSION"] = CoreData.ANDR_INT_APP_VERSION,
            ["ProfileID"] = Progress?.UserID,
            ["userId"] = Progress?.UserID,
            ["DeviceID"] = App.Device.Id,
        };
        if (IsPayingUser()) data["InAppTransactionIds"] = string.Join(';', Progress!.AllInApps.Value);
        data["CurrencyCoins"] = CurrencyManager.BalanceOf(CurrencyTypes.COINS);
        data["CurrencyCrystals"] = CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS);
        data["SessionLength"] = ((float)App.Time.RealNow).ToString(CultureInfo.InvariantCulture);
        data["SessionIndex"] = Progress?.SessionIndex;
        data["ActiveCompanyMissionID"] = Progress?.ActiveCompanyMissionID.Value;
        if (Progress is not null) data["CompanyMissionsCount"] = Progress.CompanyMissions.Value.Count;
        data["ActiveFarmingMissionID"] = Progress?.ActiveFarmingMissionID.Value;
        if (Progress is not null) data["FarmingMissionsCount"] = Progress.FarmingMissions.Value.Count;
        if (!string.IsNullOrEmpty(errorText)) data["WRITE_WITH_EXCEPTION"] = errorText[..Math.Min(errorText.Length, LongestError)];
        return data;
    }
}
