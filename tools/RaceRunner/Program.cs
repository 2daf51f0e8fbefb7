using System.Diagnostics;
using System.Globalization;
using Dunetrekka.RaceRunner;

// races                                        names designs and grounds
// races DESIGN GROUND [INPUT…] [--every 0.5]   drives and prints a row a second; 12 is throttle for 12 seconds, 5:brake, 3:gas+boost,
//                                              2:none others. Without inputs it is full throttle until the race ends
// races … --planet acid                        fills the pools with what that planet has
// races designs [0-49 | FILE…]                 builds and races random rovers, and counts those that shake or bend
// races missions [l2_m3 | l2…] [--seeds 1]     proves missions by their solutions; --renew hands the measures to tools/Balance
// races hints [l1_m6 | l1…] [--seeds 1]        proves only what the garage's hints show and say
// races fare [l2_m3 | l2…] [throttle…] [--seeds 1]   tells how the careful and the careless get on, and what stops them; see Trial
// races chunks [terra/ford | terra…]           the same for the chunks of endless tracks
// races endless [l1…]                          drives the endless tracks of four weeks
// races rivals [l1…] [--renew]                 drives the rivals' rovers there, and tells whether the boards are as they should be
// races owned MISSION                          tells what a player has by then
// races lay TRACK                              tells where its stretches and things lie
// races trace TRACK [throttle | recipe | early…] [--seed 2] [--every 0.2] [--from 100] [--to 160]   prints one run of a proof
// races measure l3_m2 l3_m1:long:spike…        prints how far rovers jump, wade and float, and what they climb
var words = args.TakeWhile(arg => !arg.StartsWith("--")).ToArray();
// The machine stays usable while all tracks are driven.
if (words.Length == 1) Process.GetCurrentProcess().PriorityClass = ProcessPriorityClass.BelowNormal;
try
{
    switch (words)
    {
        case ["designs", .. var which]:
            DesignSurvey.Run(which);
            return 0;
        case ["missions" or "chunks" or "endless", .. var which]:
            var tracks = words[0] switch { "missions" => Proof.Missions, "chunks" => Proof.Chunks, _ => Proof.EndlessMissions };
            return ProofCommands.Prove(tracks, which, (int)Option("--seeds", Proof.AllSeeds), args.Contains("--renew")) ? 0 : 1;
        case ["hints", .. var which]:
            List<string> hints = [.. Hint.Missions.Select(mission => mission + Proof.HintAlone)];
            return ProofCommands.Prove(hints, which, (int)Option("--seeds", Proof.AllSeeds), renews: false) ? 0 : 1;
        case ["fare", .. var which]:
            FareSurvey.Run(which, (int)Option("--seeds", Proof.AllSeeds));
            return 0;
        case ["rivals", .. var which]:
            return RivalSurvey.Run(which, args.Contains("--renew")) ? 0 : 1;
        case ["owned", var mission]:
            Console.WriteLine(Bench.Run(_ => new Belongings(mission).ToString()));
            return 0;
        case ["lay", var track]:
            ProofCommands.Lay(track);
            return 0;
        case ["trace", var track, .. var trial]:
            ProofCommands.Trace(track, Enum.Parse<Trial>(trial.FirstOrDefault("solution"), ignoreCase: true), (int)Option("--seed", 0),
                Option("--every", 0.5f), Option("--from", float.MinValue), Option("--to", float.MaxValue));
            return 0;
        case ["measure", .. var choices]:
            Measures.Print(choices);
            return 0;
    }
}
catch (Exception error) when (Proof.MistakeIn(error) is { } mistake)
{
    Console.Error.WriteLine(mistake);
    return 1;
}
if (args.Length < 2)
{
    using var idle = new HeadlessHost(new("Races", () => { }));
    Console.WriteLine($"designs: {string.Join(", ", RoverDesigns.Names)}\ngrounds: {string.Join(", ", TestGround.All.Select(ground => ground.Name))}");
    return 0;
}

var watch = Stopwatch.StartNew();
var folder = Directory.CreateTempSubdirectory("races");
using (var host = new HeadlessHost(new("Races", () => { }) { DataFolder = folder.FullName }))
{
    TrackController.Instance.Biome = Enum.Parse<BiomeType>(After("--planet") ?? "terra", ignoreCase: true);
    var race = new TestRace(host, args[0], args[1]) { RowEvery = Option("--every", 1) };
    var inputs = words[2..];
    foreach (var input in inputs.Length == 0 ? ["120"] : inputs)
    {
        var held = input.Split(':');
        race.Hold(held.Length == 1 ? RaceInput.Gas : Enum.Parse<RaceInput>(held[1].Replace('+', ','), ignoreCase: true), Number(held[0]));
    }
    Console.WriteLine(RaceRow.Head);
    foreach (var row in race.Rows) Console.WriteLine(row);
    foreach (var part in race.Parts)
        Console.WriteLine($"  {part.Object.Name,-28} {part.ElementState,-8} {part.Health.CurrentValue,3} of {part.MaxHealth,3}  {part.Mass,5:0.0} kg");
    Console.WriteLine($"{race.End?.ToString() ?? "no end"} after {race.Rows[^1].Time:0.0} s, driven in {watch.Elapsed.TotalSeconds:0.0} s");
}
folder.Delete(recursive: true);
return 0;

string? After(string option) => args.SkipWhile(arg => arg != option).ElementAtOrDefault(1);

float Option(string option, float otherwise) => After(option) is { } text ? Number(text) : otherwise;

static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
