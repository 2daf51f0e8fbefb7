using System.Net;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Shelf;

public class SlackNotifyTests
{
    public static TheoryData<string, HttpStatusCode?, string> Outcomes => new()
    {
        { "https://hook.test/a", HttpStatusCode.OK, "Slack notify sended" },
        { "https://hook.test/a", HttpStatusCode.Gone, "Slack notify NOT sended" },
        { "https://hook.test/a", null, "Slack notify NOT sended" },
        { "", HttpStatusCode.OK, "Slack notify NOT sended" },
    };

    [Theory]
    [MemberData(nameof(Outcomes))]
    public void A_note_goes_out_or_the_log_says_that_it_did_not(string hook, HttpStatusCode? answer, string outcome)
    {
        using var run = new TestRun();
        var lines = new List<string>();
        App.Log.Written += (_, text) => lines.Add(text);
        BackendSettings.Services = new() { SlackErrorChanelWebHook = hook };
        var sent = "";
        Web.AnswerWith(async request =>
        {
            sent = await request.Content!.ReadAsStringAsync();
            if (answer == null) await Task.Delay(TimeSpan.FromDays(1), App.Time.Real);
            return new(answer!.Value);
        });

        var notify = SlackNotify.SendErrorDataNoExcept("He said \"no\"\nand left");
        run.Host.StepSeconds(1.1);
        Assert.True(notify.IsCompletedSuccessfully);
        Assert.Equal(outcome, lines[^1]);
        if (hook != "") Assert.Equal("com.quorvale.dtk2.gplay\nHe said \"no\"\nand left", (string?)JObject.Parse(sent)["text"]);
    }
}
