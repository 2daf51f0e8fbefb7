namespace Dunetrekka.Studio;

/// <summary>Notes are counted in semitones, with the middle C, C4, at 60.</summary>
public static class Pitches
{
    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    /// <summary>Such as "F#5" or "Bb4".</summary>
    public static int Parse(string name) => Split(name) is var (pitchClass, rest) && int.TryParse(rest, out var octave)
        ? pitchClass + 12 * (octave + 1)
        : throw new FormatException($"\"{name}\" is no note.");

    /// <summary>The note's name at the beginning of a text, from 0 for C, and what follows it.</summary>
    public static (int PitchClass, string After) Split(string text)
    {
        var natural = "C.D.EF.G.A.B".IndexOf(text[0]);
        if (natural < 0) throw new FormatException($"\"{text}\" begins with no note.");
        return text[1..] switch
        {
            ['#', .. var rest] => (natural + 1, rest),
            ['b', .. var rest] => (natural - 1, rest),
            var rest => (natural, rest),
        };
    }

    /// <summary>The first note of this name from another one upwards.</summary>
    public static int Above(int lowest, int pitchClass) => lowest + ((pitchClass - lowest) % 12 + 12) % 12;
}
