namespace Dunetrekka.Game;

/// <summary>Pops up with a chime and a white flash.</summary>
/// <param name="mask">The white shape that lies over the element.</param>
public sealed class FadeScaleWithMaskAnimationUI(Graphic mask) : FadeScaleAnimationUI
{
    public float MaskFadeDelay { get; init; } = 0.1f;
    public float MaskFadeDuration { get; init; } = 0.15f;

    public override Sequence GetAnimationSequence() => base.GetAnimationSequence()
        .Insert(MaskFadeDelay, () => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.ChestAward))
        .Join(mask.TweenAlpha(1, MaskFadeDuration).Looped(2, yoyo: true));

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        mask.Color = Color.Clear;
    }
}
