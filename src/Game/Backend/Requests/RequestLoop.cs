using System.Net;
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>One request to the game's server, tried until there is an answer or a failure that trying again can't mend.</summary>
/// <remarks>It is given up with its session, and never ends then.</remarks>
sealed partial class RequestLoop
{
    const int QuietNetworkFailures = 3;
    const int ClockCorrections = 2;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    readonly BackendDelegates callbacks;
    readonly LoadScope session = LoadScope.Session;
    readonly string id = Guid.NewGuid().ToString();
    readonly string body, shownBody, payloadHash;
    int retryInternetAttempts, timerCorrectionAttempts;

    public RequestLoop(string graphql, BackendDelegates callbacks)
    {
        this.callbacks = callbacks;
        body = GraphQL.BodyOf(graphql);
        shownBody = GraphQL.BodyOf(Secrets.Hide(graphql));
        payloadHash = AwsUtils.SHA256_from_utf8_string(body);
    }

    /// <summary>The text of the answer.</summary>
    public async Task<string> Run()
    {
        Logging.Logger.Log(">>> Request: " + shownBody);
        while (true)
            if (await session.Within(Attempt()) is { } reply) return reply;
    }

    /// <summary>The answer of one attempt; null when it is time for the next.</summary>
    async Task<string?> Attempt()
    {
        ImmutableCredentials credentials;
        try { credentials = await session.Within(Credential.GetCredentialsTask()); }
        catch (BackendConfigNotFoundException)
        {
            await callbacks.updateMessage("You need to update the game");
            return null;
        }
        catch (BackendNetworkErrorException)
        {
            if (retryInternetAttempts >= QuietNetworkFailures) App.Log.Info("Network error");
            await WaitForNetwork("Network error");
            return null;
        }

        var address = GraphQL.CheckTimeout
            ? GraphQL.CONNECTION_TIMEDOUT_IP
            : $"https://{BackendSettings.AppsyncHost}{BackendSettings.AppsyncUri}";
        using var request = GraphQL.SignedRequest(address, body, payloadHash, credentials);
        request.Options.Set(RequestId.Key, id);
        HttpResponseMessage response;
        try { response = await session.Within(Web.Send(request, patience)); }
        catch (HttpRequestException error)
        {
            await WaitForNetwork($"Network error ({error.Message})");
            return null;
        }

        using (response)
        {
            var reply = await response.Content.ReadAsStringAsync();
            var answer = JsonConvert.DeserializeObject<GraphQLErrorResponse>(reply)
                ?? throw new JsonSerializationException("The reply is empty.");
            if (answer.errors is { Count: > 0 } errors)
            {
                await Judge(errors, reply);
                return null;
            }
            if (response.StatusCode >= HttpStatusCode.BadRequest) throw new Exception($"Error: {Secrets.Hide(reply)}\n ||| {shownBody}");
            return reply;
        }
    }

    /// <summary>Returns when another attempt may help.</summary>
    async Task Judge(List<GraphQLError> errors, string reply)
    {
        var message = "GraphQL error: ";
        foreach (var error in errors)
            switch (error.errorType)
            {
                case "DynamoDB:ConditionalCheckFailedException" or "UnauthorizedException" or "Unauthorized":
                    throw new BackendConditionalCheckFailedException();
                case "InvalidSignatureException" or "BadRequestException":
                    await CorrectSignature(error.message ?? "");
                    return;
                default:
                    message += Secrets.Hide(error.message ?? "") + "\n";
                    break;
            }
        App.Log.Error($"GraphQL error: {Secrets.Hide(reply)}\n{shownBody} msg: {message}");
        throw new Exception(message);
    }

    /// <summary>The first failures only show that something is wrong; from the fourth on the player decides when to go on.</summary>
    async Task WaitForNetwork(string message)
    {
        var wait = Task.Delay(pause, App.Time.Real);
        if (retryInternetAttempts++ < QuietNetworkFailures)
        {
            App.Log.Info("ShowConnectionProblem");
            if (!LocalServices.IsDiskInTheWay) UIManager.Instance.ShowConnectionProblem();
            App.Log.Info("ConnectionProblem delay");
        }
        else await Task.WhenAny(callbacks.message(message), LocalServices.Quitting);
        await wait;
    }

    async Task CorrectSignature(string refusal)
    {
        var clockIsRight = TimeRefused().IsMatch(refusal) && await TryCorrectClock();
        var isLast = timerCorrectionAttempts++ >= ClockCorrections;
        if (clockIsRight)
        {
            if (isLast) throw new BackendRetryHttpRequestException("Incorrect Timezone or Time on device ");
            await Task.Delay(pause, App.Time.Real);
        }
        else
        {
            if (isLast) throw new BackendInvalidSignatureExceptionTime();
            await SigningDateTime.TimeCorrection();
        }
    }

    static async Task<bool> TryCorrectClock()
    {
        try
        {
            await SigningDateTime.TimeCorrection();
            return true;
        }
        catch (Exception error)
        {
            Logging.Logger.LogError("SigningDateTime.TimeCorrection: " + error.Message);
            return false;
        }
    }

    [GeneratedRegex(@"^Signature (not yet current: [\dTZ]* is still later|expired: [\dTZ]* is now earlier) than [\dTZ]*")]
    private static partial Regex TimeRefused();
}
