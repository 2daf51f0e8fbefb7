namespace Dunetrekka.Game;

/// <summary>How a chest moves. The keys are written in shares of a step's time; see <see cref="Timed"/>.</summary>
static class ChestCurves
{
    public static readonly Curve
        JumpPosition = Timed((0, 0), (0.25f, 0.07f), (0.5f, 0.26f), (0.75f, 0.57f), (0.9f, 0.82f), (1, 1)),
        JumpX = Timed((0, 0), (0.5f, 0.15f), (1, 0)),
        JumpY = Timed((0, 0), (0.45f, 1), (1, 0)),
        JumpScaleX = Timed((0, 0), (0.6f, 0.7f), (1, 0.75f)),
        JumpScaleY = Timed((0, 0), (0.6f, 0.9f), (1, 1.3f)),
        ShadowAlpha = Timed((0, 0), (0.85f, 0), (1, 1)),
        ImpactX = Timed((0, 1.05f), (0.25f, 1.3f), (0.7f, 0.95f), (1, 1)),
        ImpactY = Timed((0, 0.92f), (0.25f, 0.68f), (0.7f, 1.08f), (1, 1)),
        LidBlink = Timed((0, 0), (0.25f, 1), (0.5f, 0.2f), (0.75f, 1), (1, 0.5f)),
        Rattle = Timed((0, 0), (0.15f, 1), (0.4f, -1), (0.63f, 0.9f), (0.85f, -0.6f), (1, 0)),
        BodyScale = Timed((0, 1), (0.35f, 1.06f), (0.7f, 0.97f), (1, 1)),
        LidScale = Timed((0, 1), (0.35f, 1.1f), (0.75f, 0.98f), (1, 1)),
        LidJump = Timed((0, 0), (0.35f, 1), (0.7f, 0), (0.85f, 0.25f), (1, 0)),
        FlashLidScale = Timed((0, 1), (0.7f, 1.12f), (1, 1.16f)),
        FlashBodyX = Timed((0, 1), (0.7f, 1.14f), (1, 1.18f)),
        FlashBodyY = Timed((0, 1), (0.7f, 1.02f), (1, 1)),
        FinalLid = Timed((0, 0), (0.5f, 0.35f), (1, 1)),
        FinalBodyX = Timed((0, 1.18f), (0.45f, 0.86f), (1, 1)),
        FinalBodyY = Timed((0, 1), (0.45f, 1.3f), (1, 1)),
        TrailSize = Timed((0, 0), (0.6f, 1), (1, 0.4f)),
        PopX = Timed((0, 1), (0.55f, 1.16f), (0.85f, 0.88f), (1, 1)),
        PopY = Timed((0, 1), (0.55f, 0.76f), (0.85f, 1.2f), (1, 1)),
        GlowAlpha = Timed((0, 0), (0.25f, 1), (1, 0)),
        GlowScale = Timed((0, 0.5f), (1, 1.5f)),
        InnerGlowAlpha = Timed((0, 1), (0.5f, 0.9f), (1, 0)),
        InnerGlowScale = Timed((0, 0.7f), (0.4f, 1.2f), (1, 1));

    /// <summary>The curves of the flash, which are played forwards and then backwards.</summary>
    public static readonly Curve
        FlashAlpha = Curve.Linear((0, 0), (0.5f, 1), (1, 1)),
        FlashRotation = Curve.Linear((0, 0), (1, 1)),
        FlashScale = Curve.Smooth((0, 0.3f), (1, 1));

    /// <summary>Steps are driven by an eased value. This gives the curve over that value which passes the keys on time.</summary>
    public static Curve Timed(params (float Time, float Value)[] keys)
    {
        const int Samples = 40;
        var overTime = Curve.Smooth(keys);
        return Curve.Linear([.. Enumerable.Range(0, Samples + 1).Select(i => i / (float)Samples)
            .Select(t => ((float)default(Ease).At(t), overTime.At(t)))]);
    }
}
