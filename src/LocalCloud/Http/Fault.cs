using System.Net;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>Something that goes wrong with one request.</summary>
/// <param name="IsDone">The services do what was asked for all the same.</param>
/// <param name="Reply">None when the connection is lost.</param>
public sealed record Fault(bool IsDone, Reply? Reply = null)
{
    public static Fault LostRequest { get; } = new(false);

    public static Fault LostReply { get; } = new(true);

    /// <summary>The refusal that comes when the device's clock is wrong.</summary>
    public static Fault RefusedTime { get; } =
        Error("InvalidSignatureException", "Signature expired: 20240305T070409Z is now earlier than 20240305T080409Z");

    public static Fault Http(HttpStatusCode status) => new(false, new(status, ""));

    /// <summary>The operation can't be answered.</summary>
    public static Fault Error(string type, string message) => new(false, new(HttpStatusCode.OK, ErrorText(type, message)));

    internal static string ErrorText(string type, string message) => new JObject
    {
        ["data"] = null,
        ["errors"] = new JArray(new JObject { ["path"] = new JArray(), ["errorType"] = type, ["message"] = message }),
    }.ToString();
}

public sealed record Reply(HttpStatusCode Status, string Text);
