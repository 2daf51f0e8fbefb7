namespace Dunetrekka.Studio;

/// <summary>Holds a score against the rules of composing, and its instruments against the tuning fork.</summary>
public sealed class ScoreChecks(Score score, IReadOnlyList<Note> notes)
{
    const int OctaveAndAHalf = 18, TuneBars = 8;

    /// <summary>The tune as it is written, whoever plays it.</summary>
    readonly Note[] tune =
        [.. notes.Where(note => note.Leads).Select(note => note with { Pitch = note.Pitch - 12 * score.Players[note.Player].Octave })];

    public IEnumerable<Figure> All() =>
    [
        new("tuning cents", notes.Where(note => note.Pitch > 0).GroupBy(note => score.Players[note.Player].Instrument).Max(Mistuning), Most: 5),
        new("tune's range", tune.Max(note => note.Pitch) - tune.Min(note => note.Pitch), Most: OctaveAndAHalf),
        new("by step %", 100 * tune.Zip(tune.Skip(1), (one, next) => Math.Abs(next.Pitch - one.Pitch) <= 2 ? 1.0 : 0).Average(), Least: 50),
        new("strong beats off chord", tune.Count(note => note.Beat % 2 == 0 && !score.ChordAt(note.Beat).Holds(note.Pitch)), Most: 0),
        new("same eight bars", MostRepeats(), Most: 4),
        new("same voices again", score.Sections.Where((section, index) =>
            VoicesOf(section).SetEquals(VoicesOf(score.Sections[(index + 1) % score.Sections.Length]))).Count(), Most: 0),
    ];

    HashSet<string> VoicesOf(Section section) => [.. section.Tune.Keys, .. section.Backing.Keys, .. score.Drums[section.Drums].Keys];

    int MostRepeats()
    {
        var bars = tune.ToLookup(note => (int)(note.Beat / Score.BeatsInBar), note => $"{note.Beat % Score.BeatsInBar}:{note.Pitch}");
        return Enumerable.Range(0, score.Bars.Length - TuneBars + 1)
            .CountBy(first => string.Join('|', Enumerable.Range(first, TuneBars).Select(bar => string.Join(' ', bars[bar]))))
            .Max(same => same.Value);
    }

    /// <summary>The worst of an instrument's lowest, middle and highest note.</summary>
    static double Mistuning(IGrouping<string, Note> played)
    {
        var pitches = played.Select(note => note.Pitch).Distinct().Order().ToArray();
        return new[] { pitches[0], pitches[pitches.Length / 2], pitches[^1] }.Max(pitch => Math.Abs(Cents(played.Key, pitch)));
    }

    /// <summary>By the strongest partial within half an octave of the note.</summary>
    static double Cents(string instrument, int pitch)
    {
        const int Size = 16384;
        var spectrum = new Spectrum(Size, Performance.Rate);
        var hertz = Pitches.Hertz(pitch);
        var power = spectrum.At([.. Performance.Sound(instrument, pitch, seconds: 1), .. new float[Size]], Size / 2.0 / Performance.Rate);
        var top = Enumerable.Range(spectrum.BinOf(hertz * 0.7), spectrum.BinOf(hertz * 0.7)).MaxBy(bin => power[bin]);
        var (below, at, above) = (Math.Log(power[top - 1]), Math.Log(power[top]), Math.Log(power[top + 1]));
        return 1200 * Math.Log2(spectrum.HertzOf(top + (below - above) / (2 * (below - 2 * at + above))) / hertz);
    }
}
