namespace Dunetrekka.Game;

public sealed partial class PartUpgradeWindow
{
    const float UpgradeAnimationDelay = 0.3f, LevelTextAnimDelay = 0.7f, PartCountValueAnimDelay = 0.7f, PropertyContainerAnimDelay = 1.1f,
        DelayBetweenPropertyUpdate = 1.05f, PartCountAfterOpenAnimDelay = 0.7f, LevelShineSeconds = 0.15f;

    Sequence? upgrading, counting;
    bool isCutting;

    /// <summary>Runs down by the cards of the level that was just reached.</summary>
    public Sequence GetCardsSliderAnim()
    {
        var spent = Math.Max(0, Parts.GetLevelPrice(Part.ID, CurrentPartLevel).Cards);
        return cards.SetAnimatedValue(PartFreeCards + spent, -spent, SliderMaximum);
    }

    public Sequence GetLevelTextAnimation()
    {
        var level = CurrentPartLevel;
        var flare = new Sequence()
            .Append(levelShine.TweenAlpha(1, LevelShineSeconds))
            .Append(levelSparks.Play)
            .Append(levelShine.TweenAlpha(0, LevelShineSeconds));
        return new Sequence()
            .Append(() => Sound(AudioClipsEnum.LevelUp))
            .Append(() => DrawPartLevelValue(level))
            .Join(levelBump.DoSizeAnimation(Ease.InQuad, Ease.OutBack))
            .Join(flare)
            .OnKill(() => DrawPartLevelValue(level));
    }

    public Sequence GetPartCountAnimation() =>
        new Sequence().Append(DrawPartCount).Join(copiesBump.DoSizeAnimation(Ease.InQuad, Ease.OutBack)).OnKill(DrawPartCount);

    void PlayUpgrade()
    {
        SetInteractableButtons(false);
        upgrading = new Sequence().InRealTime().BoundTo(this)
            .AppendInterval(UpgradeAnimationDelay)
            .Append(GetCardsSliderAnim())
            .Append(() =>
            {
                Sound(AudioClipsEnum.PartUpgradeFlash);
                SetInteractableButtons(true);
                UpdateCardsSlider();
            });
        var blink = upgrading.Duration;
        upgrading.Append(shine.GetUpgradeBlinkAnimation())
            .Insert(blink + PropertyContainerAnimDelay, UpdatePartProperties(withAnimation: true)!)
            .Insert(blink + LevelTextAnimDelay, GetLevelTextAnimation());
    }

    /// <summary>Jumps to the end of a running show, without the sounds on the way.</summary>
    void CutShow()
    {
        var rows = properties.Object.GetAllBelow<RoverPartPropertyUI>(includeInactive: true);
        isCutting = true;
        foreach (var row in rows) row.IsSilent = true;
        RoverTweenExtensions.KillAndNull(ref upgrading, isComplete: true);
        foreach (var row in rows) row.IsSilent = false;
        isCutting = false;
    }

    void Sound(AudioClipsEnum clip)
    {
        if (!isCutting) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, clip);
    }

    void PlayCount()
    {
        counting?.Kill(complete: true);
        counting = new Sequence().InRealTime().BoundTo(this)
            .AppendInterval(PartCountAfterOpenAnimDelay)
            .Append(GetPartCountAnimation().Delayed(PartCountValueAnimDelay));
    }
}
