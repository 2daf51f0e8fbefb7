namespace Dunetrekka.Studio;

/// <summary>Something that was measured, and between which limits it belongs.</summary>
public sealed record Figure(string Name, double Value, double Least = double.NegativeInfinity, double Most = double.PositiveInfinity)
{
    public bool IsMet => Value >= Least && Value <= Most;

    public string Limit => double.IsInfinity(Least) ? double.IsInfinity(Most) ? "" : $"at most {Most:0.###}"
        : double.IsInfinity(Most) ? $"at least {Least:0.###}" : $"{Least:0.###} to {Most:0.###}";

    public override string ToString() => $"{Value:0.###}{(IsMet ? "" : "!")}";
}
