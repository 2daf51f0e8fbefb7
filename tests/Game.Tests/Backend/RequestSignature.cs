using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Dunetrekka.Game.Tests.Backend;

/// <summary>Looks at a signed request as a server does: builds the signature anew from what stands in it.</summary>
static partial class RequestSignature
{
    public static string Of(HttpRequestMessage request, string body, string secretKey)
    {
        var claim = Claim().Match(request.Headers.Authorization!.ToString());
        var names = claim.Groups["headers"].Value;
        var headers = string.Concat(names.Split(';').Select(name => $"{name}:{Header(request, name)}\n"));
        var path = request.RequestUri!.AbsolutePath;
        var canonical = $"{request.Method}\n{path}\n\n{headers}\n{names}\n{Hash(body)}";
        var scope = claim.Groups["scope"].Value;
        var toSign = $"AWS4-HMAC-SHA256\n{Header(request, "x-amz-date")}\n{scope}\n{Hash(canonical)}";
        var key = Encoding.UTF8.GetBytes("AWS4" + secretKey);
        foreach (var part in scope.Split('/')) key = HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(part));
        return Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(toSign)));
    }

    /// <summary>The signature that the request carries.</summary>
    public static string In(HttpRequestMessage request) =>
        Claim().Match(request.Headers.Authorization!.ToString()).Groups["signature"].Value;

    static string Header(HttpRequestMessage request, string name) => name switch
    {
        "host" => request.RequestUri!.Host,
        "content-type" => request.Content!.Headers.ContentType!.ToString(),
        _ => request.Headers.GetValues(name).Single(),
    };

    static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    [GeneratedRegex(@"^AWS4-HMAC-SHA256 Credential=\w+/(?<scope>\S+), SignedHeaders=(?<headers>\S+), Signature=(?<signature>\w+)$")]
    private static partial Regex Claim();
}
