namespace Dunetrekka.Game;

/// <summary>The rewards of a bundle on one card. Every click, and Escape too, brings the next at once.</summary>
public sealed class PopUpRewardWindow : RewardStageWindow
{
    const float TurnSeconds = 30;

    BaseRewardUIAdapter remaining = new();
    ChestRewardItemComponent card = null!;
    Image shine = null!;
    Tween? turning;
    Sequence? reveal;

    protected override bool IsTrackable => false;

    public override void SetWindowConfig(BaseWindowConfig config)
    {
        var rewards = ((ExpRewardWindowConfig)config).BaseRewards;
        remaining = new();
        remaining.CurrencyRewards.AddRange(rewards.CurrencyRewards.Where(money => money.CurrencyData.Price > 0));
        remaining.PartRewards.AddRange(rewards.PartRewards.Where(cards => cards.AddedValue > 0 || cards.ExtraValue > 0));
        remaining.SkinsInfo.AddRange(rewards.SkinsInfo);
    }

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        card.BeginWithCoins(remaining.PartRewards.FirstOrDefault()?.ExtraCoins.LowerPrice ?? 0);
        StartIdleAnimation();
        ShowNextReward();
    }

    public override void OnBackButton() => ShowNextReward();

    public void ShowNextReward()
    {
        reveal.Interrupt();
        if (remaining.TakeNext() is not { } reward)
        {
            Close();
            return;
        }
        Backdrop.LightFor(reward);
        reveal = card.Reveal(reward).InRealTime();
    }

    public void StartIdleAnimation()
    {
        turning?.Kill();
        shine.Object.LocalRotation = App.Random.Next(359);
        turning = shine.Object.TweenRotationBy(360, TurnSeconds).Eased(Ease.Linear).Looped().InRealTime();
    }

    protected override void ComposeStage(Component stage)
    {
        shine = stage.AddImage("Shine", RewardArt.Named("starburst")).Pin(At.Center, default, new(1200)).Colored(Color.White.WithAlpha(0.5f));
        card = stage.AddRewardCard("Card");
        OnCloseStarted += () =>
        {
            turning?.Kill();
            reveal?.Kill();
        };
    }

    protected override void OnContinue() => ShowNextReward();
}

public sealed class ExpRewardWindowConfig(BaseRewardUIAdapter baseRewards) : BaseWindowConfig
{
    public BaseRewardUIAdapter BaseRewards => baseRewards;
}
