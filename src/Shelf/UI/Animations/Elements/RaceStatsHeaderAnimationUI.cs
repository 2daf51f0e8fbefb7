using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A band unfolds out of a white flash while its title pops up.</summary>
public sealed class RaceStatsHeaderAnimationUI(Label header, Label extraHeader, Graphic fader) : AnchorScaleAnimationUI
{
    public Ease FadeEase { get; init; } = Ease.InQuad;
    public Vector2 TextScaleMax { get; init; } = new(1.5f);
    public Vector2 TextScaleFinal { get; init; } = Vector2.One;
    public float TextScaleToMaxTime { get; init; } = 0.2f;
    public float TextScaleToFinalTime { get; init; } = 0.1f;
    public Ease TextScaleToEase { get; init; } = Ease.OutQuad;
    public Ease TextScaleToFinalEase { get; init; } = Ease.InQuad;

    public override Sequence GetAnimationSequence() => base.GetAnimationSequence()
        .Insert(0, fader.TweenAlpha(0, ScaleTime).Eased(FadeEase))
        .Insert(0, header.Object.TweenScale(TextScaleMax, TextScaleToMaxTime).Eased(TextScaleToEase))
        .Insert(TextScaleToMaxTime, header.Object.TweenScale(TextScaleFinal, TextScaleToFinalTime).Eased(TextScaleToFinalEase));

    /// <summary>The second line drops in from above its parent.</summary>
    public Sequence GetHeaderSequence() => new Sequence()
        .Append(() =>
        {
            extraHeader.Object.LocalScale = Vector2.One;
            extraHeader.Rect.AnchoredPosition = new(0, extraHeader.Object.Parent!.Rect!.Height);
        })
        .Append(extraHeader.Rect.TweenAnchoredY(0, TextScaleToFinalTime));

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        header.Object.LocalScale = extraHeader.Object.LocalScale = Vector2.Zero;
        fader.Color = Color.White;
    }
}
