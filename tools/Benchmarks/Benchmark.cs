namespace Dunetrekka.Benchmarks;

/// <summary>One thing that must stay quick.</summary>
/// <param name="Limit">The highest value that will do.</param>
/// <param name="Measure">Runs it and returns the value, a ratio for most.</param>
sealed record Benchmark(string Name, double Limit, Func<double> Measure)
{
    /// <summary>Asked after the measuring, and printed behind the row.</summary>
    public Func<string>? Remark { get; init; }
}
