namespace Dunetrekka.Engine.Tests.Storage;

public class DataFilesTests
{
    [Fact]
    public void A_file_is_written_as_a_whole_read_and_deleted()
    {
        using var run = new TestRun();
        Assert.Null(App.Files.ReadText("replays/best.txt"));

        App.Files.Write("replays/best.txt", "a long first text");
        App.Files.Write("replays/best.txt", "short");
        Assert.Equal("short", App.Files.ReadText("replays/best.txt"));
        Assert.Equal("short"u8.ToArray(), App.Files.ReadBytes("replays/best.txt"));
        Assert.Equal("short", new DataFiles(run.DataFolder + "/").ReadText("replays/best.txt"));
        Assert.Single(Directory.GetFiles(Path.Combine(run.DataFolder, "replays")));

        App.Files.Delete("replays/best.txt");
        App.Files.Delete("replays/best.txt");
        Assert.False(App.Files.Exists("replays/best.txt"));
    }

    [Fact]
    public void What_a_killed_run_had_begun_to_write_goes_with_the_next_write()
    {
        using var run = new TestRun();
        Directory.CreateDirectory(Path.Combine(run.DataFolder, "orders"));
        var (orphan, busy) = (Path.Combine(run.DataFolder, "orders", "1.json.new"), Path.Combine(run.DataFolder, "orders", "2.json.new"));
        File.WriteAllText(orphan, "{ \"pai");
        using var other = File.Create(busy);
        App.Files.Write("orders/3.json", "{}");
        Assert.Equal((false, true), (File.Exists(orphan), File.Exists(busy)));
    }

    [Theory]
    [InlineData("../other.txt")]
    [InlineData("a/../../other.txt")]
    [InlineData("/etc/passwd")]
    [InlineData("")]
    [InlineData(".")]
    public void Names_that_leave_the_data_folder_are_refused(string name)
    {
        using var run = new TestRun();
        Assert.Throws<ArgumentException>(() => App.Files.Write(name, "x"));
        Assert.Throws<ArgumentException>(() => App.Files.ReadText(name));
    }
}
