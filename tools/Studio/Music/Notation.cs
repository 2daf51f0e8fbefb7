namespace Dunetrekka.Studio;

/// <summary>Turns the phrases and patterns of a score into notes.</summary>
public sealed class Notation(Score score)
{
    const string Rest = ".", Hold = "-";
    const char Accent = '!';
    const double AccentStrength = 1.3;

    public List<Note> Notes() => [.. score.Sections.SelectMany(NotesOf)];

    IEnumerable<Note> NotesOf(Section section) =>
    [
        .. section.Tune.SelectMany((part, index) => Line(section, part.Key, part.Value).Select(note => note with { Leads = index == 0 })),
        .. section.Backing.SelectMany(part => Line(section, part.Key, part.Value)),
        .. Enumerable.Range(0, section.Bars.Length).SelectMany(bar => Drums(section, bar)),
    ];

    List<Note> Line(Section section, string player, string phrases)
    {
        var bars = phrases.Split(' ').SelectMany(name => name == Rest ? [Rest] : score.Phrases[name].Split('|')).ToArray();
        if (section.Bars.Length % bars.Length != 0) throw new FormatException($"\"{phrases}\" doesn't fit into \"{section.Name}\".");
        var notes = new List<Note>();
        var sounding = 0;
        for (var bar = 0; bar < section.Bars.Length; bar++)
        {
            foreach (var (sign, beat, beats) in Signs(bars[bar % bars.Length], score.FirstBarOf(section) + bar))
            {
                if (sign == Hold)
                {
                    for (var i = 1; i <= sounding; i++) notes[^i] = notes[^i] with { Beats = notes[^i].Beats + beats };
                    continue;
                }
                var pitches = PitchesOf(sign.TrimEnd(Accent), score.Players[player], beat);
                var strength = sign.EndsWith(Accent) ? AccentStrength : 1;
                notes.AddRange(pitches.Select((pitch, index) => new Note(player, beat, beats, pitch, strength, index)));
                sounding = pitches.Length;
            }
        }
        return [.. notes.Select(note => note with { Strength = note.Strength * Stress(note) })];
    }

    /// <summary>Signs share their bar evenly, and those with commas between them their place.</summary>
    static IEnumerable<(string Sign, double Beat, double Beats)> Signs(string text, int bar)
    {
        var places = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (!int.IsPow2(places.Length)) throw new FormatException($"The bar \"{text}\" has {places.Length} places.");
        var beats = (double)Score.BeatsInBar / places.Length;
        return places.Select(place => place.Split(',')).SelectMany((signs, place) => signs.Select((sign, index) =>
            (sign, bar * Score.BeatsInBar + (place + (double)index / signs.Length) * beats, beats / signs.Length)));
    }

    int[] PitchesOf(string sign, Player player, double beat)
    {
        if (sign == Rest) return [];
        if (char.IsUpper(sign[0])) return [Pitches.Parse(sign) + 12 * player.Octave];
        var chord = score.ChordAt(beat);
        var lowest = Pitches.Parse(player.From ?? throw new FormatException($"\"{sign}\" needs a \"from\"."));
        return [.. sign.Select(letter => letter switch
        {
            '1' => Pitches.Above(lowest, chord.Bass),
            // A chord that begins in the middle of its bar needs its root first.
            '5' when !ReferenceEquals(chord, score.ChordAt(Math.Max(0, beat - 0.01))) => Pitches.Above(lowest, chord.Bass),
            '5' => Pitches.Above(lowest, chord.Root + chord.Steps[chord.Bass == chord.Root ? 2 : 0]),
            '8' => Pitches.Above(lowest, chord.Bass) + 12,
            '>' => StepBelow(Pitches.Above(lowest, score.ChordAt(Math.Floor(beat) + 1).Bass), chord),
            >= 'a' and <= 'f' => chord.Voice(lowest, letter - 'a'),
            _ => throw new FormatException($"\"{sign}\" means nothing."),
        })];
    }

    /// <summary>By a note of the chord if it has one there, or else of the key.</summary>
    int StepBelow(int note, Chord chord) =>
        chord.Holds(note - 1) || !chord.Holds(note - 2) && Chord.Parse(score.Key).Holds(note - 1) ? note - 1 : note - 2;

    IEnumerable<Note> Drums(Section section, int bar)
    {
        foreach (var (player, line) in score.Drums[bar == section.Bars.Length - 1 ? section.Fill : section.Drums])
        {
            var bars = line.Replace(" ", "").Split('|');
            foreach (var (sign, beat, beats) in Signs(string.Join(' ', bars[bar % bars.Length].ToCharArray()), score.FirstBarOf(section) + bar))
                if (sign != Rest) yield return new(player, beat, beats, 0, sign switch { "X" => 1, "x" => 0.7, _ => 0.4 });
        }
    }

    /// <summary>A note that begins early and holds over the beat takes the beat's stress.</summary>
    static double Stress(Note note) => (note.Beat % Score.BeatsInBar) switch
    {
        0 => 1,
        2 => 0.88,
        var beat when beat % 1 == 0 => 0.78,
        var beat when note.Beats > 1 - beat % 1 => 0.9,
        var beat => beat % 0.5 == 0 ? 0.64 : 0.54,
    };
}
