namespace Dunetrekka.Game;

/// <summary>Light floods the screen out of the chest, and fades over the first reward.</summary>
public sealed class UIRewardWindowFullscreenShineAnimation(Graphic shine, UIMaterialPropertyHandler power) : Component
{
    static readonly SequenceData<float> FadeIn = new(0, 1, 0.3f, Ease.InCubic), FadeOut = new(1, 0, 0.35f);

    public Sequence ShineInSequence() => FadeIn.GetSequence(Light, power.DOValue);

    public Sequence ShineOutSequence() => FadeOut.GetSequence(null, (alpha, seconds) => shine.TweenAlpha(alpha, seconds));

    public void ResetAnimation()
    {
        Light(0);
        Object.Active = false;
    }

    void Light(float strength)
    {
        shine.Color = shine.Color.WithAlpha(1);
        power.SetFloat(strength);
    }
}
