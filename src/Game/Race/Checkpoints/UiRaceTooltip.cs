namespace Dunetrekka.Game;

/// <summary>A banner that unrolls sideways, and a header that falls onto it.</summary>
public sealed class UiRaceTooltip(Image background, Label header) : Component
{
    const float ScaleAnimationTime = 0.3f, HeaderFadeSeconds = 0.5f, HeaderScaleSeconds = 0.2f, ItemStartScale = 10;

    Sequence? motion;

    /// <summary>Seconds that it stays open when it closes by itself.</summary>
    public float TooltipActiveTime { get; set; } = 2;

    /// <summary>Adds a banner, which is off until it is shown.</summary>
    public static UiRaceTooltip AddTo(Component parent)
    {
        var root = parent.AddRect("Banner").Sized(760, 104);
        root.Object.Add(new Group { CatchesPointer = false });
        root.Object.Active = false;
        return root.Object.Add(new UiRaceTooltip(
            root.AddImage("Ribbon", Art.Kit("ribbon_teal"), SpriteFit.Sliced).Stretch(),
            root.AddLabel("Header", "", Texts.Title).Stretch(new(92, 0, 92, 18))));
    }

    public void Instance() => header.Text = TextPresets.GetLocalization(InGameText.CHECKPOINT);

    public void Show(bool autoClose)
    {
        motion?.Kill();
        background.Object.LocalScale = new(0, 1);
        background.Color = background.Color.WithAlpha(1);
        header.Object.LocalScale = new(ItemStartScale);
        header.Color = header.Color.WithAlpha(0);
        Object.Active = true;
        motion = new Sequence()
            .Append(background.Object.TweenScaleX(1, ScaleAnimationTime))
            .Append(header.TweenAlpha(1, HeaderFadeSeconds))
            .Join(header.Object.TweenScale(1, HeaderScaleSeconds));
        if (autoClose) motion.AppendInterval(TooltipActiveTime).Append(Close);
    }

    public void Close()
    {
        motion?.Kill();
        motion = new Sequence()
            .Append(background.Object.TweenScaleX(0, ScaleAnimationTime))
            .Join(header.TweenAlpha(0, ScaleAnimationTime / 2))
            .Join(background.TweenAlpha(0, ScaleAnimationTime))
            .OnComplete(() => Object.Active = false);
    }
}
