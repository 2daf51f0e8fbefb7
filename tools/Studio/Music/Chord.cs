namespace Dunetrekka.Studio;

/// <summary>A chord such as "Am7" or "G/F", or a key such as "D dorian".</summary>
/// <param name="Steps">Semitones above the root.</param>
public sealed record Chord(int Root, int[] Steps, int Bass)
{
    public static Chord Parse(string name)
    {
        var halves = name.Split('/');
        var (root, kind) = Pitches.Split(halves[0]);
        int[] steps = kind.Trim() switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "dim" => [0, 3, 6],
            "major" => [0, 2, 4, 5, 7, 9, 11],
            "lydian" => [0, 2, 4, 6, 7, 9, 11],
            "dorian" => [0, 2, 3, 5, 7, 9, 10],
            "minor" => [0, 2, 3, 5, 7, 8, 10],
            "harmonic minor" => [0, 2, 3, 5, 7, 8, 11],
            _ => throw new FormatException($"\"{name}\" is no chord."),
        };
        return new(root, steps, Pitches.Split(halves[^1]).PitchClass);
    }

    public bool Holds(int note) => Steps.Contains(Pitches.Above(0, note - Root)) || Pitches.Above(0, note - Bass) == 0;

    /// <summary>Three of its notes from a note upwards, and then again an octave higher. A chord of four leaves its root to the bass.</summary>
    public int Voice(int lowest, int index) =>
        Steps.TakeLast(3).Select(step => Pitches.Above(lowest, Root + step)).Order().ElementAt(index % 3) + index / 3 * 12;
}
