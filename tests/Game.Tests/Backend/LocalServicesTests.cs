using Dunetrekka.Contract;
using Dunetrekka.LocalCloud;
using Dunetrekka.LocalCloud.Tests;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Backend;

/// <summary>The real client talks to the services within the program.</summary>
public class LocalServicesTests
{
    [Fact]
    public void An_operation_whose_answer_is_lost_is_sent_again_and_done_once()
    {
        using var content = new SmallContent();
        using var run = new TestRun();
        using var cloud = new Cloud(new(content.Folder, Path.Combine(run.DataFolder, "profiles.db"), App.Time.Real, new(1), App.Log.Info));
        var secret = "";
        Web.AnswerWith(async request =>
        {
            var body = request.Content == null ? "" : await request.Content.ReadAsStringAsync();
            if (request.Headers.Authorization != null)
                Assert.Equal(RequestSignature.Of(request, body, secret), RequestSignature.In(request));
            var response = await cloud.Answer(request);
            var reply = await response.Content.ReadAsStringAsync();
            if (reply.Contains("SecretKey")) secret = (string)JObject.Parse(reply).SelectToken("$..SecretKey")!;
            return response;
        });
        BackendSettings.InitConfigUrl("https://storage.localhost/config/v14-prod.json");
        run.Host.ResultOf(GraphQL.GetConfig());

        var player = Ask("profile_login(Device:`d`, Version:`1.5.1`, Api:`v14-prod`)");
        Assert.Equal(100, player.wallet![0].count);
        cloud.Faults.Add(Fault.LostReply, "profile_use_checkpint");
        for (var i = 0; i < 2; i++) Ask($"profile_use_checkpint(ID:`{player.ID}`)");
        Assert.Equal(4, Ask($"profile_use_refuel(ID:`{player.ID}`)").wallet![1].count);

        Profile Ask(string operation)
        {
            var text = $$"""
                mutation { Profile: {{operation}} { ID wallet { ...money } } }
                fragment money on SubclassCurrencyOut { ID count }
                """;
            return run.Host.ResultOf(GraphQL.Request(text, Reports.None, new ProfileRequest()))!.Profile;
        }
    }

    [Fact]
    public void A_refused_time_is_corrected_by_the_services_own_clock()
    {
        using var run = new TestRun(() => _ = LocalServices.Instance);
        run.Host.ResultOf(LocalServices.Instance.Cloud).Faults.Add(Fault.RefusedTime, "profile_login");
        run.Host.ResultOf(Game.Backend.LoadConfig());
        Assert.NotNull(run.Host.ResultOf(Game.Backend.Login()));
        Assert.Equal(App.Time.UtcNow, SigningDateTime.Get(), TimeSpan.FromMilliseconds(1));
    }

    [Fact]
    public void Services_that_could_not_start_begin_with_a_later_request()
    {
        var inTheWay = "";
        using var run = new TestRun(() =>
        {
            inTheWay = Directory.CreateDirectory(Path.Combine(App.Setup.DataFolder, "profiles.db")).FullName;
            _ = LocalServices.Instance;
        });
        Assert.ThrowsAny<Exception>(() => run.Host.ResultOf(Game.Backend.LoadConfig()));
        Directory.Delete(inTheWay);
        Assert.NotEmpty(run.Host.ResultOf(Game.Backend.LoadConfig()));
    }
}
