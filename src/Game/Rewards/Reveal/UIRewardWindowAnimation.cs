namespace Dunetrekka.Game;

/// <summary>Leads through a reveal: the chest, every reward by itself, and a summary of two or more.</summary>
public sealed class UIRewardWindowAnimation(RewardBackdrop backdrop, ContinueButton fullscreenButton) : Component
{
    const float FullscreenPauseDuration = 1;

    RewardWindowConfig config = new();
    Routine? reveal, tapWait;
    Sequence? step, afterglow;
    Tween? hint;
    Func<bool>? lastAnimationInterrupt;

    public event Action? AnimationCompleted;

    public required UIRewardWindowItemAnimation Item { get; init; }
    public required UIRewardWindowBoxAnimation Box { get; init; }
    public required UIRewardWindowItemCounterAnimation Counter { get; init; }
    public required UIRewardWindowFullscreenShineAnimation Shine { get; init; }
    public required UIRewardWindowAllRewardsAnimation AllRewards { get; init; }

    public void SetConfig(RewardWindowConfig rewards) => config = rewards;

    public void Play()
    {
        Stop();
        fullscreenButton.Object.Active = false;
        lastAnimationInterrupt = null;
        Box.Reset();
        Item.ResetAnimation();
        Counter.ResetAnimation();
        Shine.ResetAnimation();
        AllRewards.ResetAnimation();
        reveal = StartRoutine(Reveal([.. config.RewardedChests]));
    }

    /// <summary>Finishes what moves, or goes on when nothing does.</summary>
    public void OnFullscreenButtonClicked()
    {
        var interrupt = lastAnimationInterrupt;
        lastAnimationInterrupt = null;
        if (interrupt?.Invoke() != true) fullscreenButton.Object.Active = false;
    }

    /// <param name="interrupt">Finishes the step, and tells whether it was still playing.</param>
    public Routine WaitForFullscreenButton(Func<bool>? interrupt)
    {
        lastAnimationInterrupt = interrupt;
        return tapWait = StartRoutine(WaitForTap());
    }

    protected override void OnDisabled() => Stop();

    void Stop()
    {
        reveal?.Stop();
        tapWait?.Stop();
        step?.Kill();
        afterglow?.Kill();
        hint?.Kill();
    }

    IEnumerator<Wait> Reveal(ChestRewardUIAdapter[] chests)
    {
        foreach (var chest in chests)
            foreach (var wait in OpenBox(chest.ChestType).Concat(ShowRewards(chest)).Concat(SumUp(chest))) yield return wait;
        AnimationCompleted?.Invoke();
    }

    IEnumerable<Wait> OpenBox(ChestType type)
    {
        if (Box.GetChest(type) is null) yield break;
        Box.Object.Active = true;
        yield return Wait.Ending(step = Box.GetChestSequence(type).InRealTime());
        Shine.Object.Active = true;
        yield return Wait.Ending(step = Shine.ShineInSequence().InRealTime());
        Box.Reset();
        afterglow = Shine.ShineOutSequence().InRealTime();
        backdrop.Confetti.Play();
    }

    IEnumerable<Wait> ShowRewards(ChestRewardUIAdapter chest)
    {
        foreach (var currency in chest.CurrencyRewards) yield return Tap(Show(currency));

        var toCome = chest.PartRewards.Count;
        if (toCome > 1)
        {
            Counter.Setup(toCome, SpriteHelperUI.Instance.GetSpriteSliderCardRarity(RarityType.Common));
            Counter.Object.Active = true;
        }
        foreach (var cards in chest.PartRewards) yield return Tap(Show(cards).Insert(0, Counter.ChangeTextSequence(--toCome)));
        Counter.ResetAnimation();

        foreach (var skin in chest.SkinsInfo) yield return Tap(Show(skin));
        if (chest.StarPass.Activated) yield return Tap(Show(chest.StarPass));
    }

    IEnumerable<Wait> SumUp(ChestRewardUIAdapter chest)
    {
        Item.ResetAnimation();
        if (chest.GetAllRewards().Count < 2) yield break;
        AllRewards.Object.Active = true;
        backdrop.LightFor(null);
        yield return Tap(AllRewards.AllRewardsSequence(chest.GetAllRewards(isSquashed: true), config.Header));
    }

    Sequence Show(object reward)
    {
        Item.ResetAnimation();
        AllRewards.ResetAnimation();
        backdrop.LightFor(reward);
        return Item.GetSequence(reward)!;
    }

    Wait Tap(Sequence sequence) => Wait.Ending(WaitForFullscreenButton((step = sequence.InRealTime()).Interrupt));

    IEnumerator<Wait> WaitForTap()
    {
        fullscreenButton.Hint.Color = Color.Clear;
        fullscreenButton.Object.Active = true;
        hint = fullscreenButton.Hint.TweenAlpha(1, 0).Delayed(FullscreenPauseDuration).InRealTime();
        yield return Wait.Until(() => !fullscreenButton.Object.Active);
        hint.Kill();
    }
}
