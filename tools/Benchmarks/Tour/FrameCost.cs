namespace Dunetrekka.Benchmarks;

/// <summary>In milliseconds.</summary>
/// <param name="Whole">By the wall clock.</param>
/// <param name="Busy">The processor's time for the main thread, which other programs disturb far less. Only Linux tells it.</param>
readonly record struct FrameCost(double Whole, double Busy, double Compiling, double Collecting)
{
    public FrameCost Each(FrameCost other, Func<double, double, double> pick) =>
        new(pick(Whole, other.Whole), pick(Busy, other.Busy), pick(Compiling, other.Compiling), pick(Collecting, other.Collecting));
}
