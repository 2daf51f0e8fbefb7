using System.Net;
using Dunetrekka.Game.Tests.Backend;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Start.Loading;

public class LoadDataTests
{
    const string Manifest = "v14-prod.json", Texts = "localization_and", Config = "game_config";

    readonly List<string> asked = [];

    /// <summary>What is answered instead of a file; null when there is no connection.</summary>
    readonly Dictionary<string, HttpResponseMessage?> answers = [];

    static UserProfile Device => CoreData.BasicUserProfile!;

    [Fact]
    public void Texts_and_configuration_are_downloaded_when_there_are_others()
    {
        using var run = Start();
        Assert.Equal([Manifest, Texts, Config], Enter(run));
        Device.LocalizationHash = Device.LocalizationHash.ToUpperInvariant();
        Device.GameConfigHash = Device.GameConfigHash.ToUpperInvariant();
        Assert.Equal([Manifest], Restart(run));

        Device.GameConfigHash = "old";
        Assert.Equal([Manifest, Config], Restart(run));
        Device.GameConfigJSON = "";
        Assert.Equal([Manifest, Config], Restart(run));
        Device.GameConfigJSON = Device.GameConfigJSON[..1000];
        Assert.Equal([Manifest, Config], Restart(run));
    }

    [Fact]
    public void Texts_that_cant_be_had_are_asked_for_again_at_the_next_start()
    {
        using var run = Start();
        answers[Texts] = new(HttpStatusCode.NotFound);
        Enter(run);
        Assert.Equal("Wheels", TextPresets.GetLocalization(InGameText.UI_WHEELS));
        Assert.Equal([Manifest, Texts], Restart(run));
    }

    [Fact]
    public void A_configuration_that_cant_be_read_leaves_the_old_one_in_place()
    {
        using var run = Start();
        Enter(run);
        var good = Device.GameConfigJSON;
        Device.GameConfigHash = "old";
        answers[Config] = FakeServices.Reply(Base64.Encode("{ \"parts_config\": 7"u8.ToArray()));
        Restart(run);
        Assert.Single(run.TakeErrors());
        Assert.Equal(("old", good), (Device.GameConfigHash, Device.GameConfigJSON));
        Assert.NotEmpty(RoverPartsManager.Instance.GetPrices("part_nitro"));
    }

    [Fact]
    public void Parts_keep_their_values_while_the_game_loads_anew()
    {
        using var run = Start();
        Enter(run);
        GameModeManager.Instance.SetGameState(TO_MAIN_MENU_WITH_PROGRESS_RESET);
        Assert.True(run.Host.StepUntil(() =>
        {
            Assert.NotEqual(0, RoverPartsManager.Instance.GetCurrentPropertyValue("part_terra_wheel_basic", RoverPartProperties.Power));
            return GameModeManager.Instance.State == WAITING_RUN;
        }));
    }

    [Theory]
    [InlineData("", HttpStatusCode.InternalServerError, "Fatal Error with code: 500")]
    [InlineData("""{ "locations": { "l99": {} } }""", HttpStatusCode.OK, "GameLocationsManager.ApplyGameConfig: not found key l99")]
    public void Without_a_sound_configuration_the_game_ends_and_tells_why(string config, HttpStatusCode status, string reason)
    {
        using var run = Start();
        answers[Config] = FakeServices.Reply(Base64.Encode(config, System.Text.Encoding.UTF8), status);
        run.Host.StepSeconds(3);
        Assert.Contains(run.TakeErrors(), error => error.Contains(reason));
        PressButton(run, "OK");
        Assert.True(App.IsQuitting);
    }

    [Theory]
    [InlineData(Manifest)]
    [InlineData(Texts)]
    [InlineData(Config)]
    public void A_lost_connection_waits_for_the_player(string file)
    {
        using var run = Start();
        answers[file] = null;
        run.Host.StepSeconds(5);
        Assert.Equal(TO_MAIN_MENU_FROM_LOADER, GameModeManager.Instance.State);
        answers.Clear();
        PressButton(run, "Retry");
        Enter(run);
    }

    [Theory]
    [InlineData(151, true)]
    [InlineData(152, false)]
    public void Nobody_gets_in_with_an_outdated_game(int newest, bool mayEnter)
    {
        using var run = Start();
        var manifest = $$"""
            {"appsyncHost":"api.appsync-api.local-1.backend.localhost","cognitoIdentityPoolId":"local-1:0","localizationUrl":"localization",
            "gameConfigBUrl":"game_config","intAppVersion":{{newest}}}
            """;
        answers[Manifest] = FakeServices.Reply(manifest);
        run.Host.StepSeconds(10);
        Assert.Equal(mayEnter, GameModeManager.Instance.State == WAITING_RUN);
        if (mayEnter) return;

        run.Press("Update");
        Assert.EndsWith("/store/apps/details?id=com.quorvale.dtk2.gplay", run.Host.OpenedLinks.Single().ToString());
        run.Host.Press(Key.Escape);
        run.Press("OK");
        Assert.True(App.IsQuitting);
    }

    TestRun Start() => RunningGame.Start(() =>
    {
        _ = LocalServices.Instance;
        Web.AnswerWith(Answer);
    });

    async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
    {
        var file = request.RequestUri!.Segments[^1];
        if (request.Method == HttpMethod.Get) asked.Add(file);
        if (!answers.TryGetValue(file, out var answer)) return await (await LocalServices.Instance.Cloud).Answer(request);
        return answer ?? throw new HttpRequestException("No connection");
    }

    List<string> Restart(TestRun run)
    {
        asked.Clear();
        run.Restart();
        return Enter(run);
    }

    /// <summary>What was downloaded on the way into the menu.</summary>
    List<string> Enter(TestRun run)
    {
        run.EnterMenu();
        answers.Clear();
        return asked;
    }

    static void PressButton(TestRun run, string text)
    {
        var dialog = UIManager.Instance.GetWindowByType(UiWindows.NoInternetWindow)!;
        var pressed = dialog.Object.GetAllBelow<CustomButton>().First(button => button.IsRunning && button.Text == text);
        run.Host.Click(pressed.Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
    }
}
