using System.Diagnostics;
using System.Globalization;
using Dunetrekka.RaceRunner;

// races                                        names designs and grounds
// races DESIGN GROUND [INPUT…] [--every 0.5]   drives and prints a row a second; 12 is throttle for 12 seconds, 5:brake, 3:gas+boost,
//                                              2:none others. Without inputs it is full throttle until the race ends
// races … --planet acid                        fills the pools with what that planet has
// races missions [MISSION…]                    drives the campaign with the rovers of its time, for the simulator of weeks of play
// races designs [0-49 | FILE…]                 builds and races random rovers, and counts those that shake or bend
if (args is ["designs", ..])
{
    DesignSurvey.Run(args[1..]);
    return;
}
if (args is ["missions", ..])
{
    MissionSurvey.Run(args[1..]);
    return;
}
if (args.Length < 2)
{
    using var idle = new HeadlessHost(new("Races", () => { }));
    Console.WriteLine($"designs: {string.Join(", ", RoverDesigns.Names)}\ngrounds: {string.Join(", ", TestGround.All.Select(ground => ground.Name))}");
    return;
}

var watch = Stopwatch.StartNew();
var folder = Directory.CreateTempSubdirectory("races");
using (var host = new HeadlessHost(new("Races", () => { }) { DataFolder = folder.FullName }))
{
    TrackController.Instance.Biome = Enum.Parse<BiomeType>(After("--planet") ?? "terra", ignoreCase: true);
    var race = new TestRace(host, args[0], args[1]) { RowEvery = Number(After("--every") ?? "1") };
    var inputs = args[2..].TakeWhile(arg => !arg.StartsWith("--")).ToArray();
    foreach (var input in inputs.Length == 0 ? ["120"] : inputs)
    {
        var words = input.Split(':');
        race.Hold(words.Length == 1 ? RaceInput.Gas : Enum.Parse<RaceInput>(words[1].Replace('+', ','), ignoreCase: true), Number(words[0]));
    }
    Console.WriteLine(RaceRow.Head);
    foreach (var row in race.Rows) Console.WriteLine(row);
    foreach (var part in race.Parts)
        Console.WriteLine($"  {part.Object.Name,-28} {part.ElementState,-8} {part.Health.CurrentValue,3} of {part.MaxHealth,3}  {part.Mass,5:0.0} kg");
    Console.WriteLine($"{race.End?.ToString() ?? "no end"} after {race.Rows[^1].Time:0.0} s, driven in {watch.Elapsed.TotalSeconds:0.0} s");
}
folder.Delete(recursive: true);

string? After(string option) => args.SkipWhile(arg => arg != option).ElementAtOrDefault(1);

static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
