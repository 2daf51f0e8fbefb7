using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The steps that reveals are made of.</summary>
static class RevealSteps
{
    public static readonly SequenceData<Vector2>
        Text = new(default, Vector2.One, 0.2f, Ease.OutBack),
        Bar = Text with { Duration = 0.25f },
        Picture = Text with { Duration = 0.35f },
        Stamp = new(new(3), Vector2.One, 0.25f, Ease.OutBack);

    /// <summary>Switches a piece on and scales it. Nothing happens for one that the layout has left out.</summary>
    public static Sequence Scaling(this SequenceData<Vector2> step, Component? piece, Action? atStart = null) => piece is null ? new() :
        step.GetSequence(
            scale =>
            {
                piece.Object.Active = true;
                piece.Object.LocalScale = scale;
                atStart?.Invoke();
            },
            (scale, seconds) => piece.Object.TweenScale(scale, seconds));

    /// <summary>The sound begins with the step and fades out at its end.</summary>
    public static Sequence WithSound(this Sequence step, AudioClipsEnum clip)
    {
        AbstractMBAudioClip? sound = null;
        return new Sequence()
            .Append(() => sound = AudioManager.Instance.PlayEffectWithManualStop(AudioClipTypes.Interface, clip).Play())
            .Append(step)
            .Append(() => sound?.Stop(smooth: true));
    }

    /// <summary>Finishes a sequence that is playing, and tells whether it was.</summary>
    public static bool Interrupt(this Sequence? sequence)
    {
        if (sequence is not { IsPlaying: true }) return false;
        sequence.Complete();
        return true;
    }
}
