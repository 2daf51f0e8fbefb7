namespace Dunetrekka.Engine.Tests;

/// <summary>
/// A headless run for one test, with a data folder of its own. Fails the test when an error was logged that it did not expect.
/// The end of the log is in the test's output, which is shown when it fails.
/// </summary>
sealed class TestRun : IDisposable
{
    const int LinesShown = 20;

    readonly List<string> errors = [];
    readonly GameSetup setup;
    readonly string folder = Directory.CreateTempSubdirectory("dunetrekka").FullName;
    Log? log;

    /// <param name="content">The folder of the content, when it isn't the game's own.</param>
    public TestRun(Action? start = null, string? content = null)
    {
        setup = new("Test", () =>
        {
            log = App.Log;
            log.Written += (level, text) =>
            {
                if (level == LogLevel.Error) errors.Add(text);
            };
            start?.Invoke();
        })
        { DataFolder = folder, ScreenSize = new(1600, 1000) };
        if (content is not null) setup = setup with { ContentFolder = content };
        Host = new(setup);
    }

    public HeadlessHost Host { get; private set; }

    public string DataFolder => folder;

    /// <summary>The errors logged so far; reading them tells that the test expects them.</summary>
    public IReadOnlyList<string> TakeErrors()
    {
        var taken = errors.ToArray();
        errors.Clear();
        return taken;
    }

    /// <summary>Ends the program and starts it again some time later.</summary>
    public void Restart(TimeSpan later = default)
    {
        var now = App.Time.UtcNow + later;
        Host.Dispose();
        Host = new(setup, now);
    }

    public SceneObject Create(string name = "Thing") => App.Scenes.Active.Create(name);

    public void Dispose()
    {
        Host.Dispose();
        TestContext.Current.TestOutputHelper?.WriteLine(string.Join('\n', log!.LastLines.TakeLast(LinesShown)));
        Directory.Delete(folder, recursive: true);
        Assert.Empty(errors);
    }
}
