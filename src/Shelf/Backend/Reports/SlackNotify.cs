using System.Net;
using System.Net.Http.Headers;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Tells the makers of an error, in their chat.</summary>
public static class SlackNotify
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    public static async Task SendErrorDataNoExcept(string message)
    {
        var body = JsonConvert.SerializeObject(new { text = $"{ProductId.Package}\n{message}" });
        Logging.Logger.Log("Try to send slack notify: " + body);
        Logging.Logger.Log(await Send(body) ? "Slack notify sended" : "Slack notify NOT sended");
    }

    static async Task<bool> Send(string body)
    {
        if (BackendSettings.SlackErrorChanelWebHook == "") return false;
        var request = new HttpRequestMessage(HttpMethod.Post, BackendSettings.SlackErrorChanelWebHook)
        {
            Content = new StringContent(body, new MediaTypeHeaderValue("application/json")),
        };
        try
        {
            using var response = await Web.Send(request, patience);
            return response.StatusCode < HttpStatusCode.BadRequest;
        }
        catch (HttpRequestException) { return false; }
    }
}
