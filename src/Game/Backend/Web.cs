namespace Dunetrekka.Game;

/// <summary>The game's one way out to the net.</summary>
public static class Web
{
    static readonly PerRun<HttpClient> client = new(() => new() { Timeout = Timeout.InfiniteTimeSpan });

    /// <summary>Lets the program itself answer all further requests in place of the real net.</summary>
    public static void AnswerWith(Func<HttpRequestMessage, Task<HttpResponseMessage>> answer) =>
        client.Value = new(new LocalServer(request => IsUnheard(request) ? Silence() : answer(request)))
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };

    /// <summary>
    /// Comes back with the whole answer, whatever its status. Without a connection, or without an answer within the limit, it
    /// throws an <see cref="HttpRequestException"/>.
    /// </summary>
    public static async Task<HttpResponseMessage> Send(HttpRequestMessage request, TimeSpan? limit = null)
    {
        using var patience = new CancellationTokenSource(limit ?? Timeout.InfiniteTimeSpan, App.Time.Real);
        try { return await client.Value.SendAsync(request, patience.Token); }
        catch (OperationCanceledException) { throw new HttpRequestException("Request timeout"); }
    }

    static bool IsUnheard(HttpRequestMessage request) => request.RequestUri!.AbsoluteUri == GraphQL.CONNECTION_TIMEDOUT_IP;

    static Task<HttpResponseMessage> Silence() => new TaskCompletionSource<HttpResponseMessage>().Task;
}
