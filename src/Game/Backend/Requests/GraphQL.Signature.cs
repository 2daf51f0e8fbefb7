using System.Globalization;
using System.Net.Http.Headers;
using System.Text;

namespace Dunetrekka.Game;

public static partial class GraphQL
{
    const string Algorithm = "AWS4-HMAC-SHA256";
    const string Service = "appsync";
    const string ContentType = "application/graphql";
    const string SignedHeaders = "content-type;host;x-amz-date";

    /// <summary>A request that the endpoint accepts from the owner of the credentials, for some minutes from now.</summary>
    internal static HttpRequestMessage SignedRequest(string address, string body, string payloadHash, ImmutableCredentials credentials)
    {
        var now = SigningDateTime.Get();
        var amzDate = now.ToString(AwsUtils.TimeFormat, CultureInfo.InvariantCulture);
        var dateStamp = now.ToString(AwsUtils.DateFormat, CultureInfo.InvariantCulture);
        var region = BackendSettings.AppsyncRegion;

        var canonicalHeaders = $"content-type:{ContentType}\nhost:{BackendSettings.AppsyncHost}\nx-amz-date:{amzDate}\n";
        var canonicalRequest = $"POST\n{BackendSettings.AppsyncUri}\n\n{canonicalHeaders}\n{SignedHeaders}\n{payloadHash}";
        var scope = $"{dateStamp}/{region}/{Service}/aws4_request";
        var stringToSign = $"{Algorithm}\n{amzDate}\n{scope}\n{AwsUtils.SHA256_from_utf8_string(canonicalRequest)}";
        var signingKey = _getSignatureKey(credentials.SecretKey, dateStamp, region, Service);
        var signature = AwsUtils.ToHex(AwsUtils.HmacSHA256(stringToSign, signingKey));

        var request = new HttpRequestMessage(HttpMethod.Post, address)
        {
            Content = new StringContent(body, new MediaTypeHeaderValue(ContentType)),
        };
        request.Headers.Add("X-Amz-Date", amzDate);
        request.Headers.Add("X-Amz-Security-Token", credentials.Token);
        request.Headers.Authorization =
            new(Algorithm, $"Credential={credentials.AccessKey}/{scope}, SignedHeaders={SignedHeaders}, Signature={signature}");
        return request;
    }

    public static byte[] _getSignatureKey(string key, string dateStamp, string regionName, string serviceName) =>
        new[] { dateStamp, regionName, serviceName, "aws4_request" }
            .Aggregate(Encoding.UTF8.GetBytes("AWS4" + key), (soFar, data) => AwsUtils.HmacSHA256(data, soFar));
}
