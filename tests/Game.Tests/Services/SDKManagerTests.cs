namespace Dunetrekka.Game.Tests;

public class SDKManagerTests
{
    [Fact]
    public void A_wrapper_is_found_by_its_exact_type_once_its_start_was_asked_for_and_is_started_until_it_reports()
    {
        using var run = new TestRun();
        var (quick, slow) = (new Quick(), new Slow());
        var services = run.Create().Add(new SDKManager { SdkList = [quick, slow] });
        Assert.Null(services.Get<Quick>());

        Assert.Same(quick, services.GetSDKAnyway<Slow>());
        Assert.Null(services.Get<Slow>());
        services.InitAll(allowIDFA: true);
        services.InitAll(allowIDFA: true);

        Assert.Equal([false], quick.Starts);
        Assert.Equal([true, true], slow.Starts);
        Assert.Same(slow, services.Get<Slow>());
        Assert.Null(services.GetSDKAnyway<SupportChatSDK>());
    }

    [Fact]
    public void A_second_start_does_nothing_while_the_first_waits_for_the_players_answer()
    {
        using var run = new TestRun();
        var (first, second) = (new InitSDKCommand { AppTrackingTransparency = new Silent() }, new InitSDKCommand());
        first.Execute();
        second.Execute();

        Assert.Equal((false, true), (first.Complete, second.Complete));
        Assert.Null(SDKManager.Instance.QuorMediator);
    }

    [Fact]
    public void All_services_run_before_the_menu_shows_and_the_loading_screen_offers_help()
    {
        using var run = RunningGame.Start();
        Assert.True(run.Host.StepUntil(() => SDKManager.Instance.NativeStore is not null));
        Assert.True(GameManager.Instance.LoadingScreen.Object.Find("Support")!.ActiveInTree);

        run.EnterMenu();
        Assert.All(SDKManager.Instance.SdkList, sdk => Assert.True(sdk.IsInited));
        Assert.NotEmpty(SocialManager.Instance.UserID);
    }

    [Fact]
    public void Nothing_is_recorded_before_consent_and_a_new_consent_keeps_only_open_purchases()
    {
        const string Purchase = ServiceFiles.Purchases + "/paid.txt";
        using var run = new TestRun(GameScenes.Open);
        run.Host.StepSeconds(1);
        Assert.Empty(App.Files.List("services"));
        foreach (var file in new[] { ServiceFiles.Events, ServiceFiles.OlderEvents, ServiceFiles.Crashes + "/a", ServiceFiles.Support + "/b", Purchase })
            App.Files.Write(file, "");

        App.Scenes.FindAll<GDPRWindow>().Single().OnPolicyAgree();

        Assert.Equal([Purchase], App.Files.List("services"));
    }

    class Slow : BaseSDK
    {
        public List<bool> Starts { get; } = [];

        public override void Init(bool allowIDFA) => Starts.Add(allowIDFA);
    }

    sealed class Quick : Slow
    {
        public override void Init(bool allowIDFA)
        {
            base.Init(allowIDFA);
            InitSDKComplete();
        }
    }

    sealed class Silent : InitSDKCommand.IAppTrackingTransparency
    {
        public void RequestAuthorization(InitSDKCommand.IAppTrackingTransparency.AuthorizationResponseCallback callback) { }
    }
}
