using System.IO.Compression;
using System.Text;

namespace Dunetrekka.Game.Tests.Core;

public class FilesTests
{
    [Theory]
    [InlineData("")]
    [InlineData("rover 1|0.5;wheel")]
    [InlineData("Ein Rad für 🛞 und \n noch eins")]
    public void Zipped_text_comes_back_as_it_was(string text) =>
        Assert.Equal(text, ZipBase64Utils.DecodeAndUnzipString(ZipBase64Utils.ZipAndCodeString(text)));

    [Fact]
    public void Text_zipped_elsewhere_is_read_and_damaged_text_is_refused()
    {
        var text = string.Concat(Enumerable.Range(0, 500));
        var zipped = Compression.CompressGzip(Encoding.UTF8.GetBytes(text), CompressionLevel.Fastest);

        Assert.Equal(text, ZipBase64Utils.DecodeAndUnzipString(Base64.Encode(zipped)));
        Assert.Throws<InvalidDataException>(() => ZipBase64Utils.DecodeAndUnzipString(Base64.Encode(zipped[..100])));
        Assert.Throws<FormatException>(() => ZipBase64Utils.DecodeAndUnzipString("no code!"));
    }

    [Fact]
    public void A_new_file_ends_with_a_line_break_and_a_rewritten_one_does_not()
    {
        using var run = new TestRun();
        CoreToolkitFile.WriteToFile("first", "notes.txt");
        Assert.True(CoreToolkitFile.LoadFile(out var data, "notes.txt"));
        Assert.Equal("first\n", data);

        CoreToolkitFile.WriteToFile("second", "notes.txt");
        Assert.True(CoreToolkitFile.LoadFile(out data, "notes.txt"));
        Assert.Equal("second", data);

        CoreToolkitFile.DeleteFile("notes.txt");
        Assert.False(CoreToolkitFile.LoadFile(out _, "notes.txt"));
        Assert.Throws<ArgumentException>(() => CoreToolkitFile.WriteToFile("", "../elsewhere.txt"));
    }

    [Fact]
    public void The_downloaded_texts_come_before_the_built_in_ones_once_the_bundle_is_opened_anew()
    {
        using var run = new TestRun();
        var builtIn = AssetBundlesUtils.GetAsset(BundleType.Localization, "English");
        Assert.NotNull(builtIn);

        App.Files.Write("localization", """{ "English": { "ok": "Fine" } }""");
        Assert.Equal(builtIn, AssetBundlesUtils.GetAsset(BundleType.Localization, "English"));
        AssetBundlesUtils.UnloadBundle(BundleType.Localization);
        Assert.Equal("""{ "ok": "Fine" }""", AssetBundlesUtils.GetAsset(BundleType.Localization, "English"));
        Assert.Null(AssetBundlesUtils.GetAsset(BundleType.Localization, "Dutch"));
    }

    [Fact]
    public void A_damaged_download_is_reported_and_the_built_in_texts_are_used()
    {
        using var run = new TestRun();
        App.Files.Write("localization", "<html>Not found</html>");

        Assert.NotNull(AssetBundlesUtils.GetAsset(BundleType.Localization, "English"));
        Assert.Single(run.TakeErrors());
    }
}
