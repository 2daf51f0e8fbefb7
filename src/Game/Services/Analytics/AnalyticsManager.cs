namespace Dunetrekka.Game;

/// <summary>Tells every analytics wrapper what the player does. Coins and crystals are the balances at that moment.</summary>
public sealed class AnalyticsManager : MBSingletonDD<AnalyticsManager>
{
    public static bool IsAnalyticsActive => true;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public static void TrackNewSession() => ProcessAllSDKs(sdk => sdk.TrackNewSession(Progress.SessionIndex, Progress.UserID));

    /// <summary>A desktop has neither an advertising id nor an installer, and doesn't tell the size of its graphics memory.</summary>
    public static void TrackFirstStart() => ProcessAllSDKs(sdk => sdk.TrackFirstStart(
        Progress.UserID, CoreData.APP_VERSION, IDFA: "", App.Device.Model, App.Device.System, $"{App.Device.MegabytesOfMemory}",
        graphicsMemorySize: "0", installerName: "", installMode: "Unknown"));

    public static void TrackStartMission(string missionID, int coins, int crystals)
    {
        var mission = GameMissionsManager.Instance.GetGameItemByID(missionID);
        ProcessAllSDKs(
            mission.IsCampaignMission() ? sdk => sdk.TrackStartCompanyMission(missionID, coins, crystals, hintIsEnable: false)
            : mission.IsDeliveryMission() ? sdk => sdk.TrackStartDeliveryMission(missionID, coins, crystals)
            : mission.IsFarmingMission() ? sdk => sdk.TrackStartFarmingMission(missionID, coins, crystals)
            : sdk => sdk.TrackStartOtherMission(missionID, coins, crystals));
    }

    public static void TrackEndMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals)
    {
        var mission = GameMissionsManager.Instance.GetGameItemByID(missionID);
        ProcessAllSDKs(
            mission.IsCampaignMission() ? sdk => sdk.TrackEndCompanyMission(missionID, reason, distance, coins, crystals)
            : mission.IsDeliveryMission() ? sdk => sdk.TrackEndDeliveryMission(missionID, reason, distance, coins, crystals)
            : mission.IsFarmingMission() ? sdk => sdk.TrackEndFarmingMission(missionID, reason, distance, coins, crystals)
            : sdk => sdk.TrackEndOtherMission(missionID, reason, distance, coins, crystals));
    }

    public static void TrackIAP(string purchaseID, float floatPrice, string currencyCode, int coins, int crystals) =>
        ProcessAllSDKs(sdk => sdk.TrackIAP(purchaseID, floatPrice, currencyCode, coins, crystals));

    public static void TrackStartRewardAD(string missionID, AdsPlacements adZone) =>
        ProcessAllSDKs(sdk => sdk.TrackStartRewardAD(missionID, adZone));

    public static void TrackSuccessRewardedAD(string missionID, AdsPlacements adZone) =>
        ProcessAllSDKs(sdk => sdk.TrackSuccessRewardedAD(missionID, adZone));

    public static void TrackOpenWindow(string windowID) => ProcessAllSDKs(sdk => sdk.TrackOpenWindow(windowID));

    public static void TrackRebuildRover(string missionID, int dragCount, int rotateCount) =>
        ProcessAllSDKs(sdk => sdk.TrackRebuildRover(missionID, dragCount, rotateCount));

    /// <param name="toLevel">Counted from 1.</param>
    public static void TrackUpgradePart(string roverPartID, int toLevel, int coins, int crystals) =>
        ProcessAllSDKs(sdk => sdk.TrackUpgradePart(roverPartID, toLevel, coins, crystals));

    public static void TrackConversionData(string conversionData) => ProcessAllSDKs(sdk => sdk.TrackConversionData(conversionData));

    public static void TrackCheckpointCrystal(string missionID, RaceEndReason reason, float distance, float checkpointDistance) =>
        ProcessAllSDKs(sdk => sdk.TrackCheckpointCrystal(missionID, reason, distance, checkpointDistance));

    public static void TrackCrystalChestBuy(string planetID, string chestID, int coins, int crystals) =>
        ProcessAllSDKs(sdk => sdk.TrackCrystalChestBuy(planetID, chestID, coins, crystals));

    public static void TrackAB(int abIdx, int value) => ProcessAllSDKs(sdk => sdk.TrackAB(abIdx, value));

    public static void TrackChangeGameMode(string gameModeID) => ProcessAllSDKs(sdk => sdk.TrackChangeGameMode(gameModeID));

    public static void TrackBuyXmasItem(string itemID) => ProcessAllSDKs(sdk => sdk.TrackBuyXmasItem(itemID));

    /// <summary>A wrapper that fails disturbs neither the others nor the game.</summary>
    static void ProcessAllSDKs(Action<IAnalyticsSDK> func)
    {
        foreach (var sdk in SDKManager.Instance.GetAnalyticsSDKs())
        {
            try { func(sdk); }
            catch (Exception error) { App.Log.Error($"AnalyticsManager: {sdk.GetType().Name}: {error}"); }
        }
    }
}
