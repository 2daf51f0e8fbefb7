using Newtonsoft.Json.Linq;
using static Dunetrekka.Game.Tests.Outside;

namespace Dunetrekka.Game.Tests;

public class SupportTests
{
    static TextInput Field => OpenScreen!.Object.GetBelow<TextInput>()!;

    static string Status => OpenScreen!.Object.GetAllBelow<Label>().Single(label => label.Object.Name == "Status").Text;

    [Fact]
    public void The_error_dialog_leads_to_a_message_before_any_login_and_the_text_stays_until_it_is_saved()
    {
        const string Written = "It says <b>no</b>, and no, and no, and no, and no, and no, and no, and no again";
        using var run = RunningGame.Start();
        run.Host.Step(3);
        _ = Game.Backend.MockFatalError(new string('x', 300), "");
        LoadScope.RenewSession();
        run.Press("Support");
        Assert.Single(run.TakeErrors());
        run.Choose("Save");
        Assert.Equal(Words(ServiceText.SUPPORT_EMPTY), Status);

        run.Host.Click(Field.Object.Rect!.WorldCenter);
        App.Input.Type(Written);
        Faults.SupportCantSave = true;
        run.Choose("Save");
        Assert.Equal((Words(ServiceText.SUPPORT_NOT_SAVED), Written), (Status, Field.Text));

        run.Host.Press(Key.Escape);
        LoadScope.RenewSession();
        run.Press("Support");
        run.Host.StepSeconds(0.5);
        Assert.Equal(Written, Field.Text);
        Assert.True(Field.Label!.Rect.WorldArea.Max.Y < Field.Object.Rect!.WorldArea.Max.Y);

        Faults.SupportCantSave = false;
        App.Input.Type("!");
        run.Choose("Save");
        run.Choose("Save");
        var file = Assert.Single(App.Files.List(ServiceFiles.Support));
        Assert.EndsWith(App.Files.PathOf(file), Status);
        var saved = JObject.Parse(App.Files.ReadText(file)!);
        var about = saved["customData"]!["customMetadata"]!;
        Assert.Equal(Written + "!", (string?)saved["message"]);
        Assert.Equal(250, ((string)about["WRITE_WITH_EXCEPTION"]!).Length);
        Assert.Equal(
            ["ProfileID", "userId", "SessionIndex", "ActiveCompanyMissionID", "ActiveFarmingMissionID"],
            from JProperty key in about where key.Value.Type == JTokenType.Null select key.Name);
        Assert.All([about["CompanyMissionsCount"], about["FarmingMissionsCount"], about["InAppTransactionIds"], saved["customData"]!["tags"]], Assert.Null);

        run.Host.Press(Key.Escape);
        Assert.Equal((null, ""), (OpenScreen, SupportScreen.Draft));
        Assert.True(App.Scenes.FindAll<NoInternetWindow>().Single().IsActive);
    }

    [Fact]
    public void Who_has_paid_is_marked_with_all_products()
    {
        using var run = RunningGame.Start().EnterMenu();
        CoreData.BasicUserProgress!.UpdateAllInApps(["b", "a"]);

        var data = JObject.FromObject(SupportChatSDK.GenerateCustomData(""));

        Assert.Equal(("paying", "true"), ((string?)data["tags"]!.Single(), (string?)data["cifs"]!["paying_user"]!["value"]));
        Assert.Equal(("b;a", 1),
            ((string?)data["customMetadata"]!["InAppTransactionIds"], (int)data["customMetadata"]!["CompanyMissionsCount"]!));
        Assert.Null(data["customMetadata"]!["WRITE_WITH_EXCEPTION"]);
    }

    [Fact]
    public void Without_a_desk_nothing_opens()
    {
        using var run = new TestRun(() => Faults.SupportIsMissing = true);
        var support = SDKManager.Instance.GetSDKAnyway<SupportChatSDK>()!;
        support.ShowFAQ();
        Assert.Equal((true, null), (support.IsInited, OpenScreen));
    }
}
