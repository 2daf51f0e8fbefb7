using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.Engine;

/// <summary>
/// Pictures that earlier runs have drawn, as drawing them takes most of a start's work. Each is filed under all that it was drawn from,
/// so none can be out of date. Works on any thread.
/// </summary>
/// <param name="root">Holds a folder for each build, since another one may draw otherwise. Those of other builds go.</param>
sealed class DrawnPictures(string root)
{
    /// <summary>Reached by whoever plays in many window sizes: then all begins anew.</summary>
    const long MostBytes = 256 << 20;

    readonly string folder = Path.Combine(root, $"{typeof(DrawnPictures).Module.ModuleVersionId:N}");
    bool isTidy;

    public (Pixels Pixels, Bounds Covered) Draw(string text, float density, string? group = null, Palette? palette = null, int margin = 0)
    {
        if (!Interlocked.Exchange(ref isTidy, true)) Tidy(new(root));
        var file = Path.Combine(folder, NameOf(text, density, group, palette, margin));
        if (Read(file) is { } known) return known;
        var drawn = VectorArt.Draw(text, density, group, palette, margin);
        Write(file, drawn.Pixels, drawn.Covered);
        return drawn;
    }

    static string NameOf(string text, float density, string? group, Palette? palette, int margin)
    {
        var colors = palette?.Select(color => $"{color.Key}{color.Value}") ?? [];
        var order = FormattableString.Invariant($"{density:R} {margin} {group} {string.Concat(colors)} ");
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(order + text)).AsSpan(0, 16));
    }

    static (Pixels, Bounds)? Read(string file)
    {
        try
        {
            if (!File.Exists(file)) return null;
            using var content = new ZLibStream(new MemoryStream(File.ReadAllBytes(file)), CompressionMode.Decompress);
            var head = new Head[1];
            content.ReadExactly(MemoryMarshal.AsBytes(head.AsSpan()));
            var (width, height, covered) = head[0];
            var rgba = GC.AllocateUninitializedArray<byte>(width * height * 4);
            content.ReadExactly(rgba);
            // Only the end has the checksum.
            if (content.ReadByte() >= 0) return null;
            return (new(rgba, width, height), covered);
        }
        catch (Exception) { return null; } // a damaged one is drawn anew
    }

    /// <summary>Without room on the disk the next run draws the picture again.</summary>
    static void Write(string file, Pixels pixels, Bounds covered)
    {
        var fresh = $"{file}.{Guid.NewGuid():N}{DataFiles.Draft}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            try
            {
                using (var content = new ZLibStream(File.Create(fresh), CompressionLevel.Fastest))
                {
                    content.Write(MemoryMarshal.AsBytes([new Head(pixels.Width, pixels.Height, covered)]));
                    content.Write(pixels.Rgba);
                }
                File.Move(fresh, file, overwrite: true);
            }
            finally { File.Delete(fresh); }
        }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { }
    }

    void Tidy(DirectoryInfo root)
    {
        try
        {
            if (!root.Exists) return;
            foreach (var build in root.GetDirectories())
                if (build.FullName != Path.GetFullPath(folder) || build.EnumerateFiles().Sum(file => file.Length) > MostBytes)
                    build.Delete(recursive: true);
        }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { }
    }

    readonly record struct Head(int Width, int Height, Bounds Covered);
}
