using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A chest that drops, lands, rattles and throws its lid off the screen, and then pops for every card that leaves it.</summary>
public sealed class UIChestComponent : Component
{
    const float JumpSeconds = 0.65f, ImpactSeconds = 0.2f, BlinkSeconds = 0.33f, PrewarmSeconds = 0.33f;
    const float FlashSeconds = 0.33f, FlashGroupSeconds = 0.17f, LidJumpSeconds = 0.17f;
    const float StartScaleFromRaceStats = 0.65f, JumpHeight = 40, LidJumpHeight = 46, LidParticlesAt = 0.4f;
    const float RattleDegrees = 7, FlashDegrees = 40, KeyTurns = 2, ShortestTrail = 40, LongestTrail = 420;
    static readonly Vector2 LookUp = new(-2, 9);

    public required Rect Body { get; init; }
    public required Rect Lid { get; init; }
    public required Rect Pupils { get; init; }
    public required Rect Key { get; init; }

    /// <summary>Where a card begins its jump.</summary>
    public required Rect CardPosition { get; init; }

    public required Group Shadow { get; init; }
    public required IReadOnlyList<Image> LidBlinks { get; init; }
    public required Group Flash { get; init; }
    public required Group LidTrail { get; init; }
    public required Group JumpGlow { get; init; }
    public required Group JumpInnerGlow { get; init; }

    /// <summary>The light that stands over the open chest.</summary>
    public required ScaleBumpAnimationUI InnerGlow { get; init; }

    public required ParticleSystem ImpactParticles { get; init; }
    public required ParticleSystem LidParticles { get; init; }
    public required ParticleSystem BodyTrail { get; init; }

    /// <summary>Closes it. It stays where it is, and as large.</summary>
    public void ResetChest()
    {
        foreach (var piece in new[] { Body, Lid, Pupils, Key })
        {
            piece.AnchoredPosition = default;
            piece.Object.LocalScale = Vector2.One;
        }
        foreach (var particles in new[] { ImpactParticles, LidParticles, BodyTrail }) particles.StopAndClear();
        Blink(0);
        Object.LocalRotation = Flash.Alpha = LidTrail.Alpha = JumpGlow.Alpha = JumpInnerGlow.Alpha = Shadow.Alpha = 0;
        Lid.Object.Active = true;
        InnerGlow.Object.Active = false;
        InnerGlow.Kill();
    }

    /// <summary>The six steps from the drop to the open chest.</summary>
    public Sequence GetOpening(Vector2 finishPosition, bool openFirstFromRaceStats) => new Sequence()
        .Append(GetJumpSequence(finishPosition, openFirstFromRaceStats))
        .Append(GetImpactSequence())
        .Append(GetLidLightBlink())
        .Append(GetPrewarm())
        .Append(GetLidFlash())
        .Append(GetLidFinalJump());

    /// <param name="finishPosition">On the screen.</param>
    /// <param name="openFirstFromRaceStats">It grows on its way.</param>
    public Sequence GetJumpSequence(Vector2 finishPosition, bool openFirstFromRaceStats)
    {
        var start = Vector2.Zero;
        var scale = openFirstFromRaceStats ? StartScaleFromRaceStats : 1;
        return Step(JumpSeconds, x =>
        {
            var arc = JumpHeight * Object.Parent!.Scale * Pair(ChestCurves.JumpX, ChestCurves.JumpY, x);
            Object.Position = Vector2.Lerp(start, finishPosition, ChestCurves.JumpPosition.At(x)) + arc;
            Object.LocalScale = new Vector2(scale) + (1 - scale) * Pair(ChestCurves.JumpScaleX, ChestCurves.JumpScaleY, x);
            Shadow.Alpha = ChestCurves.ShadowAlpha.At(x);
        }).OnStart(() =>
        {
            start = Object.Position;
            Sound(AudioClipsEnum.ChestDrop);
        });
    }

    public Sequence GetImpactSequence() =>
        Step(ImpactSeconds, x => Object.LocalScale = Pair(ChestCurves.ImpactX, ChestCurves.ImpactY, x)).OnStart(ImpactParticles.Play);

    /// <summary>Light blinks through the crack while it rattles and its key winds.</summary>
    public Sequence GetLidLightBlink() => Step(BlinkSeconds, x =>
    {
        Blink(ChestCurves.LidBlink.At(x));
        Object.LocalRotation = RattleDegrees * ChestCurves.Rattle.At(x);
        Key.Object.LocalScale = new(1, MathF.Cos(x * KeyTurns * MathF.Tau));
    });

    public Sequence GetPrewarm()
    {
        var rest = Vector2.Zero;
        var hasSparked = false;
        return Step(PrewarmSeconds, x =>
        {
            if (!hasSparked && x + App.Time.Delta / PrewarmSeconds > LidParticlesAt)
            {
                hasSparked = true;
                LidParticles.Play();
            }
            Body.Object.LocalScale = new(ChestCurves.BodyScale.At(x));
            Lid.Object.LocalScale = new(ChestCurves.LidScale.At(x));
            Lid.AnchoredPosition = rest + new Vector2(0, LidJumpHeight * ChestCurves.LidJump.At(x));
            Pupils.AnchoredPosition = LookUp * x;
        }).OnStart(() => rest = Lid.AnchoredPosition);
    }

    public Sequence GetLidFlash() => Step(FlashSeconds, x =>
    {
        Lid.Object.LocalScale = new(ChestCurves.FlashLidScale.At(x));
        Body.Object.LocalScale = Pair(ChestCurves.FlashBodyX, ChestCurves.FlashBodyY, x);
        ShowFlash((FlashSeconds * x - FlashGroupSeconds) / (FlashSeconds - FlashGroupSeconds), FlashDegrees);
    }).OnStart(() => Sound(AudioClipsEnum.ChestOpen));

    public Sequence GetLidFinalJump()
    {
        LidTrail.Alpha = 0;
        BodyTrail.Stop();
        InnerGlow.Kill();
        var (start, end) = (Vector2.Zero, Vector2.Zero);
        return Step(LidJumpSeconds, x =>
        {
            Body.Object.LocalScale = Pair(ChestCurves.FinalBodyX, ChestCurves.FinalBodyY, x);
            Lid.Object.Position = Vector2.Lerp(start, end, ChestCurves.FinalLid.At(x));
            LidTrail.Object.Rect!.Height = float.Lerp(ShortestTrail, LongestTrail, Math.Clamp(ChestCurves.TrailSize.At(x), 0, 1));
            ShowFlash(1 - LidJumpSeconds * x / FlashGroupSeconds, -FlashDegrees);
        }).OnStart(() =>
        {
            var canvas = Object.GetAbove<Canvas>()!.Object.Rect!.WorldArea;
            (start, end) = (Lid.Object.Position, canvas.Center + new Vector2(0, canvas.Height));
            LidTrail.Alpha = 1;
            BodyTrail.Play();
            Blink(0);
            InnerGlow.Object.Active = true;
            InnerGlow.Object.LocalScale = Vector2.One;
            InnerGlow.DoSizeAnimation(Ease.InOutCubic, Ease.OutBack).Looped(yoyo: true).InRealTime();
        }).OnComplete(() => Lid.Object.Active = false);
    }

    public Sequence GetItemPop(float duration) =>
        Step(duration, x => Body.Object.LocalScale = Pair(ChestCurves.PopX, ChestCurves.PopY, x))
            .OnStart(() => Sound(AudioClipsEnum.ChestCardFly));

    public Sequence GetItemJumpGlow(float duration) => Step(duration, x =>
    {
        JumpGlow.Alpha = ChestCurves.GlowAlpha.At(x);
        JumpGlow.Object.LocalScale = new(ChestCurves.GlowScale.At(x));
        JumpInnerGlow.Alpha = ChestCurves.InnerGlowAlpha.At(x);
        JumpInnerGlow.Object.LocalScale = new(ChestCurves.InnerGlowScale.At(x));
    });

    protected override void OnDisabled() => InnerGlow.Kill();

    static Vector2 Pair(Curve across, Curve up, float x) => new(across.At(x), up.At(x));

    static void Sound(AudioClipsEnum clip) => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, clip);

    Sequence Step(float seconds, Action<float> show) => new Sequence().Append(Tween.Value(0f, 1, seconds, show)).BoundTo(this);

    void Blink(float alpha)
    {
        foreach (var blink in LidBlinks) blink.Color = blink.Color.WithAlpha(alpha);
    }

    void ShowFlash(float t, float degrees)
    {
        Flash.Alpha = ChestCurves.FlashAlpha.At(t);
        Flash.Object.LocalScale = new(ChestCurves.FlashScale.At(t));
        Flash.Object.LocalRotation = degrees * (1 - ChestCurves.FlashRotation.At(t));
    }
}
