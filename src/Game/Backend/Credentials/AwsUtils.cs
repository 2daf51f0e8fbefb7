using System.Globalization;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.Game;

/// <summary>Hashes and big numbers as the services write them. Hashes are written in lower case.</summary>
public static class AwsUtils
{
    public const string DateFormat = "yyyyMMdd";
    public const string TimeFormat = "yyyyMMdd'T'HHmmss'Z'";

    /// <param name="sized64">Whether zeros in front fill it up to 64 digits.</param>
    public static string ToHex(byte[] data, bool lowercase = true, bool sized64 = false) =>
        (lowercase ? Convert.ToHexStringLower(data) : Convert.ToHexString(data)).PadLeft(sized64 ? 64 : 0, '0');

    public static byte[] FromHexToBytes(string hexData) => hexData.Length % 2 == 0
        ? Convert.FromHexString(hexData)
        : throw new ArgumentException("A byte has two digits.", nameof(hexData));

    public static string SHA256_from_utf8_string(string rawData) => ToHex(SHA256.HashData(Encoding.UTF8.GetBytes(rawData)));

    public static string SHA256_from_hex_string(string hexData) => ToHex(SHA256.HashData(FromHexToBytes(hexData)));

    public static byte[] HmacSHA256(string data, byte[] key) => HmacSHA256(Encoding.UTF8.GetBytes(data), key);

    public static byte[] HmacSHA256(byte[] data, byte[] key) => HMACSHA256.HashData(key, data);

    public static BigInteger HexToPositiveBigInteger(string hex) =>
        BigInteger.Parse("0" + hex, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);

    /// <summary>Whole bytes, the first of which doesn't look negative.</summary>
    public static string ToPadHex(string hex) => hex.Length % 2 != 0 ? "0" + hex : hex[0] is >= '0' and <= '7' ? hex : "00" + hex;

    /// <summary>A random number of so many bytes, which may be negative.</summary>
    public static BigInteger GetRandomBigIntegers(int nbytes) => new(RandomNumberGenerator.GetBytes(nbytes));

    /// <summary>The power modulo z, never negative.</summary>
    public static BigInteger Pow(BigInteger x, BigInteger y, BigInteger z)
    {
        var rest = BigInteger.ModPow(x, y, z);
        return rest.Sign < 0 ? rest + z : rest;
    }
}
