using System.Net.Http.Headers;
using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Backend;

public class SignatureTests
{
    [Fact]
    public void The_servers_view_of_a_signature_agrees_with_the_published_test_suite()
    {
        // "post-x-www-form-urlencoded" of the signature's test suite.
        const string Signature = "ff11897932ad3f4e8b18135d722051e5ac45fc38421b1da7b9d196a0fe09473a";
        using var request = new HttpRequestMessage(HttpMethod.Post, "https://example.amazonaws.com/")
        {
            Content = new StringContent("Param1=value1", new MediaTypeHeaderValue("application/x-www-form-urlencoded")),
            Headers = { { "X-Amz-Date", "20150830T123600Z" } },
        };
        request.Headers.Authorization = new(
            "AWS4-HMAC-SHA256",
            "Credential=AKIDEXAMPLE/20150830/us-east-1/service/aws4_request, "
            + $"SignedHeaders=content-type;host;x-amz-date, Signature={Signature}");
        Assert.Equal(Signature, RequestSignature.Of(request, "Param1=value1", "wJalrXUtnFEMI/K7MDENG+bPxRfiCYEXAMPLEKEY"));
        Assert.Equal(Signature, RequestSignature.In(request));
    }

    [Fact]
    public void Bytes_are_written_with_two_digits_each()
    {
        Assert.Equal("0AFF", AwsUtils.ToHex(AwsUtils.FromHexToBytes("0aff"), lowercase: false));
        Assert.Equal(new string('0', 60) + "0aff", AwsUtils.ToHex([10, 255], sized64: true));
        Assert.Throws<ArgumentException>(() => AwsUtils.FromHexToBytes("aff"));
    }

    [Fact]
    public void Every_attempt_is_signed_anew_under_the_id_of_its_request()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        var attempts = new List<(string Date, string Id)>();
        services.On(FakeServices.Endpoint, (request, body) =>
        {
            Assert.Equal("https://api.graph.local-1.backend.test/graphql", request.RequestUri!.ToString());
            Assert.Equal(RequestSignature.Of(request, body, "secret"), RequestSignature.In(request));
            Assert.Contains("/local-1/appsync/aws4_request", request.Headers.Authorization!.Parameter);
            Assert.Equal("token", request.Headers.GetValues("X-Amz-Security-Token").Single());
            request.Options.TryGetValue(RequestId.Key, out var id);
            attempts.Add((request.Headers.GetValues("X-Amz-Date").Single(), id!));
            if (attempts.Count == 1) throw new HttpRequestException("No route");
            return Task.FromResult(FakeServices.Reply("""{"data":{}}"""));
        });
        for (var i = 0; i < 2; i++) run.Host.ResultOf(GraphQL.Request("query { a }", Reports.None, new Answer()));

        Assert.Equal(["20260105T120000Z", "20260105T120001Z"], attempts.Take(2).Select(attempt => attempt.Date));
        Assert.Equal(attempts[0].Id, attempts[1].Id);
        Assert.NotEqual(attempts[1].Id, attempts[2].Id);
    }
}
