using System.Globalization;

namespace Dunetrekka.RaceRunner;

/// <summary>Builds random rovers of every shape and level, races them on test grounds and missions' roads, and counts those that aren't sound.</summary>
static class DesignSurvey
{
    const int Designs = 300;

    static readonly int[] levels = [0, 4, 9];
    static readonly string[] grounds = ["flat", "gentle", "bumps", "hills", "slope20", "drop1", "drop3"];

    /// <param name="which">Numbers of designs, ranges such as 0-49, or files. Without any, the first three hundred.</param>
    public static void Run(string[] which)
    {
        var folder = Directory.CreateTempSubdirectory("races");
        var results = new List<Soundness>();
        foreach (var name in which.Length == 0 ? Names($"0-{Designs - 1}") : which.SelectMany(Names))
        {
            using var host = new HeadlessHost(new("Races", () => { }) { DataFolder = folder.FullName });
            var (race, about) = int.TryParse(name, out var number) ? Start(host, number) : (new(host, TestDesign.Read(name), TestGround.Find("hills")), "");
            var result = Soundness.Of(race);
            results.Add(result);
            Console.WriteLine($"{Path.GetFileName(name),3} {about}{race.Parts.Count,2} parts {race.Parts.Sum(part => part.Mass),3:0} kg  {result}"
                + $"{(result.IsRestless ? " RESTLESS" : "")}{(result.IsBent ? " BENT" : "")}");
            if (result.IsRestless || result.IsBent) Console.WriteLine($"    {string.Join(' ', race.Parts.Select(part => part.Object.Name))}");
        }
        folder.Delete(recursive: true);
        Console.WriteLine($"Of {results.Count} designs");
        Console.WriteLine($"  still moving 10 s after being built (over 3 cm and 0.2 m/s): {results.Count(result => result.IsRestless)}");
        Console.WriteLine($"  a link bent over 10° or open over 10 cm for more than 0.5 s: {results.Count(result => result.IsBent)}");
        Console.WriteLine(FormattableString.Invariant(
            $"  milliseconds a frame, heaviest rover: {results.Max(result => result.FrameTime):0.00} of {HeadlessHost.FrameTime * 1000:0.0}"));
    }

    static (TestRace Race, string About) Start(HeadlessHost host, int number)
    {
        var shapes = Enum.GetValues<RandomDesign.Shape>();
        var random = new Random(number);
        var shape = shapes[number % shapes.Length];
        var level = levels[number / shapes.Length % levels.Length];
        var ground = random.GetItems(random.Next(2) == 0 ? grounds : [.. Proof.Missions], 1)[0];
        Workshop.Own(level);
        return (new(host, RandomDesign.Of(shape, random.Next()), TestGround.Find(ground)), $"{shape,-8} level {level + 1,2} {ground,-11} ");
    }

    static IEnumerable<string> Names(string range) => range.Split('-') is [var from, var to] && int.TryParse(from, out var first)
        ? Enumerable.Range(first, int.Parse(to, CultureInfo.InvariantCulture) - first + 1).Select(number => $"{number}")
        : [range];
}
