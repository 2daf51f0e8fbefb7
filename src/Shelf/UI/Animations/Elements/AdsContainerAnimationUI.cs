using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The offer of doubled coins slams down; the coins jump and knock the "×2" aside.</summary>
/// <param name="coinsX2">Holds the coins and the "×2".</param>
public sealed class AdsContainerAnimationUI(Rect background, Rect coinsX2, Rect coins, Rect textX2, BaseWindowElementAnimationUI buttonAnimator)
    : BaseWindowElementAnimationUI
{
    public Vector2 BackgroundStartScale { get; init; } = new(1.4f);
    public Vector2 BackgroundMinScale { get; init; } = new(0.94f);
    public float BackgroundToMinScaleTime { get; init; } = 0.3f;
    public float BackgroundTotalScaleTime { get; init; } = 0.35f;
    public Vector2 CoinsX2StartScale { get; init; } = new(1.75f);
    public Vector2 CoinsPunchStrength { get; init; } = new(0.2f);
    public float CoinsPunchTime { get; init; } = 0.2f;
    public float X2RelativeMoveX { get; init; } = 15;
    public Vector2 X2PunchStrength { get; init; } = new(0.5f);
    public float X2PunchDuration { get; init; } = 0.3f;
    public float ButtonEnableDelay { get; init; } = 0.2f;

    Group Group => Object.GetOrAdd<Group>();

    public override Sequence GetAnimationSequence()
    {
        var sequence = NewSequence()
            .Join(Group.TweenAlpha(1, BackgroundTotalScaleTime).Eased(Ease.InCubic))
            .Join(coinsX2.Object.TweenScale(1, BackgroundTotalScaleTime).Eased(Ease.InQuad))
            .Join(background.Object.TweenScale(BackgroundMinScale, BackgroundToMinScaleTime).Eased(Ease.InQuad))
            .Insert(BackgroundToMinScaleTime,
                background.Object.TweenScale(1, BackgroundTotalScaleTime - BackgroundToMinScaleTime).Eased(Ease.Linear))
            .Append(coins.Object.PunchScale(CoinsPunchStrength, CoinsPunchTime, swings: 1, elasticity: 0))
            .Join(textX2.Object.PunchScale(X2PunchStrength, X2PunchDuration, swings: 1, elasticity: 0).Delayed(CoinsPunchTime / 2))
            .Join(textX2.TweenAnchoredPositionBy(new(X2RelativeMoveX, 0), X2PunchDuration / 2));
        return buttonAnimator.GetAnimationSequence() is { } button ? sequence.Insert(ButtonEnableDelay, button) : sequence;
    }

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        background.Object.LocalScale = BackgroundStartScale;
        coinsX2.Object.LocalScale = CoinsX2StartScale;
        Group.Alpha = 0;
    }
}
