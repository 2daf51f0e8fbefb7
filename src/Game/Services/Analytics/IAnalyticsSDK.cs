namespace Dunetrekka.Game;

/// <summary>Hears of what the player does, also before it was started. What a wrapper doesn't implement, it ignores.</summary>
public interface IAnalyticsSDK
{
    void TrackIAP(string purchaseID, float floatPrice, string currencyCode, int coins, int crystals) { }
    void TrackStartRewardAD(string missionID, AdsPlacements adZone) { }
    void TrackSuccessRewardedAD(string missionID, AdsPlacements adZone) { }
    void TrackStartCompanyMission(string missionID, int coins, int crystals, bool hintIsEnable) { }
    void TrackEndCompanyMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) { }
    void TrackStartDeliveryMission(string missionID, int coins, int crystals) { }
    void TrackEndDeliveryMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) { }
    void TrackStartFarmingMission(string missionID, int coins, int crystals) { }
    void TrackStartOtherMission(string missionID, int coins, int crystals) { }
    void TrackEndFarmingMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) { }
    void TrackEndOtherMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) { }
    void TrackCheckpointCrystal(string missionID, RaceEndReason reason, float distance, float checkpointDistance) { }

    void TrackFirstStart(
        string userID, string version, string IDFA, string deviceModel, string os, string systemMemorySize, string graphicsMemorySize,
        string installerName, string installMode)
    { }

    void TrackNewSession(int session_count, string userID) { }
    void TrackAB(int abIdx, int value) { }
    void TrackOpenWindow(string windowID) { }
    void TrackRebuildRover(string missionID, int dragCount, int rotateCount) { }
    void TrackUpgradePart(string roverPartID, int toLevel, int coins, int crystals) { }
    void TrackChangeGameMode(string gameModeID) { }
    void TrackCrystalChestBuy(string planetID, string chestID, int coins, int crystals) { }
    void TrackConversionData(string conversionData) { }
    void TrackBuyXmasItem(string itemID) { }
}
