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

    public static string DecompressGzip(byte[] data, Encoding outEncoding)
    {
        var content = new MemoryStream();
        using (var gzip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress)) gzip.CopyTo(content);

        // GZipStream makes nothing of nothing, and it doesn't mind when the end is missing: four bytes that tell the length.
        if (data.Length > 0 && (data.Length < 4 || BinaryPrimitives.ReadUInt32LittleEndian(data.AsSpan(^4..)) != (uint)content.Length))
            throw new InvalidDataException("The compressed data is cut off.");

        content.Position = 0;
        return new StreamReader(content, outEncoding).ReadToEnd();
    }
}
