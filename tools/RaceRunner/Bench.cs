using System.Collections.Concurrent;

namespace Dunetrekka.RaceRunner;

/// <summary>Gives each piece of work a game of its own, without a screen.</summary>
public static class Bench
{
    /// <exception cref="InvalidDataException">The game logged an error meanwhile.</exception>
    public static T Run<T>(Func<HeadlessHost, T> work)
    {
        var folder = Directory.CreateTempSubdirectory("races");
        try
        {
            string? firstError = null;
            using var host = new HeadlessHost(new("Races", () => App.Log.Written += Listen)
            {
                ContentFolder = SourceTree.Content, DataFolder = folder.FullName,
            })
            { ComposesPictures = false };
            Workshop.StockMissions();
            var result = work(host);
            return firstError is null ? result : throw new InvalidDataException(string.Join('\n', firstError.Split('\n').Take(4)));

            void Listen(LogLevel level, string text)
            {
                if (level == LogLevel.Error) firstError ??= text;
            }
        }
        finally { folder.Delete(recursive: true); }
    }

    /// <summary>Does a piece of work on each core, in their order.</summary>
    public static void SideBySide<T>(IEnumerable<T> pieces, Action<T> work) =>
        Partitioner.Create(pieces, EnumerablePartitionerOptions.NoBuffering).AsParallel().ForAll(work);
}
