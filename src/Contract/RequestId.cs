namespace Dunetrekka.Contract;

/// <summary>
/// Marks a request of the online services: all its attempts carry one id, so that what was done but not heard of isn't done twice.
/// It travels in <see cref="HttpRequestMessage.Options"/>, beside the headers.
/// </summary>
public static class RequestId
{
    public static readonly HttpRequestOptionsKey<string> Key = new("Dunetrekka.RequestId");
}
