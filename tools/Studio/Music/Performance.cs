namespace Dunetrekka.Studio;

/// <summary>Plays a score, a little unevenly as people do, but always alike.</summary>
public sealed class Performance(Score score, IReadOnlyList<Note> notes)
{
    public const int Rate = 44100;
    public const double WantedLoudness = -20;

    const double Unsteadiness = 0.005, Unevenness = 0.1, StrumSeconds = 0.007, LongestRing = 4;
    const double RoomLevel = -11, EchoShare = 0.42, LowestTone = 38, SoftnessDulls = 10;
    const int Variants = 4, Echoes = 4;

    readonly Random random = new(1);

    int Length => (int)Math.Round(score.Bars.Length * score.BarSeconds * Rate);

    /// <summary>One note by itself.</summary>
    public static float[] Sound(string instrument, int pitch, double seconds, int variant = 0)
    {
        var take = Band.Find(instrument)(new(seconds + LongestRing, pitch * Variants + variant, Rate), Pitches.Hertz(pitch), seconds);
        var samples = take.Damp(seconds + LongestRing / 2, LongestRing / 2 / Take.Decays).Samples;
        return samples[..(Array.FindLastIndex(samples, sample => Math.Abs(sample) > 1e-5) + 1)];
    }

    public Stereo Play()
    {
        var mix = new Stereo(Length, Rate);
        foreach (var part in notes.GroupBy(note => note.Player))
        {
            var player = score.Players[part.Key];
            var alone = Play(player, part);
            mix.Add(alone, Loudness.GainTo(WantedLoudness + player.Level, alone));
        }
        var room = Room.Answer(mix.Mono(), Rate, score.Room);
        mix = mix.Add(room, Loudness.GainTo(Loudness.Of(mix) + RoomLevel, room)).Through(Filter.HighPass(LowestTone, Rate), isLoop: true);
        return new Stereo(Length, Rate).Add(mix, Loudness.GainTo(WantedLoudness, mix));
    }

    Stereo Play(Player player, IEnumerable<Note> part)
    {
        var alone = new Stereo(Length, Rate);
        var sounds = new Dictionary<(int Pitch, double Seconds, int Variant), float[]>();
        foreach (var note in part)
        {
            var at = score.SecondsAt(note.Beat);
            var key = (note.Pitch, Seconds: Math.Round(score.SecondsAt(note.Beat + note.Beats) - at, 2), Variant: random.Next(Variants));
            if (!sounds.TryGetValue(key, out var sound)) sounds[key] = sound = Sound(player.Instrument, key.Pitch, key.Seconds, key.Variant);
            // What is played softly has less edge too.
            sound = Filter.HighShelf(2500, Rate, SoftnessDulls * (note.Strength - 1)).Apply(sound);

            // Nothing comes before the first beat, where a new player begins to listen.
            at = Math.Max(0, at + Chance(Unsteadiness)) + note.Strum * StrumSeconds;
            var strength = note.Strength * (1 + Chance(Unevenness));
            alone.Place(sound, at, strength, player.Pan);
            var gap = player.Echo * 60 / score.Tempo;
            for (var echo = 1; echo <= Echoes && gap > 0; echo++)
                alone.Place(sound, at + echo * gap, strength * Math.Pow(EchoShare, echo), player.Pan * Math.Pow(-1, echo));
        }
        return alone;
    }

    double Chance(double most) => (random.NextDouble() * 2 - 1) * most;
}
