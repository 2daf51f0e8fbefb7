namespace Dunetrekka.Game;

public static partial class Kit
{
    public static CustomSliderUI AddProgressBar(this Component parent, string name, BarColor color, float value = 0)
    {
        const float Inset = 5, NarrowestFill = 26;
        var frame = parent.AddImage(name, Art.Kit("progress_frame"), SpriteFit.Sliced).Sized(300, 36);
        var track = frame.AddRect("Track").Stretch(new(Inset, Inset, Inset + NarrowestFill, Inset));
        var fill = track.AddImage("Fill", Art.Kit("progress", color), SpriteFit.Sliced).Stretch(new(0, 0, -NarrowestFill, 0));
        var slider = frame.Object.Add(new Slider { Fill = fill.Rect });
        return frame.Object.Add(new CustomSliderUI(slider, fill) { Value = value });
    }

    /// <summary>Turns while something is being waited for.</summary>
    public static Spinner AddSpinner(this Component parent, string name) =>
        parent.AddImage(name, Art.Kit("spinner")).Sized(120, 120).Object.Add<Spinner>();

    /// <summary>A spinner in the middle that comes up when waiting takes long.</summary>
    public static ShowsLate AddBusySign(this Component parent) => parent.AddSpinner("Busy").Pin(At.Center).Object.Add<ShowsLate>();
}
