namespace Dunetrekka.Game;

/// <summary>What requests are signed with, for a limited time.</summary>
public sealed class ImmutableCredentials
{
    public ImmutableCredentials(
        string identityId, string accessKeyId, string secretKey, string sessionToken, ulong expiration, bool authenticated)
    {
        if (accessKeyId == "" || secretKey == "" || sessionToken == "") throw new Exception("ImmutableCredentials initialize failed");
        IdentityId = identityId;
        AccessKey = accessKeyId;
        SecretKey = secretKey;
        Token = sessionToken;
        Expiration = expiration;
        Authenticated = authenticated;
    }

    public string IdentityId { get; }
    public string AccessKey { get; }
    public string SecretKey { get; }
    public string Token { get; }

    /// <summary>Seconds since 1970.</summary>
    public ulong Expiration { get; }

    /// <summary>Whether the credentials belong to an account of the user pool, and not to a guest.</summary>
    public bool Authenticated { get; }

    public bool isExpired => (SigningDateTime.Get() - DateTime.UnixEpoch).TotalSeconds >= Expiration;
}
