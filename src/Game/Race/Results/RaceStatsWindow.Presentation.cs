namespace Dunetrekka.Game;

/// <summary>The results come step by step. A skip completes each step with all its calls, so nothing is lost by it.</summary>
partial class RaceStatsWindow
{
    const float ButtonsAfter = 0.5f, ButtonSoundAhead = 0.2f, WalkthroughSeconds = 0.1f, TipSeconds = 0.3f;

    Sequence[] steps = [];
    Routine? presentation;
    Sequence? playingAnimation;
    bool isAnimationBlocked;

    void PlayWinAnimation()
    {
        foreach (var particles in sideParticles) particles.Play();
        Present([.. ActiveHeader.GetAtomicWinTweens(), GetMissionRewardsSequence(), ButtonsSequence()]);
    }

    void PlayLoseAnimation() => Present([.. ActiveHeader.GetAtomicLoseTweens(), GetMissionRewardsSequence(), ButtonsAnimationLoseSequence()]);

    void Present(Sequence[] all)
    {
        steps = all;
        foreach (var step in steps) step.BoundTo(this).Pause();
        fullscreenButton.Object.Active = true;
        presentation = StartRoutine(AnimationSequence());
    }

    void StopPresentation()
    {
        presentation?.Stop();
        foreach (var step in steps) step.Kill();
        steps = [];
        playingAnimation = null;
    }

    void Skip()
    {
        isAnimationBlocked = true;
        playingAnimation?.Complete();
    }

    IEnumerator<Wait> AnimationSequence()
    {
        yield return Wait.Seconds(UiAnimation!.OpenAnimationTime);
        isAnimationBlocked = false;
        foreach (var step in steps)
        {
            (playingAnimation = step).Play();
            if (isAnimationBlocked) step.Complete();
            yield return Wait.Ending(step);
        }
        isAnimationBlocked = false;
        playingAnimation = null;
        fullscreenButton.Object.Active = false;
        if (showPopup) UIManager.Instance.OpenWindow(UiWindows.FinishRaceAdBonusPopup);
    }

    Sequence GetMissionRewardsSequence()
    {
        rewardText.Enabled = false;
        var rows = new Sequence();
        foreach (var row in rewardViews) row.WriteAnimation(rows);
        return new Sequence().Append(() => rewardText.Enabled = true).AppendSounding(AudioClipsEnum.UIFinishScreenAppearCollectItems, rows);
    }

    Sequence ButtonsSequence()
    {
        var sequence = new Sequence().AppendInterval(ButtonsAfter);
        if (adPlace.Object.Active) adButton.WriteAnimation(sequence);
        var stopSound = sequence.InsertSound(sequence.Duration - ButtonSoundAhead, AudioClipsEnum.UIFinishScreenAppearButton);
        var together = new Sequence();
        foreach (var button in buttons) button.WriteAnimation(together);
        if (walkthrough.Object.Active) together.Join(walkthrough.PopIn(WalkthroughSeconds));
        return sequence.Append(together).Append(stopSound);
    }

    Sequence ButtonsAnimationLoseSequence() => new Sequence().Append(tip.PopIn(TipSeconds)).Append(ButtonsSequence());
}
