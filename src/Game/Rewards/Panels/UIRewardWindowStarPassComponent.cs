using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The star pass swells in a shower of stars, lights up and says that it is active.</summary>
/// <param name="glow">Its white shape, over it.</param>
public sealed class UIRewardWindowStarPassComponent(Rect pass, Graphic glow, ParticleSystem bigStars, ParticleSystem smallStars, Sign caption)
    : UIRewardWindowContainerComponent
{
    const float ShineSeconds = 0.7f, FinishSeconds = 0.45f, ShineScale = 1.3f;
    static readonly SequenceData<Vector2> Appearing = new(default, new(1.3f), ShineSeconds, Ease.OutBack);
    static readonly Color GlowStart = Color.White, GlowFinish = Color.Clear;

    /// <summary>Whether the pass makes an entrance, and isn't simply there.</summary>
    public bool NeedAnimation { get; init; }

    ParticleSystem[] Stars => [bigStars, smallStars];

    public Sequence StarPassAnimationSequence() => NeedAnimation
        ? new Sequence().Append(StarPassImageSequence()).Append(FinishPassImageSequence())
        : new Sequence().OnComplete(() =>
        {
            pass.Object.Active = true;
            glow.Color = GlowFinish;
        });

    public Sequence StarPassImageSequence() => Appearing.Scaling(pass).WithSound(AudioClipsEnum.UIItemGet)
        .Insert(0, new SequenceData<Vector2>(default, new(ShineScale), ShineSeconds).Scaling(ShineContainer))
        .Append(() =>
        {
            AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.LevelUp);
            foreach (var stars in Stars)
            {
                stars.Object.Active = true;
                stars.Play();
            }
        });

    public Sequence FinishPassImageSequence()
    {
        caption.Text = $"{TextPresets.GetLocalization(InGameText.STAR_PASS)} {TextPresets.GetLocalization(InGameText.ACTIVATED)}";
        var finish = new Sequence()
            .Append(pass.Object.TweenScale(1, FinishSeconds).Eased(Ease.InBack))
            .Join(glow.TweenColor(GlowFinish, FinishSeconds).Eased(Ease.OutQuad));
        foreach (var stars in Stars) finish.Join(stars.Object.GetOrAdd<Group>().TweenAlpha(0, FinishSeconds).Eased(Ease.InQuart));
        if (ShineContainer is { } shine) finish.Join(shine.Object.TweenScale(1, FinishSeconds));
        return finish.Append(RevealSteps.Bar.Scaling(caption)).Append(PutStarsAway);
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        PutStarsAway();
        pass.Object.Active = false;
        glow.Color = GlowStart;
        caption.Text = "";
        Shrink(caption);
    }

    void PutStarsAway()
    {
        foreach (var stars in Stars)
        {
            stars.StopAndClear();
            stars.Object.Active = false;
            stars.Object.GetOrAdd<Group>().Alpha = 1;
        }
    }
}
