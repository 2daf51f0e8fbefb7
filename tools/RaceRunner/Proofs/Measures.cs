namespace Dunetrekka.RaceRunner;

/// <summary>Finds the limits of some rovers on each planet, with the parts' levels of its time, for those who lay tracks.</summary>
static class Measures
{
    const int Halvings = 6;

    static readonly Dictionary<string, string[]> rovers = new()
    {
        ["first"] = [". cab - .", "battery - - parcel", "f1 f1 f1 f1", "wheel . . wheel"],
        ["rocket"] = [". top cab - .", ". battery - - parcel", "rocket f1 f1 f1 f1", ". wheel . . wheel"],
        ["long"] = [". . . cab - .", "battery . parcel - - .", "f1 f1 f1 f1 f1 f1", "wheel wheel . . wheel wheel"],
    };

    /// <summary>What is asked, the most that is tried, and the stretches for a value.</summary>
    static readonly (string Name, float Most, Func<float, Stretch[]> Lay)[] tasks =
    [
        ("gap", 16, metres => [Level(40), new GapStretch { Length = metres }]),
        ("jump", 32, metres => [Level(40), new RampStretch { Length = 8, Rise = 1.5f }, new GapStretch { Length = metres, Rise = -1.5f }]),
        ("drop", 12, metres => [Level(40), new StepsStretch { Length = 20, Rise = -metres }]),
        ("ledge", 1.6f, metres => [new StepsStretch { Length = 20, Rise = metres }]),
        ("water", 6, metres => Pool(FluidKind.Water, metres)),
        ("swamp", 3.2f, metres => Pool(FluidKind.Swamp, metres)),
        ("quicksand", 3.2f, metres => Pool(FluidKind.Quicksand, metres)),
        ("acid", 3.2f, metres => Pool(FluidKind.Acid, metres)),
        ("climb", 64, degrees => Climb(degrees, null)),
        ("on sand", 64, degrees => Climb(degrees, PatchMaterial.Sand)),
        ("on ice", 64, degrees => Climb(degrees, PatchMaterial.Ice)),
        ("to caps", 12, metres => [Level(40), new StepsStretch { Length = 30, Rise = -metres, Patch = PatchMaterial.Caps }]),
    ];

    /// <param name="choices">A mission for its solution, or with a rover's name and perhaps other wheels: l3_m1:long:spike.</param>
    public static void Print(string[] choices)
    {
        Console.WriteLine($"| | {string.Join(" | ", tasks.Select(task => task.Name))} |");
        foreach (var choice in choices)
        {
            var words = choice.Split(':');
            var rows = words.Length > 1 ? rovers[words[1]] : Solution.Load(words[0]).Rover;
            if (words.Length > 2) rows = Array.ConvertAll(rows, row => row.Replace("wheel", words[2]));
            var limits = tasks.Select(task => Limit(task.Most, value => Masters(words[0], rows, task.Lay(value))));
            Console.WriteLine($"| {choice} | {string.Join(" | ", limits.Select(limit => limit.ToString(limit < 10 ? "0.0" : "0")))} |");
        }
    }

    static float Limit(float most, Func<float, bool> isMastered)
    {
        var (low, high) = (0f, most);
        for (var i = 0; i < Halvings; i++)
        {
            var middle = (low + high) / 2;
            if (isMastered(middle)) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>Whether a rover wins three stars on these stretches with throttle and boost alone.</summary>
    static bool Masters(string mission, string[] rows, Stretch[] stretches) => Bench.Run(host =>
    {
        const float RunOut = 20;
        var line = new TrackLine(new(TrackPlan.LevelStart, 0));
        foreach (var stretch in stretches) stretch.Shape(line);
        var track = TrackPlan.ForMission(new() { Idea = "A measure.", Stretches = stretches }, Planet.Load("terra"), line.End.X + RunOut);
        return MissionRace.Start(new(mission, track, RoverDesigns.Open(RoverDrawing.Read(rows)), [Order.Parse(0, "boost")]))
            .Finish(host).Stars == 3;
    });

    static LevelStretch Level(float length) => new() { Length = length };

    static Stretch[] Pool(FluidKind fluid, float depth) =>
        [new PoolStretch { Length = 30, Shore = Math.Clamp(depth * 5, 4, 15), Depth = MathF.Max(depth, 0.1f), Fluid = fluid }];

    /// <summary>A slope so high that a run-up doesn't do it.</summary>
    static Stretch[] Climb(float degrees, PatchMaterial? patch)
    {
        const float Foot = 8, Length = 120;
        var slope = MathF.Tan(Angle.ToRadians(degrees));
        return [new RampStretch { Length = Foot, Rise = slope * Foot / 1.57f },
            new PointsStretch { Points = [Length * Angle.Direction(degrees)], Patch = patch },
            Level(6)];
    }
}
