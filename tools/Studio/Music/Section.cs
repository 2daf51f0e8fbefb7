namespace Dunetrekka.Studio;

/// <summary>Some bars of a piece. Each player has a list of phrases, which is repeated until the section is full.</summary>
/// <param name="Chords">One for each bar, or two with a comma between.</param>
/// <param name="Fill">The drums of the last bar.</param>
public sealed record Section(
    string Name, string Chords, OrderedDictionary<string, string> Tune, OrderedDictionary<string, string> Backing, string Drums, string Fill)
{
    public Chord[][] Bars => field ??= [.. Chords.Split(' ').Select(bar => bar.Split(',').Select(Chord.Parse).ToArray())];
}
