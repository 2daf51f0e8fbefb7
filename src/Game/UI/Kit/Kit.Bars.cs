namespace Dunetrekka.Game;

public static partial class Kit
{
    public static CustomSliderUI AddProgressBar(this Component parent, string name, BarColor color, float value = 0)
    {
        const float Inset = 5;
        var frame = parent.AddImage(name, Art.Kit("progress_frame"), SpriteFit.Sliced).Sized(300, 36);
        var fill = frame.AddRect("Track").Stretch(new(Inset)).AddImage("Fill", Art.Kit("progress", color), SpriteFit.Sliced);
        return frame.Object.Add(new CustomSliderUI(fill) { Value = value });
    }

    /// <summary>A label whose number can count.</summary>
    public static TextFieldAnimationUI AddCountingText(this Component parent, string name, TextStyle? style = null)
    {
        var label = parent.AddLabel(name, "", style ?? Texts.Number with { Wraps = false });
        return label.Object.Add(new TextFieldAnimationUI(label));
    }

    /// <summary>A bar that says "14/20".</summary>
    /// <param name="format">A text around the numbers.</param>
    public static BaseSliderWithText AddTextSlider(this Component parent, string name, BarColor color, InGameText? format = null) =>
        parent.AddTextSlider(name, color, (bar, text) => new BaseSliderWithText(bar, text) { ProgressFormat = format });

    /// <summary>A bar that says "14/20" and can count to another value.</summary>
    public static AnimatedSliderWithText AddAnimatedSlider(this Component parent, string name, BarColor color, InGameText? format = null) =>
        parent.AddTextSlider(name, color, (bar, text) => new AnimatedSliderWithText(bar, text) { ProgressFormat = format });

    /// <summary>A bar with a text on it, for any kind of slider.</summary>
    public static T AddTextSlider<T>(this Component parent, string name, BarColor color, Func<CustomSliderUI, TextFieldAnimationUI, T> make)
        where T : BaseSliderWithText
    {
        var root = parent.AddRect(name).Sized(300, 36);
        var bar = root.AddProgressBar("Bar", color).Stretch();
        var text = bar.AddCountingText("Text", Texts.Button with { Size = 32, Wraps = false }).Stretch(new(12, -4, 12, -2));
        return root.Object.Add(make(bar, text));
    }

    /// <summary>The cards of a part on the way to its next level. Its icon, arrow and header reach beyond the bar.</summary>
    public static CardSliderAnimationUI AddCardSlider(
        this Component parent, string name, CardSliderHeader header = CardSliderHeader.None, bool hasIcon = true, bool isShop = false)
    {
        var slider = parent.AddTextSlider(name, BarColor.White, (bar, text) =>
        {
            var root = bar.Object.Parent!.Rect!;
            var title = header == CardSliderHeader.None ? null
                : root.AddLabel("Header", "", Texts.Section with { Size = 30, Color = Color.White, Wraps = false })
                    .Dock(Edge.Top, 40, new(0, -44, 0, 0));
            var shine = bar.Track.AddRunningShine("Shine").Stretch(new(6, 0, 6, 0));
            return new CardSliderAnimationUI(bar, text, shine, root.AddUpgradeArrow("Arrow").Pin(At.Right, new(38, 2)))
            {
                CardIcon = hasIcon ? root.AddIcon("card_common", 60).Pin(At.Left, new(-34, 2)) : null,
                Header = title, ShowDefaultHeader = header == CardSliderHeader.Always, IsShop = isShop,
            };
        });
        slider.SetIsFullState(isFull: false, isMax: false);
        return slider;
    }

    /// <summary>An area that fills its parent, with a strip of light for its owner to send across.</summary>
    public static RunningShineAnimationUI AddRunningShine(this Component parent, string name, float seconds = 1.5f)
    {
        var area = parent.AddRect(name).IgnoringLayout().Stretch();
        area.Object.Add<ClipArea>();
        var strip = area.AddImage("Strip", Art.Kit("shine"));
        strip.Rect.Set(At.Bottom, At.Top, At.Center, default, default);
        return area.Object.Add(new RunningShineAnimationUI(strip.Rect) { CycleTime = seconds });
    }

    /// <summary>Says that something can be upgraded; its owner lets it hop.</summary>
    public static UpgradeArrowAnimationUI AddUpgradeArrow(this Component parent, string name, float size = 56)
    {
        var place = parent.AddRect(name).Sized(size, size);
        return place.Object.Add(new UpgradeArrowAnimationUI(place.AddIcon("upgrade", size).Rect));
    }

    /// <summary>A clock, a caption and the time that is left.</summary>
    /// <param name="isNarrow">Where the long German units don't fit.</param>
    public static UITimer AddTimer(this Component parent, string name, TextStyle? style = null, bool hasIcon = true, bool isNarrow = false)
    {
        style = (style ?? Texts.Count) with { Wraps = false };
        var row = parent.AddRow(name, 8, alignment: At.Center);
        if (hasIcon) row.AddIcon("clock", style.Size * 1.25f);
        var caption = row.AddLabel("Caption", "", style);
        var time = row.AddLabel("Time", "", style);
        caption.Object.Active = false;
        return row.Object.Add(new UITimer(time) { Caption = caption, UseDefaultLocalization = isNarrow });
    }

    /// <summary>Turns while something is being waited for.</summary>
    public static Spinner AddSpinner(this Component parent, string name) =>
        parent.AddImage(name, Art.Kit("spinner")).Sized(120, 120).Object.Add<Spinner>();

    /// <summary>A spinner in the middle that comes up when waiting takes long.</summary>
    public static ShowsLate AddBusySign(this Component parent) => parent.AddSpinner("Busy").Pin(At.Center).Object.Add<ShowsLate>();
}
