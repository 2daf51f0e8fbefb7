using SkiaSharp;

namespace Dunetrekka.Studio;

/// <summary>Shows sound to those who can't hear it.</summary>
public static class Pictures
{
    const int Width = 2000, Height = 560;

    /// <summary>A colour for each player, the tune in white frames, the drums at the bottom and a line before each section.</summary>
    public static void PianoRoll(Score score, IReadOnlyList<Note> notes, string path)
    {
        const float NoteHeight = 7, HighestNote = 100;
        var beatWidth = (float)Width / (score.Bars.Length * Score.BeatsInBar);
        using var picture = new SKBitmap(Width, Height);
        using var canvas = new SKCanvas(picture);
        using var paint = new SKPaint { Color = SKColors.Gray };
        using var frame = new SKPaint { Color = SKColors.White, IsStroke = true };
        canvas.Clear(SKColors.Black);
        foreach (var section in score.Sections) canvas.DrawRect(score.FirstBarOf(section) * Score.BeatsInBar * beatWidth, 0, 1, Height, paint);
        foreach (var note in notes.OrderBy(note => note.Leads))
        {
            var player = score.Players.IndexOf(note.Player);
            var top = note.Pitch > 0 ? (HighestNote - note.Pitch) * NoteHeight : Height - (score.Players.Count - player) * (NoteHeight + 2);
            var box = SKRect.Create((float)note.Beat * beatWidth, top, note.Pitch > 0 ? (float)note.Beats * beatWidth - 1 : 1, NoteHeight - 1);
            paint.Color = SKColor.FromHsv(player * 137 % 360, 75, 95);
            canvas.DrawRect(box, paint);
            if (note.Leads) canvas.DrawRect(box, frame);
        }
        Save(picture, path);
    }

    /// <summary>The pitches in a sound, from 30 Hz at the bottom to 20 kHz at the top, over 80 dB.</summary>
    public static void Spectrogram(float[] samples, int rate, string path, int width = Width, int window = 4096)
    {
        const double Lowest = 30, Highest = 20000, Loudest = -15, Range = 80;
        var spectrum = new Spectrum(window, rate);
        using var picture = new SKBitmap(width, Height);
        var pixels = new SKColor[width * Height];
        for (var x = 0; x < width; x++)
        {
            var power = spectrum.At(samples, (double)x / width * samples.Length / rate);
            for (var y = 0; y < Height; y++)
            {
                var strongest = power[BinAt(y + 1)..(BinAt(y) + 1)].Max();
                var heat = (float)Math.Clamp(1 + (Loudness.Decibels(strongest) - Loudest) / Range, 0, 1);
                pixels[y * width + x] = SKColor.FromHsv((250 + heat * 170) % 360, 100 - heat * heat * 50, heat * 100);
            }
        }
        picture.Pixels = pixels;
        Save(picture, path);

        int BinAt(int y) => spectrum.BinOf(Highest * Math.Pow(Lowest / Highest, (double)y / Height));
    }

    static void Save(SKBitmap picture, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
