using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The word that tells how a race has ended: two lines sweep in from either side, and the text falls onto them.</summary>
/// <param name="words">Holds the text with its halo and its extra glow, and flies off with them.</param>
public sealed class HeaderWithLinesAnimationUI(
    HeaderLine lower, HeaderLine upper, Rect words, Label text, Graphic halo, Graphic extraGlow, Graphic star) : Component
{
    const float GlowSeconds = 0.1f, BurstScale = 10, BurstSeconds = 0.2f, LeaveBy = 390, LeaveSeconds = 0.45f;

    public enum HeaderType { Success, Fail, Restart, FarmingRecord }

    /// <summary>Raised when the star of a record bursts.</summary>
    public event Action? OnStarExplosion;

    public HeaderColors ColorsOnComplete { get; init; } = HeaderColors.Lime;
    public HeaderColors ColorsOnFail { get; init; } = HeaderColors.Red;
    public HeaderColors ColorsOnRestart { get; init; } = HeaderColors.Teal;
    public HeaderColors ColorsOnFarmingRecord { get; init; } = HeaderColors.Gold;
    public Vector2 HeaderStartScale { get; init; } = new(10);
    public float HeaderScaleDuration { get; init; } = 1;
    public Ease HeaderScaleEase { get; init; } = Ease.OutQuint;
    public Ease HeaderTextFadeEase { get; init; } = Ease.OutQuart;
    public float StarDelay { get; init; } = 0.9f;

    /// <summary>A new sequence for its owner to play or nest; the start state is set at once.</summary>
    public Sequence GetAnimation(string headerText, HeaderType headerType)
    {
        text.Text = headerText;
        InitAnimationState(headerType);
        var colors = ColorsOf(headerType) ?? ColorsOnFail;
        var sequence = new Sequence().BoundTo(this);
        SweepIn(lower, lower.Image.Rect.TweenAnchorMax(At.TopRight, lower.MoveTime), colors.LowerLineTo);
        SweepIn(upper, upper.Image.Rect.TweenAnchorMin(At.BottomLeft, upper.MoveTime), colors.UpperLineTo);
        if (extraGlow.Object.Active) sequence.Append(extraGlow.TweenAlpha(1, GlowSeconds));
        sequence
            .Join(text.Object.TweenScale(1, HeaderScaleDuration).Eased(HeaderScaleEase))
            .Join(text.TweenAlpha(1, HeaderScaleDuration).Eased(HeaderTextFadeEase))
            .Join(halo.TweenAlpha(1, HeaderScaleDuration).Eased(HeaderTextFadeEase));
        return headerType != HeaderType.FarmingRecord ? sequence : sequence
            .Insert(StarDelay, Explode)
            .Join(star.Object.TweenScale(BurstScale, BurstSeconds).Eased(Ease.OutCubic))
            .Join(star.TweenAlpha(0, BurstSeconds));

        // Both lines change their colour in the time that the lower one sweeps.
        void SweepIn(HeaderLine line, Tween sweep, Color color) => sequence
            .Insert(line.StartTime, sweep.Eased(line.AnchorEase))
            .Join(line.Image.TweenColor(color, lower.MoveTime).Eased(line.ColorEase))
            .Join(line.Image.Object.TweenScaleY(1, line.ScaleTime).Eased(line.ScaleEase));
    }

    public void InitAnimationState(HeaderType headerType)
    {
        extraGlow.Object.Active = headerType == HeaderType.Success;
        extraGlow.Color = Color.Clear;
        lower.Image.Rect.AnchorMax = At.TopLeft;
        lower.Image.Object.LocalScale = new(1, lower.StartScaleY);
        upper.Image.Rect.AnchorMin = At.BottomRight;
        upper.Image.Object.LocalScale = new(1, upper.StartScaleY);
        if (ColorsOf(headerType) is { } colors)
        {
            halo.Color = colors.Glow;
            text.Color = colors.Text;
            lower.Image.Color = colors.LinesFrom;
            upper.Image.Color = colors.LinesFrom;
        }
        halo.Color = halo.Color.WithAlpha(0);
        text.Color = text.Color.WithAlpha(0);
        words.AnchoredPosition = Vector2.Zero;
        text.Object.LocalScale = HeaderStartScale;
        star.Object.LocalScale = Vector2.Zero;
        star.Color = Color.Clear;
    }

    /// <summary>The lines sweep out again, and then the text flies up.</summary>
    public Sequence GetAnimationBackward() => new Sequence()
        .Insert(lower.StartTime, lower.Image.Rect.TweenAnchorMax(At.TopLeft, lower.MoveTime).Eased(lower.AnchorBackwardEase))
        .Insert(upper.StartTime, upper.Image.Rect.TweenAnchorMin(At.BottomRight, upper.MoveTime).Eased(upper.AnchorBackwardEase))
        .Append(words.TweenAnchoredPositionBy(new(0, LeaveBy), LeaveSeconds));

    protected override void OnDisabled() => halo.Color = ColorsOnComplete.Glow.WithAlpha(halo.Color.A);

    HeaderColors? ColorsOf(HeaderType kind) => kind switch
    {
        HeaderType.Success => ColorsOnComplete,
        HeaderType.Fail => ColorsOnFail,
        HeaderType.Restart => ColorsOnRestart,
        HeaderType.FarmingRecord => ColorsOnFarmingRecord,
        _ => null,
    };

    void Explode()
    {
        star.Color = Color.White;
        OnStarExplosion?.Invoke();
    }
}

/// <summary>The colours of one kind of result header. Both lines start in one colour and end in their own.</summary>
public sealed record HeaderColors(Color Glow, Color Text, Color LinesFrom, Color LowerLineTo, Color UpperLineTo)
{
    public static readonly HeaderColors
        Lime = Of("#D8F58A", "#FFFFFF", "#F0FFC8", "#7DBE35", "#A6D94A"),
        Red = Of("#FF9A4D", "#FFF3D6", "#FFC9A8", "#C2302A", "#E8452C"),
        Teal = Of("#8AF0E2", "#FFF3D6", "#D2FFF8", "#0F958C", "#17B5A6"),
        Gold = Of("#FFF0A8", "#FFFFFF", "#FFF8DC", "#FFA51F", "#FFC62E");

    static HeaderColors Of(string glow, string text, string linesFrom, string lower, string upper) =>
        new(Color.Hex(glow), Color.Hex(text), Color.Hex(linesFrom), Color.Hex(lower), Color.Hex(upper));
}

/// <summary>One of the two lines behind a result header, and how it moves.</summary>
/// <param name="Image">Fills its parent when it has swept in.</param>
public sealed record HeaderLine(Image Image, float MoveTime)
{
    public float StartTime { get; init; } = 0.1f;
    public float StartScaleY { get; init; } = 0.2f;
    public float ScaleTime { get; init; } = 0.2f;
    public Ease AnchorEase { get; init; } = Ease.OutCubic;
    public Ease AnchorBackwardEase { get; init; } = Ease.InCubic;
    public Ease ColorEase { get; init; } = Ease.OutQuad;
    public Ease ScaleEase { get; init; } = Ease.InQuad;
}
