using Dunetrekka.Game;
using Newtonsoft.Json;

namespace Dunetrekka.Studio;

/// <summary>A piece of content/music, in 4/4; docs/sound.md tells how it is written.</summary>
/// <param name="Swing">The share of a beat that its first eighth takes.</param>
/// <param name="Room">Seconds that the room rings.</param>
/// <param name="Drums">Patterns, each with a line for every drum in it.</param>
public sealed record Score(
    AudioClipsEnum Clip, int Tempo, string Key, double Swing, double Room, OrderedDictionary<string, Player> Players,
    Dictionary<string, string> Phrases, Dictionary<string, OrderedDictionary<string, string>> Drums, Section[] Sections)
{
    public const int BeatsInBar = 4;

    /// <summary>The chords of every bar.</summary>
    public Chord[][] Bars => field ??= [.. Sections.SelectMany(section => section.Bars)];

    public double BarSeconds => BeatsInBar * 60.0 / Tempo;

    public static Score Read(string path) => JsonConvert.DeserializeObject<Score>(
        File.ReadAllText(path), new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error })!;

    public int FirstBarOf(Section section) => Sections.TakeWhile(other => !ReferenceEquals(other, section)).Sum(other => other.Bars.Length);

    /// <summary>After the last bar comes the first.</summary>
    public Chord ChordAt(double beat)
    {
        var bar = Bars[(int)(beat / BeatsInBar) % Bars.Length];
        return bar[(int)(beat % BeatsInBar / BeatsInBar * bar.Length)];
    }

    public double SecondsAt(double beat)
    {
        var share = beat % 1;
        var swung = share < 0.5 ? share * 2 * Swing : double.Lerp(Swing, 1, share * 2 - 1);
        return (beat - share + swung) * 60 / Tempo;
    }
}

/// <summary>Some bars of a piece. Each player has a list of phrases, which is repeated until the section is full.</summary>
/// <param name="Chords">One for each bar, or two with a comma between.</param>
/// <param name="Fill">The drums of the last bar.</param>
public sealed record Section(
    string Name, string Chords, OrderedDictionary<string, string> Tune, OrderedDictionary<string, string> Backing, string Drums, string Fill)
{
    public Chord[][] Bars => field ??= [.. Chords.Split(' ').Select(bar => bar.Split(',').Select(Chord.Parse).ToArray())];
}

/// <summary>Somebody who plays in a piece.</summary>
/// <param name="Level">Loudness while playing, in LU beside the others.</param>
/// <param name="Pan">From −1 at the left to 1 at the right.</param>
/// <param name="Octave">Shifts the notes that are written out.</param>
/// <param name="From">The lowest note for what is taken from the chords.</param>
/// <param name="Echo">Beats between the echoes, if there are any.</param>
public sealed record Player(string Instrument, double Level, double Pan, int Octave, string? From, double Echo);
