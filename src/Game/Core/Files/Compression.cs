using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Dunetrekka.Game;

public static class Compression
{
    public static byte[] CompressGzip(byte[] data, CompressionLevel level = CompressionLevel.Optimal)
    {
        var compressed = new MemoryStream();
        using (var gzip = new GZipStream(compressed, level)) gzip.Write(data);
        return compressed.ToArray();
    }

    /// <param name="limit">Bytes; what would unpack to more is refused.</param>
    public static string DecompressGzip(byte[] data, Encoding outEncoding, int limit = int.MaxValue)
    {
        var content = new MemoryStream();
        using var gzip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress);
        Span<byte> portion = stackalloc byte[16 << 10];
        while (gzip.Read(portion) is > 0 and var count)
        {
            if (content.Length + count > limit) throw new InvalidDataException("The compressed data holds too much.");
            content.Write(portion[..count]);
        }

        // GZipStream makes nothing of nothing, and it doesn't mind when the end is missing: four bytes that tell the length.
        if (data.Length > 0 && (data.Length < 4 || BinaryPrimitives.ReadUInt32LittleEndian(data.AsSpan(^4..)) != (uint)content.Length))
            throw new InvalidDataException("The compressed data is cut off.");

        content.Position = 0;
        return new StreamReader(content, outEncoding).ReadToEnd();
    }
}
