namespace Dunetrekka.Engine;

/// <summary>Other colours for a picture, such as a planet's paint: the colour in the drawing, then the one to show, both as "#RRGGBB".</summary>
public sealed class Palette(string name) : Dictionary<string, string>(StringComparer.OrdinalIgnoreCase)
{
    /// <summary>Tells palettes apart; two with the same name count as one.</summary>
    public string Name => name;

    /// <summary>Puts each colour in the place of the drawn one with the same index.</summary>
    public static Palette Swapping(string name, string[] drawn, string[] colors)
    {
        var palette = new Palette(name);
        foreach (var (from, to) in drawn.Zip(colors)) palette[from] = to;
        return palette;
    }
}
