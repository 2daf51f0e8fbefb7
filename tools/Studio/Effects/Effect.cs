namespace Dunetrekka.Studio;

/// <summary>A file of content/sounds.</summary>
/// <param name="Peak">Its highest level, from 0 to 1.</param>
public sealed record Effect(string Name, double Peak, Take Take)
{
    /// <summary>An answer to a click: short, and softer than the events of a race.</summary>
    public bool IsInterface { get; init; }

    public double Shortest { get; init; }

    public double Longest { get; init; } = double.PositiveInfinity;

    /// <summary>For sounds that are cut off: the seconds in which most of them must be over.</summary>
    public double? SpeaksWithin { get; init; }

    /// <summary>The hertz between which nearly all of it must lie.</summary>
    public (double Lowest, double Highest)? Band { get; init; }

    /// <summary>So many effects, numbered from 1.</summary>
    public static IEnumerable<Effect> Variants(string name, int count, double peak, Func<int, Take> make) =>
        Enumerable.Range(0, count).Select(index => new Effect($"{name}_{index + 1}", peak, make(index)));

    public void Save(string path)
    {
        const double Lowest = 25, LastFade = 0.01;
        var samples = Filter.HighPass(Lowest, Take.Rate).Apply(Take.Samples, Take.IsLoop);
        if (!Take.IsLoop)
        {
            samples[0] = 0;
            for (var i = 0; i < LastFade * Take.Rate; i++) samples[^(i + 1)] *= (float)(i / (LastFade * Take.Rate));
        }
        var scale = Peak / samples.Max(Math.Abs);
        WavFile.Write(path, Take.Rate, channels: 1, [.. samples.Select(sample => Stereo.Level(sample * scale))]);
    }
}
