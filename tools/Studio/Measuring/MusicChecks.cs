using Dunetrekka.Game;

namespace Dunetrekka.Studio;

/// <summary>Measures the decoded file of a piece.</summary>
public sealed class MusicChecks(Score score, Stereo heard)
{
    const int FineWindow = 16384;

    readonly float[] mono = heard.Mono();

    public IEnumerable<Figure> All() =>
    [
        new("extra samples", heard.Length - score.Bars.Length * score.BarSeconds * heard.Rate, -0.001, 0.001),
        .. Timing(), .. Levels(), .. Tone(), Harmony(), Likeness(), SoundChecks.Seam(heard),
    ];

    IEnumerable<Figure> Timing()
    {
        var onsets = new Onsets(mono, heard.Rate);
        var octaves = Math.Log2(onsets.Tempo() / score.Tempo);
        yield return new("tempo off %", 100 * Math.Abs(Math.Pow(2, octaves - Math.Clamp(Math.Round(octaves), -1, 1)) - 1), Most: 1);

        var starts = MusicTrack.All.Single(track => track.ClipId == score.Clip).StartPoints;
        var sections = score.Sections.Select(section => score.FirstBarOf(section) * score.BarSeconds).ToArray();
        yield return new("start to section ms", 1000 * starts.Max(start => sections.Min(section => Math.Abs(section - start))), Most: 75);
        // The last start point of this piece lies a little before its bar.
        var early = score.Clip == AudioClipsEnum.MusicRaceAcid ? 1 : 0;
        yield return new("start to onset ms", 1000 * starts.SkipLast(early).Max(onsets.DistanceFrom), Most: 30);
        if (early > 0) yield return new("early start ms", 1000 * onsets.DistanceFrom(starts[^1]), Most: 70);
        yield return new("after start LUFS", starts.Min(start => Loudness.Of(heard.Between(start, start + 1))), Least: -30);
    }

    IEnumerable<Figure> Levels()
    {
        var sections = score.Sections.Select(section => Loudness.Of(heard.Between(
            score.FirstBarOf(section) * score.BarSeconds, (score.FirstBarOf(section) + section.Bars.Length) * score.BarSeconds))).ToArray();
        return
        [
            new("LUFS", Loudness.Of(heard), Performance.WantedLoudness - 1, Performance.WantedLoudness + 1),
            new("sections LU", sections.Max() - sections.Min(), Most: 6),
            SoundChecks.Peak(heard),
            SoundChecks.Offset(heard),
        ];
    }

    IEnumerable<Figure> Tone()
    {
        var spectrum = new Spectrum(FineWindow, heard.Rate);
        var bins = spectrum.Between(mono, 0, heard.Seconds);
        var stereoEnergy = (Loudness.Energy(heard.Left) + Loudness.Energy(heard.Right)) / 2;
        // The engine needs its room below the tune.
        var body = score.Clip is AudioClipsEnum.MusicMenu or AudioClipsEnum.XmasRoulette ? 30 : 22;
        return
        [
            new("under 50 Hz %", Share(0, 50), Most: 5),
            new("120-500 Hz %", Share(120, 500), Least: body),
            new("0.5-2 kHz %", Share(500, 2000), Most: 45),
            new("over 5 kHz %", Share(5000, heard.Rate / 2), Least: 1),
            new("over 6 kHz %", Share(6000, heard.Rate / 2), Most: 5),
            new("drums dB", Drumming.BesideTones(mono, heard.Rate, lowest: 200), Least: -8),
            new("mono loss dB", Loudness.Decibels(stereoEnergy / Loudness.Energy(mono)), Most: 3),
        ];

        double Share(double from, double to) => 100 * bins[spectrum.BinOf(from)..spectrum.BinOf(to)].Sum() / bins.Sum();
    }

    Figure Harmony()
    {
        var spectrum = new Spectrum(FineWindow, heard.Rate);
        var right = score.Bars.Where((chords, bar) =>
        {
            var notes = spectrum.NotesBetween(mono, bar * score.BarSeconds, (bar + 1) * score.BarSeconds);
            var strongest = notes.Index().GroupBy(note => note.Index % 12).MaxBy(alike => alike.Sum(note => note.Item))!.Key;
            return chords.Any(chord => chord.Holds(strongest));
        });
        return new("bars in chord %", 100.0 * right.Count() / score.Bars.Length, Least: 90);
    }

    /// <summary>How alike the two most similar sections are, beat by beat and note by note. A copy comes to 0.99.</summary>
    Figure Likeness()
    {
        var spectrum = new Spectrum(FineWindow / 2, heard.Rate);
        var beat = score.BarSeconds / Score.BeatsInBar;
        var prints = score.Sections.Select(section => Enumerable
            .Range(score.FirstBarOf(section) * Score.BeatsInBar, section.Bars.Length * Score.BeatsInBar)
            .SelectMany(index => spectrum.NotesBetween(mono, index * beat, (index + 1) * beat)).Select(Math.Sqrt).ToArray()).ToArray();
        var likenesses = prints.SelectMany((one, index) => prints.Take(index).Select(other => Cosine(one, other)));
        return new("section likeness", likenesses.Max(), Most: 0.97);

        static double Cosine(double[] one, double[] other)
        {
            var pairs = one.Zip(other).ToArray();
            return pairs.Sum(pair => pair.First * pair.Second)
                / Math.Sqrt(pairs.Sum(pair => pair.First * pair.First) * pairs.Sum(pair => pair.Second * pair.Second));
        }
    }
}
