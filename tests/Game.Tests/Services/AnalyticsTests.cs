using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Dunetrekka.Game.AnalyticsManager;
using static Dunetrekka.Game.Tests.Outside;

namespace Dunetrekka.Game.Tests;

public class AnalyticsTests
{
    [Fact]
    public void Every_start_is_a_session_and_only_one_is_the_first()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Restart();
        run.EnterMenu();

        Assert.Equal(
            ["NewSession", "FirstStart", "ConvData", "NewSession", "ConvData"],
            from line in run.Events() where (string?)line["service"] == "analytics" && line["WindowID"] is null select (string?)line["name"]);
        Assert.Equal(
            "time service name UserID GameVersion IDFA Device OS SystemMemorySize GraphicsMemorySize InstallerName InstallMode",
            string.Join(' ', run.Events("FirstStart")[0].Properties().Select(key => key.Name)));
    }

    [Fact]
    public void Events_have_their_names_keys_and_types()
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = run.Events().Count;
        var endless = GameLocationsManager.Instance.GetAllSortedLocations()[0].FarmingMission!.ID;

        TrackStartMission("l1_m1", 1, 2);
        TrackEndMission("l1_m1", RaceEndReason.Finish, 2.5f, 1, 2);
        TrackStartMission(endless, 1, 2);
        TrackCheckpointCrystal("m", RaceEndReason.FuelEmpty, 2.5f, 1.5f);
        TrackStartRewardAD("m", AdsPlacements.dtk2_rewarded_refuel);
        TrackUpgradePart("p", 3, 1, 2);
        TrackChangeGameMode("g");
        TrackCrystalChestBuy("l", "c", 1, 2);
        TrackAB(1, 2);
        TrackRebuildRover("m", 1, 2);
        TrackBuyXmasItem("x");
        TrackIAP("i", 4.5f, "USD", 1, 2);

        Assert.Equal("""
            StartCompanyMission {MissionID:"l1_m1",HintIsEnable:false,Coins:1,Crystals:2}
            EndCompanyMission {MissionID:"l1_m1",EndType:"Finish",Distance:2.5,Coins:1,Crystals:2}
            StartFarmingMission {MissionID:"l1_el",Coins:1,Crystals:2}
            EndCheckpointCrystal {MissionID:"m",EndType:"FuelEmpty",Distance:2.5,DistanceOfCheckpoint:1.5}
            StartRewardAD {MissionID:"m",AdZone:"dtk2_rewarded_refuel"}
            UpgradePart {RoverPartID:"p",ToLevel:3,Coins:1,Crystals:2}
            ChangeGameMode {GameModeID:"g"}
            CrystalChestBuy {PlanetID:"l",ChestID:"c",Coins:1,Crystals:2}
            IAP {iAP:"i",Price:4.5,Currency:"USD",Coins:1,Crystals:2}
            Purchases1D {item_id:"i",price:4.5,currency:"USD"}
            Purchases7D {item_id:"i",price:4.5,currency:"USD"}
            Purchases28D {item_id:"i",price:4.5,currency:"USD"}
            af_purchase {af_content_id:"i",af_content_type:"store",af_revenue:"4.5",af_currency:"USD"}
            """, string.Join('\n', run.Events().Skip(before).Select(line => $"{line["name"]} {Values(line)}")));
    }

    [Theory]
    [InlineData(ConversionKind.Organic, """{af_status:"Organic",campaign:"None",adset:"None",adgroup:"None"}""")]
    [InlineData(ConversionKind.Campaign, """{af_status:"Non-organic",campaign:"None",adset:"Dunes",adgroup:"Wheels"}""")]
    [InlineData(ConversionKind.Broken, """{af_status:"None",campaign:"None",adset:"None",adgroup:"None"}""")]
    [InlineData(ConversionKind.Empty, null)]
    public void Of_conversion_data_only_texts_count(ConversionKind kind, string? expected)
    {
        using var run = RunningGame.Start(() => Faults.Conversion = kind).EnterMenu();
        Assert.Equal(expected, run.Events("ConvData").Select(Values).SingleOrDefault());
    }

    [Fact]
    public void Purchases_count_by_the_time_since_the_first_start()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Restart(later: TimeSpan.FromDays(3));
        run.EnterMenu();
        TrackIAP("i", 1, "USD", 0, 0);
        run.Host.Wind(CoreData.InstallData.AddDays(28) - TimeManager.Instance.RealUtcTime);
        run.Host.Step();
        TrackIAP("i", 1, "USD", 0, 0);

        Assert.Equal(["Purchases7D", "Purchases28D"],
            run.Events().Select(line => (string)line["name"]!).Where(name => name.StartsWith("Purchases")));
    }

    [Fact]
    public void Services_that_fail_disturb_nobody_and_come_back()
    {
        using var run = RunningGame.Start(() => Faults.CrashDependenciesMissing = Faults.SocialNetworkFails = true).EnterMenu();
        Assert.Contains("Missing", Assert.Single(run.TakeErrors()));
        var before = run.Events().Count;
        Assert.Empty(run.Events("ActivateApp"));

        Faults.EventsCantBeWritten = true;
        TrackOpenWindow("Lost");
        run.Host.Step();
        Faults.EventsCantBeWritten = false;
        Faults.AnalyticsThrow = true;
        Faults.SocialNetworkFails = false;
        TrackIAP("i", 1, "USD", 0, 0);
        run.Host.Pause(false);
        run.Host.Step();

        Assert.Contains(nameof(EngineAnalyticsSDK), Assert.Single(run.TakeErrors()));
        Assert.Equal(["af_purchase", "Start", "ActivateApp"], run.Events().Skip(before).Select(line => (string?)line["name"]));
    }

    [Fact]
    public void A_full_record_becomes_the_one_older_file()
    {
        using var run = new TestRun(() => App.Preferences.Set(PrefsPresets.GDPRAccepted, 1));
        App.Files.Write(ServiceFiles.OlderEvents, "oldest");
        App.Files.Write(ServiceFiles.Events, new string('\n', EventLog.MostBytes - 1));
        TrackOpenWindow("Last");
        TrackOpenWindow("First");
        run.Restart();

        Assert.Equal("First", (string?)Assert.Single(run.Events())["WindowID"]);
        Assert.Equal("Last", (string?)JObject.Parse(App.Files.ReadText(ServiceFiles.OlderEvents)!)["WindowID"]);
    }

    [Fact]
    public void A_crash_leaves_a_report_and_the_newest_ten_stay()
    {
        using var run = RunningGame.Start().EnterMenu();
        for (var crash = 1; crash <= 12; crash++)
        {
            run.Host.Step();
            for (var line = 0; line <= 50; line++) App.Log.Info($"Line {line}.");
            App.Log.Crash(new InvalidOperationException($"Crash {crash}."));
        }

        run.TakeErrors();
        var reports = App.Files.List(ServiceFiles.Crashes);
        var oldest = App.Files.ReadText(reports[0]);
        Assert.Equal(10, reports.Count);
        Assert.All(
            ["Crash 3.", CoreData.APP_VERSION, "deviceId: " + App.Device.Id, "userId: ", "Line 1.", "Line 50."], part => Assert.Contains(part, oldest));
        Assert.DoesNotContain("Line 0.", oldest);
    }

    static string Values(JObject line) =>
        $"{{{string.Join(',', line.Properties().Skip(3).Select(key => $"{key.Name}:{key.Value.ToString(Formatting.None)}"))}}}";
}
