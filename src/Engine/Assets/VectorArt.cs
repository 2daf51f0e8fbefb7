using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Dunetrekka.Engine;

/// <summary>Reads drawings and turns them into pixels. Works on any thread.</summary>
static partial class VectorArt
{
    const int LargestSide = 8192;

    /// <summary>The drawing's frame, read from the first lines of its file: size, and its own 0, 0 as a share from the lower left corner.</summary>
    public static (Vector2 Size, Vector2 Pivot) ReadFrame(string file)
    {
        using var reader = new StreamReader(file);
        var start = new char[1024];
        var text = new string(start, 0, reader.ReadBlock(start));
        if (text.Split("viewBox=\"") is not [_, var after, ..]) throw new InvalidDataException("It has no viewBox.");
        var numbers = after.Split('"')[0].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (numbers.Length != 4) throw new InvalidDataException("Its viewBox is incomplete.");

        float Number(int index) => float.Parse(numbers[index], CultureInfo.InvariantCulture);
        var (corner, size) = (new Vector2(Number(0), Number(1)), new Vector2(Number(2), Number(3)));
        if (size.X <= 0 || size.Y <= 0) throw new InvalidDataException("Its viewBox is empty.");
        return (size, corner == Vector2.Zero ? new(0.5f) : new(-corner.X / size.X, 1 + corner.Y / size.Y));
    }

    /// <summary>A drawing's text, with the other drawings that it shows as images put into it.</summary>
    public static string Read(string file) => OtherDrawing().Replace(File.ReadAllText(file), name =>
        "data:image/svg+xml;base64," + Convert.ToBase64String(File.ReadAllBytes(Path.Combine(Path.GetDirectoryName(file)!, name.Value))));

    /// <summary>Draws a whole drawing or one group of it; also tells which share of the frame the pixels cover.</summary>
    /// <param name="margin">Clear pixels around the frame, which make the edges of tilted pictures smooth.</param>
    public static (Pixels Pixels, Bounds Covered) Draw(
        string text, float density, string? group = null, Palette? palette = null, int margin = 0)
    {
        if (palette is not null)
            text = Colour().Replace(text, match => palette.TryGetValue(match.Value, out var other) ? other : match.Value);
        if (group is not null) text = Isolate(text, group);

        using var drawing = new SKSvg();
        var picture = drawing.FromSvg(text) ?? throw new InvalidDataException("It can't be drawn.");
        var frame = picture.CullRect;
        var width = Math.Clamp((int)MathF.Round(frame.Width * density), 1, LargestSide);
        var height = Math.Clamp((int)MathF.Round(frame.Height * density), 1, LargestSide);

        var area = new SKRectI(-margin, -margin, width + margin, height + margin);
        var scale = SKMatrix.CreateScale(width / frame.Width, height / frame.Height);
        var pixels = Pixels.Paint(area.Width, area.Height, canvas =>
        {
            canvas.Translate(margin, margin);
            canvas.Concat(scale);
            canvas.ClipRect(frame);
            canvas.DrawPicture(picture);
        });
        if (group is not null)
        {
            area = pixels.FindVisible();
            pixels = pixels.Cut(area);
            area.Offset(-margin, -margin);
        }
        return (pixels, new(
            new(area.Left / (float)width, 1 - area.Bottom / (float)height),
            new(area.Right / (float)width, 1 - area.Top / (float)height)));
    }

    /// <summary>Hides everything but one group, and keeps it there for whoever refers to it.</summary>
    static string Isolate(string text, string group)
    {
        var document = XDocument.Parse(text);
        var kept = document.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == group)
            ?? throw new InvalidDataException($"It has no group \"{group}\".");
        foreach (var step in kept.AncestorsAndSelf().Where(element => element.Parent is not null).ToArray())
        {
            var others = step.Parent!.Elements().Where(element => element != step).ToArray();
            foreach (var other in others) other.Remove();
            step.AddBeforeSelf(new XElement(step.Name.Namespace + "defs", others));
        }
        return document.ToString(SaveOptions.DisableFormatting);
    }

    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex Colour();

    [GeneratedRegex("""(?<=<image href=")[^"]+\.svg""")]
    private static partial Regex OtherDrawing();
}
