using System.Globalization;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.Game;

/// <summary>One login by the secure-remote-password protocol: shows the user pool that we know the password, and no more.</summary>
public sealed class SRP
{
    const string _g_hex = "2";

    /// <summary>The 3072-bit prime of RFC 5054.</summary>
    const string _n_hex =
        "FFFFFFFFFFFFFFFFC90FDAA22168C234C4C6628B80DC1CD129024E088A67CC74020BBEA63B139B22514A08798E3404DD"
        + "EF9519B3CD3A431B302B0A6DF25F14374FE1356D6D51C245E485B576625E7EC6F44C42E9A637ED6B0BFF5CB6F406B7ED"
        + "EE386BFB5A899FA5AE9F24117C4B1FE649286651ECE45B3DC2007CB8A163BF0598DA48361C55D39A69163FA8FD24CF5F"
        + "83655D23DCA3AD961C62F356208552BB9ED529077096966D670C354E4ABC9804F1746C08CA18217C32905E462E36CE3B"
        + "E39E772C180E86039B2783A2EC07A28FB5C55DF06F4C52C9DE2BCBF6955817183995497CEA956AE515D2261898FA0510"
        + "15728E5A8AAAC42DAD33170D04507A33A85521ABDF1CBA64ECFB850458DBEF0A8AEA71575D060C7DB3970F85A6E1E4C7"
        + "ABF5AE8CDB0933D71E8C94E04A25619DCEE3D2261AD2EE6BF12FFA06D98A0864D87602733EC86A64521F2B18177B200C"
        + "BBE117577A615D6C770988C0BAD946E208E24FA074E5AB3143DB5BFCE0FD108E4B82D120A93AD2CAFFFFFFFFFFFFFFFF";

    readonly string username, password, client_id, client_secret;
    readonly BigInteger n = AwsUtils.HexToPositiveBigInteger(_n_hex);
    readonly BigInteger g = AwsUtils.HexToPositiveBigInteger(_g_hex);
    readonly BigInteger k = AwsUtils.HexToPositiveBigInteger(AwsUtils.SHA256_from_hex_string("00" + _n_hex + "0" + _g_hex));
    readonly BigInteger small_a, large_a;

    public SRP(string username, string password, string pool_id, string client_id, string client_secret)
    {
        this.username = username;
        this.password = password;
        this.pool_id = pool_id;
        this.client_id = client_id;
        this.client_secret = client_secret;
        small_a = BigInteger.Abs(AwsUtils.GetRandomBigIntegers(128)) % n;
        large_a = AwsUtils.Pow(g, small_a, n);
        if (large_a.IsZero) throw new Exception("SPR: Safety check for A failed");
    }

    public string pool_id { get; }

    string PoolName => pool_id.Split('_')[1];

    public Dictionary<string, object> get_auth_params() => new()
    {
        ["AuthParameters"] = new Dictionary<string, string>
        {
            ["USERNAME"] = username,
            ["SRP_A"] = large_a.ToString("x", CultureInfo.InvariantCulture),
            ["SECRET_HASH"] = client_secret == "" ? "" : SecretHash(username),
        },
        ["ClientId"] = client_id,
        ["AuthFlow"] = "USER_SRP_AUTH",
    };

    public Dictionary<string, object> process_challenge(string user_id_for_srp, string salt_hex, string srp_b_hex, string secret_block_b64)
    {
        var timeStamp = SigningDateTime.Get().ToString("ddd MMM d HH:mm:ss 'UTC' yyyy", CultureInfo.InvariantCulture);
        var key = PasswordKey(user_id_for_srp, AwsUtils.HexToPositiveBigInteger(srp_b_hex), salt_hex);
        byte[] message =
        [
            .. Encoding.UTF8.GetBytes(PoolName + user_id_for_srp),
            .. Convert.FromBase64String(secret_block_b64),
            .. Encoding.UTF8.GetBytes(timeStamp),
        ];
        var responses = new Dictionary<string, string>
        {
            ["TIMESTAMP"] = timeStamp,
            ["USERNAME"] = user_id_for_srp,
            ["PASSWORD_CLAIM_SECRET_BLOCK"] = secret_block_b64,
            ["PASSWORD_CLAIM_SIGNATURE"] = Convert.ToBase64String(AwsUtils.HmacSHA256(message, key)),
        };
        if (client_secret != "") responses["SECRET_HASH"] = SecretHash(user_id_for_srp);
        return new() { ["ChallengeResponses"] = responses, ["ClientId"] = client_id, ["ChallengeName"] = "PASSWORD_VERIFIER" };
    }

    string SecretHash(string user) => Convert.ToBase64String(AwsUtils.HmacSHA256(user + client_id, Encoding.UTF8.GetBytes(client_secret)));

    /// <summary>The key that only those share who know the password, or its verifier.</summary>
    byte[] PasswordKey(string user, BigInteger large_b, string salt)
    {
        if ((large_b % n).IsZero) throw new Exception("SRP: Safety check for B failed");
        var u = HashOf(Padded(large_a) + Padded(large_b));
        if (u.IsZero) throw new Exception("SRP: U cannot be zero.");
        var x = HashOf(AwsUtils.ToPadHex(salt) + AwsUtils.SHA256_from_utf8_string($"{PoolName}{user}:{password}"));
        var secret = AwsUtils.Pow(large_b - k * AwsUtils.Pow(g, x, n), small_a + u * x, n);
        return HKDF.DeriveKey(
            HashAlgorithmName.SHA256, AwsUtils.FromHexToBytes(Padded(secret)), outputLength: 16,
            salt: AwsUtils.FromHexToBytes(Padded(u)), info: "Caldera Derived Key"u8.ToArray());
    }

    static BigInteger HashOf(string hex) => AwsUtils.HexToPositiveBigInteger(AwsUtils.SHA256_from_hex_string(hex));

    static string Padded(BigInteger number)
    {
        var digits = number.ToString("x", CultureInfo.InvariantCulture).TrimStart('0');
        return AwsUtils.ToPadHex(digits == "" ? "0" : digits);
    }
}
