namespace Dunetrekka.RaceRunner;

/// <summary>What came of the proof of a track. It holds when there are no faults.</summary>
public sealed record Verdict(string Track)
{
    public List<string> Lines { get; } = [];

    public List<string> Faults { get; } = [];

    /// <summary>What is known of a mission, once it was driven.</summary>
    public MissionFacts? Facts { get; set; }

    /// <summary>How others than the solution get on in a mission, where that is judged.</summary>
    public Fare? Fare { get; set; }

    /// <summary>The metres of each week on an endless track.</summary>
    public List<double> Distances { get; } = [];

    public void Needs(bool holds, string fault)
    {
        if (!holds) Faults.Add(fault);
    }

    public override string ToString() => string.Join("\n  ",
        [$"{Track}: {(Faults.Count == 0 ? "PROVEN" : "NOT PROVEN")}", .. Lines, .. Faults.Select(fault => $"FAULT {fault}")]);
}
