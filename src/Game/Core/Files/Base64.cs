using System.Text;

namespace Dunetrekka.Game;

public static class Base64
{
    public static string Encode(byte[] bytes) => Convert.ToBase64String(bytes);

    public static string Encode(string plainText, Encoding inEncoding) => Encode(inEncoding.GetBytes(plainText));

    public static byte[] Decode(string base64EncodedData) => Convert.FromBase64String(base64EncodedData);

    public static string Decode(string base64EncodedData, Encoding outEncoding) => outEncoding.GetString(Decode(base64EncodedData));
}
