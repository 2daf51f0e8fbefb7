using System.Net;

namespace Dunetrekka.LocalCloud;

/// <summary>The game's online services, within its own process. Requests are carried out one by one, as they come.</summary>
public sealed class Cloud : IDisposable
{
    readonly CloudSetup setup;
    readonly ProfilesFile profiles;
    readonly Database database;
    readonly PublicFiles files;
    readonly Receipts receipts;
    readonly RivalReplays rivalReplays;
    readonly Lazy<GameContent> content;
    readonly Lazy<Api> api;

    /// <exception cref="ProfilesOutOfReachException" />
    public Cloud(CloudSetup setup)
    {
        this.setup = setup;
        profiles = new(setup.Profiles, setup.Log);
        var opening = Task.Run(profiles.Open);
        var texts = Task.Run(() => LocalizationBundle.Compose(Path.Combine(setup.Content, "texts")));
        var folder = new ContentFolder(setup.Content);
        var configuration = ConfigurationDocument.Compose(folder);
        database = opening.GetAwaiter().GetResult();
        files = new(configuration, texts.Result, new(database));
        receipts = new(database);
        content = new(() => new(folder, configuration));
        rivalReplays = new(setup.MakeRivalReplay);
        api = new(() => new(setup, content.Value, database, rivalReplays));
    }

    public Faults Faults { get; } = new();

    public ProfilesState ProfilesState => profiles.State;

    /// <summary>What the store asks for each product, by its base id: "$4.99".</summary>
    public IReadOnlyDictionary<string, string> Prices => content.Value.Prices;

    /// <summary>Keeps the players as they are now, for the day when their file is damaged. May run beside requests.</summary>
    public void CopyProfiles() => profiles.RenewCopy();

    /// <summary>Lets what is asked from now on wait for a locked disk, instead of failing soon. For a game that quits.</summary>
    /// <param name="timeLeft">How long it may still wait.</param>
    public void BePatient(Func<TimeSpan> timeLeft) => database.BePatient(timeLeft);

    /// <summary>What the store writes below the receipt of a purchase.</summary>
    public string SignReceipt(string receipt) => receipts.Sign(receipt);

    /// <summary>The answer of a time server that has the same clock.</summary>
    public byte[] TellTime() => TimeService.Answer(setup.Time.GetUtcNow());

    /// <exception cref="HttpRequestException">The connection is lost.</exception>
    /// <exception cref="ProfilesOutOfReachException" />
    public async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
    {
        var body = request.Content == null ? "" : new StreamReader(request.Content.ReadAsStream()).ReadToEnd();
        var fault = Faults.Take(request, body);
        var reply = fault is { IsDone: false } ? fault.Reply : Serve(request, body);
        if (fault is null && await rivalReplays.Find(request.RequestUri!) is { } replay) reply = new(HttpStatusCode.OK, replay);
        if (Faults.Delay > TimeSpan.Zero) await Task.Delay(Faults.Delay, setup.Time);
        if (fault is { Reply: null }) throw new HttpRequestException("The connection is lost.");
        return new(reply!.Status) { Content = new StringContent(reply.Text) };
    }

    /// <summary>Plays a login and forgets it, so that the first real one finds everything prepared. May run beside requests.</summary>
    public void Rehearse()
    {
        const string LogIn = "mutation { Profile: profile_login(Device: 0) { ID wallet { ID count } company_missions { ID best_times } } }";
        using var nowhere = Database.Open(Database.Nowhere);
        new Api(setup with { Random = new() }, content.Value, nowhere, new(null)).Answer("", "", $$"""{"query": "{{LogIn}}"}""");
    }

    public void Dispose() => database.Dispose();

    Reply Serve(HttpRequestMessage request, string body)
    {
        if (request.Headers.TryGetValues("X-AMZ-TARGET", out var target))
            return IdentityService.Answer(target.First(), body, setup.Time.GetUtcNow());
        if (request.Headers.TryGetValues("X-Amz-Security-Token", out var token))
            return new(HttpStatusCode.OK, api.Value.Answer(IdentityService.Identity(token.First()), RequestOf(request), body));
        return files.Find(request.RequestUri!.AbsolutePath) is { } text ? new(HttpStatusCode.OK, text) : new(HttpStatusCode.NotFound, "");
    }

    static string? RequestOf(HttpRequestMessage request) => request.Options.TryGetValue(RequestId.Key, out var id) ? id : null;
}
