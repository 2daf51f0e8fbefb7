using System.Globalization;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.Game.Tests.Backend;

/// <summary>The user pool's side of a password login: it knows a verifier of the password, not the password.</summary>
sealed class PasswordVerifier
{
    /// <summary>The 3072-bit prime by its published formula, with the digits of pi that it takes.</summary>
    public static readonly BigInteger N =
        (BigInteger.One << 3072) - (BigInteger.One << 3008) - 1 + (((Pi(2942)) + 1690314) << 64);

    static readonly BigInteger k = Hash(Padded(N), [2]);

    readonly string pool, user;
    readonly BigInteger v, b;

    public PasswordVerifier(string pool, string user, string password, string salt, BigInteger b)
    {
        this.pool = pool;
        this.user = user;
        this.b = b;
        var x = Hash(Padded(Number(salt)), SHA256.HashData(Encoding.UTF8.GetBytes($"{pool}{user}:{password}")));
        v = BigInteger.ModPow(2, x, N);
        B = (k * v + BigInteger.ModPow(2, b, N)) % N;
    }

    public BigInteger B { get; }

    /// <summary>The proof that a client shows who knows the password.</summary>
    public string Signature(BigInteger A, byte[] secretBlock, string timeStamp)
    {
        var u = Hash(Padded(A), Padded(B));
        var secret = BigInteger.ModPow(A * BigInteger.ModPow(v, u, N), b, N);
        var key = HMACSHA256.HashData(HMACSHA256.HashData(Padded(u), Padded(secret)), "Caldera Derived Key\u0001"u8)[..16];
        byte[] message = [.. Encoding.UTF8.GetBytes(pool + user), .. secretBlock, .. Encoding.UTF8.GetBytes(timeStamp)];
        return Convert.ToBase64String(HMACSHA256.HashData(key, message));
    }

    public static BigInteger Number(string hex) => BigInteger.Parse("0" + hex, NumberStyles.AllowHexSpecifier);

    static byte[] Padded(BigInteger number) => number.ToByteArray(isBigEndian: true);

    static BigInteger Hash(byte[] first, byte[] second) => new(SHA256.HashData([.. first, .. second]), isUnsigned: true, isBigEndian: true);

    /// <summary>Pi times a power of two, rounded down (Machin's formula).</summary>
    static BigInteger Pi(int bits)
    {
        const int Guard = 64;
        var one = BigInteger.One << (bits + Guard);
        return 4 * (4 * ArcCotangent(5) - ArcCotangent(239)) >> Guard;

        BigInteger ArcCotangent(int x)
        {
            var sum = BigInteger.Zero;
            var power = one / x;
            for (var n = 1; !power.IsZero; n += 2, power /= -x * x) sum += power / n;
            return sum;
        }
    }
}
