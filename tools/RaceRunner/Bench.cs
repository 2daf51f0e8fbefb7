namespace Dunetrekka.RaceRunner;

/// <summary>Gives each piece of work a game of its own, without a screen and without its log.</summary>
public static class Bench
{
    /// <exception cref="InvalidDataException">The game logged an error meanwhile.</exception>
    public static T Run<T>(Func<HeadlessHost, T> work)
    {
        var folder = Directory.CreateTempSubdirectory("races");
        var console = (Console.Out, Console.Error);
        var log = new StringWriter();
        Console.SetOut(log);
        Console.SetError(log);
        try
        {
            using var host = new HeadlessHost(new("Races", () => { }) { ContentFolder = SourceTree.Content, DataFolder = folder.FullName });
            Workshop.StockMissions();
            var result = work(host);
            return log.ToString().IndexOf("Error:", StringComparison.Ordinal) is var error and >= 0
                ? throw new InvalidDataException(string.Join('\n', log.ToString()[error..].Split('\n').Take(4)))
                : result;
        }
        finally
        {
            Console.SetOut(console.Out);
            Console.SetError(console.Error);
            folder.Delete(recursive: true);
        }
    }
}
