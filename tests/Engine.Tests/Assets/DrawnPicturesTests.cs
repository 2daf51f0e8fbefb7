namespace Dunetrekka.Engine.Tests.Assets;

public sealed class DrawnPicturesTests : IDisposable
{
    const string Square = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 1"><path d="M0 0H2V1H0Z" fill="#FF0000"/></svg>""";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pictures");

    FileInfo[] Files => folder.GetFiles("*", SearchOption.AllDirectories);

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void A_later_run_finds_each_picture_under_all_that_it_was_drawn_from()
    {
        var first = Open();
        var small = first.Draw(Square, density: 3, margin: 1);
        var file = Assert.Single(Files).FullName;
        var blue = first.Draw(Square, density: 3, palette: new("blue") { ["#FF0000"] = "#0000FF" }, margin: 1);
        var other = Files.Single(one => one.FullName != file).FullName;
        Assert.NotEqual(small.Pixels.Rgba, blue.Pixels.Rgba);

        var known = Open().Draw(Square, density: 3, margin: 1);
        Assert.Equal((small.Pixels.Width, small.Pixels.Height, small.Covered), (known.Pixels.Width, known.Pixels.Height, known.Covered));
        Assert.Equal(small.Pixels.Rgba, known.Pixels.Rgba);

        // It comes from the file indeed.
        File.Copy(other, file, overwrite: true);
        Assert.Equal(blue.Pixels.Rgba, Open().Draw(Square, density: 3, margin: 1).Pixels.Rgba);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(20)]
    public void A_damaged_file_is_drawn_and_written_anew(int bytesLeft)
    {
        var pixels = Open().Draw(Square, density: 3).Pixels.Rgba;
        var file = Assert.Single(Files);
        var whole = File.ReadAllBytes(file.FullName);
        File.WriteAllBytes(file.FullName, whole[..bytesLeft]);

        Assert.Equal(pixels, Open().Draw(Square, density: 3).Pixels.Rgba);
        Assert.Equal(whole, File.ReadAllBytes(file.FullName));
    }

    [Fact]
    public void A_file_with_a_wrong_byte_is_written_anew()
    {
        Open().Draw(Square, density: 3);
        var file = Assert.Single(Files);
        var whole = File.ReadAllBytes(file.FullName);
        File.WriteAllBytes(file.FullName, [.. whole[..^1], (byte)~whole[^1]]);

        Open().Draw(Square, density: 3);
        Assert.Equal(whole, File.ReadAllBytes(file.FullName));
    }

    [Fact]
    public void Without_a_place_to_write_pictures_are_drawn_all_the_same()
    {
        var file = Path.Combine(folder.FullName, "file");
        File.WriteAllText(file, "");
        Assert.NotEmpty(new DrawnPictures(file).Draw(Square, density: 3).Pixels.Rgba);
    }

    [Fact]
    public void Pictures_of_other_builds_go()
    {
        var old = folder.CreateSubdirectory("0123");
        File.WriteAllText(Path.Combine(old.FullName, "picture"), "");
        Open().Draw(Square, density: 3);
        Assert.False(Directory.Exists(old.FullName));
    }

    DrawnPictures Open() => new(folder.FullName);
}
