namespace Dunetrekka.Engine;

/// <summary>
/// Answers an <see cref="HttpClient"/> within the program: on the main thread, in the frame after the request and in the
/// order of asking. What the answer awaits must come from <see cref="App.Work"/> or <see cref="App.Time"/>.
/// </summary>
public sealed class LocalServer(Func<HttpRequestMessage, Task<HttpResponseMessage>> answer) : HttpMessageHandler
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
        App.Work.RunInFrame(() => answer(request)).Unwrap().WaitAsync(cancel);
}
