namespace Dunetrekka.Engine.Tests.Hosting;

public sealed class OnlyWindowTests : IDisposable
{
    readonly string folder = Path.Combine(Directory.CreateTempSubdirectory("window").FullName, "data");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(folder)!, recursive: true);

    [Fact]
    public async Task Whoever_starts_the_game_again_is_led_to_its_window_or_gets_one_when_that_closes()
    {
        using var open = OnlyWindow.Claim(folder)!;
        var again = StartAgain();
        Assert.True(SpinWait.SpinUntil(open.TakeCall, TimeSpan.FromSeconds(10)));
        Assert.Null(await again);

        var late = StartAgain();
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(folder).Length > 1, TimeSpan.FromSeconds(10)));
        open.Dispose();
        using var next = await late;
        Assert.NotNull(next);
        Assert.Single(Directory.GetFiles(folder));
    }

    [Fact]
    public void Without_a_folder_to_write_to_everybody_gets_a_window()
    {
        File.WriteAllText(folder, "No folder.");
        using var first = OnlyWindow.Claim(folder);
        using var second = OnlyWindow.Claim(folder);
        Assert.True(first is not null && second is not null);
    }

    Task<OnlyWindow?> StartAgain() => Task.Run(() => OnlyWindow.Claim(folder));
}
