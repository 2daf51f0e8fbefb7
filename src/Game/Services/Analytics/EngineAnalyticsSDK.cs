using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>The record of play. Its service needs no start.</summary>
public sealed class EngineAnalyticsSDK(IEventService service) : BaseSDK, IAnalyticsSDK
{
    static readonly string[] ConversionKeys = ["af_status", "campaign", "adset", "adgroup"];

    public override void Init(bool allowIDFA) => InitSDKComplete();

    public void TrackIAP(string purchaseID, float floatPrice, string currencyCode, int coins, int crystals) =>
        SendWithWallet("IAP", coins, crystals, ("iAP", purchaseID), ("Price", floatPrice), ("Currency", currencyCode));

    public void TrackStartRewardAD(string missionID, AdsPlacements adZone) =>
        service.Send("StartRewardAD", ("MissionID", missionID), ("AdZone", adZone));

    public void TrackSuccessRewardedAD(string missionID, AdsPlacements adZone) =>
        service.Send("SuccessRewardedAD", ("MissionID", missionID), ("AdZone", adZone));

    public void TrackStartCompanyMission(string missionID, int coins, int crystals, bool hintIsEnable) =>
        SendWithWallet("StartCompanyMission", coins, crystals, ("MissionID", missionID), ("HintIsEnable", hintIsEnable));

    public void TrackEndCompanyMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) =>
        SendWithWallet("EndCompanyMission", coins, crystals, End(missionID, reason, distance));

    public void TrackStartDeliveryMission(string missionID, int coins, int crystals) =>
        SendWithWallet("StartDeliveryMission", coins, crystals, ("MissionID", missionID));

    public void TrackEndDeliveryMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) =>
        SendWithWallet("EndDeliveryMission", coins, crystals, End(missionID, reason, distance));

    public void TrackStartFarmingMission(string missionID, int coins, int crystals) =>
        SendWithWallet("StartFarmingMission", coins, crystals, ("MissionID", missionID));

    public void TrackStartOtherMission(string missionID, int coins, int crystals) =>
        SendWithWallet("StartOtherMission", coins, crystals, ("MissionID", missionID));

    public void TrackEndFarmingMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) =>
        SendWithWallet("EndFarmingMission", coins, crystals, End(missionID, reason, distance));

    public void TrackEndOtherMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) =>
        SendWithWallet("EndOtherMission", coins, crystals, End(missionID, reason, distance));

    public void TrackCheckpointCrystal(string missionID, RaceEndReason reason, float distance, float checkpointDistance) =>
        service.Send("EndCheckpointCrystal", [.. End(missionID, reason, distance), ("DistanceOfCheckpoint", checkpointDistance)]);

    public void TrackFirstStart(
        string userID, string version, string IDFA, string deviceModel, string os, string systemMemorySize, string graphicsMemorySize,
        string installerName, string installMode) => service.Send(
        "FirstStart", ("UserID", userID), ("GameVersion", version), ("IDFA", IDFA), ("Device", deviceModel), ("OS", os),
        ("SystemMemorySize", systemMemorySize), ("GraphicsMemorySize", graphicsMemorySize), ("InstallerName", installerName),
        ("InstallMode", installMode));

    public void TrackNewSession(int session_count, string userID) =>
        service.Send("NewSession", ("SessionCount", session_count), ("UserID", userID));

    public void TrackOpenWindow(string windowID) => service.Send("OpenWindow", ("WindowID", windowID));

    public void TrackUpgradePart(string roverPartID, int toLevel, int coins, int crystals) =>
        SendWithWallet("UpgradePart", coins, crystals, ("RoverPartID", roverPartID), ("ToLevel", toLevel));

    public void TrackChangeGameMode(string gameModeID) => service.Send("ChangeGameMode", ("GameModeID", gameModeID));

    public void TrackCrystalChestBuy(string planetID, string chestID, int coins, int crystals) =>
        SendWithWallet("CrystalChestBuy", coins, crystals, ("PlanetID", planetID), ("ChestID", chestID));

    public void TrackConversionData(string conversionData)
    {
        JObject? data;
        // A text that looks like a date is a text all the same.
        var reader = new JsonTextReader(new StringReader(conversionData)) { DateParseHandling = DateParseHandling.None };
        try { data = JToken.Load(reader) as JObject; }
        catch (JsonException) { data = null; }
        service.Send("ConvData", [.. ConversionKeys.Select(key => (key, data?[key] is JValue { Value: string text } ? text : "None"))]);
    }

    void SendWithWallet(string name, int coins, int crystals, params (string, object)[] values) =>
        service.Send(name, [.. values, ("Coins", coins), ("Crystals", crystals)]);

    static (string, object)[] End(string missionID, RaceEndReason reason, float distance) =>
        [("MissionID", missionID), ("EndType", reason), ("Distance", distance)];
}
