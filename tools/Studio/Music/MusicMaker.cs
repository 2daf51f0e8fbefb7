using System.Diagnostics;

namespace Dunetrekka.Studio;

/// <summary>Makes the file of a score, and measures what the game will get from it.</summary>
public static class MusicMaker
{
    /// <param name="pictures">A folder for the piano roll and the spectrogram.</param>
    public static Report Make(string scorePath, string soundFolder, string pictures)
    {
        var name = Path.GetFileNameWithoutExtension(scorePath);
        var score = Score.Read(scorePath);
        var notes = new Notation(score).Notes();
        var file = Path.Combine(soundFolder, $"{name}.ogg");
        Encode(new Performance(score, notes).Play(), file);

        var heard = Stereo.Read(file);
        Pictures.PianoRoll(score, notes, Path.Combine(pictures, $"{name}-notes.png"));
        Pictures.Spectrogram(heard.Mono(), heard.Rate, Path.Combine(pictures, $"{name}-spectrum.png"));
        return new(name, [.. new MusicChecks(score, heard).All(), .. new ScoreChecks(score, notes).All()]);
    }

    static void Encode(Stereo sound, string path)
    {
        var plain = Path.GetTempFileName();
        try
        {
            sound.Write(plain);
            // With a serial number of its own choice the encoder would write another file each time.
            using var encoder = Process.Start("oggenc", ["--quiet", "-q", "3", "--serial", "1", "-o", path, plain]);
            encoder.WaitForExit();
            if (encoder.ExitCode != 0) throw new IOException($"oggenc could not write {path}.");
        }
        finally { File.Delete(plain); }
    }
}
