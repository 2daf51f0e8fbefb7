using System.Net;

namespace Dunetrekka.LocalCloud;

/// <summary>The game's online services, within its own process. Requests are carried out one by one, as they come.</summary>
public sealed class Cloud : IDisposable
{
    readonly TimeProvider time;
    readonly Database database;
    readonly PublicFiles files;
    readonly Receipts receipts;
    readonly Api api;

    public Cloud(CloudSetup setup)
    {
        time = setup.Time;
        var content = new GameContent(setup.Content);
        database = Database.Open(setup.Profiles, setup.Log);
        files = new(content, new(database));
        receipts = new(database);
        api = new(setup, content, database);
    }

    public Faults Faults { get; } = new();

    /// <summary>What the store writes below the receipt of a purchase.</summary>
    public string SignReceipt(string receipt) => receipts.Sign(receipt);

    /// <summary>Throws an <see cref="HttpRequestException"/> when the connection is lost.</summary>
    public async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
    {
        var body = request.Content == null ? "" : new StreamReader(request.Content.ReadAsStream()).ReadToEnd();
        var fault = Faults.Take(request.RequestUri + body);
        var reply = fault is { IsDone: false } ? fault.Reply : Serve(request, body);
        if (Faults.Delay > TimeSpan.Zero) await Task.Delay(Faults.Delay, time);
        if (fault is { Reply: null }) throw new HttpRequestException("The connection is lost.");
        return new(reply!.Status) { Content = new StringContent(reply.Text) };
    }

    public void Dispose() => database.Dispose();

    Reply Serve(HttpRequestMessage request, string body)
    {
        if (request.Headers.TryGetValues("X-AMZ-TARGET", out var target))
            return IdentityService.Answer(target.First(), body, time.GetUtcNow());
        if (request.Headers.TryGetValues("X-Amz-Security-Token", out var token))
            return new(HttpStatusCode.OK, api.Answer(IdentityService.Identity(token.First()), RequestOf(request), body));
        return files.Find(request.RequestUri!.AbsolutePath) is { } text ? new(HttpStatusCode.OK, text) : new(HttpStatusCode.NotFound, "");
    }

    static string? RequestOf(HttpRequestMessage request) => request.Options.TryGetValue(RequestId.Key, out var id) ? id : null;
}
