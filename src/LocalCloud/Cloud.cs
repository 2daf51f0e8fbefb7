using System.Net;

namespace Dunetrekka.LocalCloud;

/// <summary>The game's online services, within its own process. Requests are carried out one by one, as they come.</summary>
public sealed class Cloud : IDisposable
{
    readonly CloudSetup setup;
    readonly GameContent content;
    readonly Database database;
    readonly PublicFiles files;
    readonly Receipts receipts;
    readonly Api api;

    public Cloud(CloudSetup setup)
    {
        this.setup = setup;
        content = new(setup.Content);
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
        if (Faults.Delay > TimeSpan.Zero) await Task.Delay(Faults.Delay, setup.Time);
        if (fault is { Reply: null }) throw new HttpRequestException("The connection is lost.");
        return new(reply!.Status) { Content = new StringContent(reply.Text) };
    }

    /// <summary>Plays a login that is forgotten at once, so that the first real one finds its code compiled. May run beside requests.</summary>
    public void Rehearse()
    {
        const string LogIn = "mutation { Profile: profile_login { ID wallet { ID count } company_missions { ID best_times } } }";
        using var nowhere = Database.Open(":memory:", setup.Log);
        new Api(setup with { Random = new() }, content, nowhere).Answer("", "", $$"""{"query": "{{LogIn}}"}""");
    }

    public void Dispose() => database.Dispose();

    Reply Serve(HttpRequestMessage request, string body)
    {
        if (request.Headers.TryGetValues("X-AMZ-TARGET", out var target))
            return IdentityService.Answer(target.First(), body, setup.Time.GetUtcNow());
        if (request.Headers.TryGetValues("X-Amz-Security-Token", out var token))
            return new(HttpStatusCode.OK, api.Answer(IdentityService.Identity(token.First()), RequestOf(request), body));
        return files.Find(request.RequestUri!.AbsolutePath) is { } text ? new(HttpStatusCode.OK, text) : new(HttpStatusCode.NotFound, "");
    }

    static string? RequestOf(HttpRequestMessage request) => request.Options.TryGetValue(RequestId.Key, out var id) ? id : null;
}
