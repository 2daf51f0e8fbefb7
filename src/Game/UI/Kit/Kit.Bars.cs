namespace Dunetrekka.Game;

public static partial class Kit
{
    public static ProgressBar AddProgressBar(this Component parent, string name, BarColor color, float value = 0, float width = 300)
    {
        const float Inset = 5, NarrowestFill = 26;
        var frame = parent.AddImage(name, Art.Kit("progress_frame"), SpriteFit.Sliced).Sized(width, 36);
        var track = frame.AddRect("Track").Stretch(new(Inset, Inset, Inset + NarrowestFill, Inset));
        var fill = track.AddImage("Fill", Art.Kit($"progress_{color.ToString().ToLowerInvariant()}"), SpriteFit.Sliced).Stretch(new(0, 0, -NarrowestFill, 0));
        var slider = frame.Object.Add(new Slider { Fill = fill.Rect });
        return frame.Object.Add(new ProgressBar(slider, fill) { Value = value });
    }

    /// <summary>Turns while something is being waited for.</summary>
    public static Spinner AddSpinner(this Component parent, string name, float size = 120) =>
        parent.AddImage(name, Art.Kit("spinner")).Sized(size, size).Object.Add<Spinner>();
}
