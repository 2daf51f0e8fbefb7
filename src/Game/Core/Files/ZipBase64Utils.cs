using System.IO.Compression;
using System.Text;

namespace Dunetrekka.Game;

/// <summary>Long texts, such as replays, as short ones of plain letters.</summary>
public static class ZipBase64Utils
{
    public static string ZipAndCodeString(string text) =>
        Base64.Encode(Compression.CompressGzip(Encoding.UTF8.GetBytes(text), CompressionLevel.SmallestSize));

    /// <param name="limit">Bytes; what would unpack to more is refused.</param>
    public static string DecodeAndUnzipString(string text, int limit = int.MaxValue) =>
        Compression.DecompressGzip(Base64.Decode(text), Encoding.UTF8, limit);
}
