namespace Dunetrekka.Game;

/// <summary>Rewards on a single card, as a new planet comes. No click is heard until a card has come to rest.</summary>
public sealed class UISingleRewardWindow : RewardStageWindow
{
    UISingleRewardController controller = null!;
    RewardWindowConfig config = new();

    public override TopPanel.State TopPanelState { get; } = new() { ShowBackground = false };

    public override void SetWindowConfig(BaseWindowConfig windowConfig) => config = (RewardWindowConfig)windowConfig;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        config.RewardedChests.TryDequeue(out var chest);
        controller.SetReward(new(chest, () => Continue.Object.Active = false, () => Continue.Object.Active = true));
        controller.SetInitCurrencyValue(config.InitCoinsValue);
        TryPlayAnimation();
    }

    public void TryPlayAnimation()
    {
        if (!controller.TryPlayAnimation())
        {
            Close();
            return;
        }
        Backdrop.LightFor(controller.CurrentItem);
        if (controller.CurrentItem is GameLocationDataItem) Backdrop.Confetti.Play();
    }

    protected override void ComposeStage(Component stage) =>
        controller = Object.Add(new UISingleRewardController(stage.AddRewardCard("Card")));

    protected override void OnContinue() => TryPlayAnimation();
}
