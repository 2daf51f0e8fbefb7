using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>How the race went, what it has brought, and where to go from here.</summary>
public sealed partial class RaceStatsWindow : WindowUI, IUpdate
{
    RaceStatsWindowConfig config = null!;
    RaceStatsRewardView[] rewardViews = [];
    RaceStatsButtonView? mainButton;
    bool showPopup;

    public override TopPanel.State TopPanelState { get; } =
        new() { ShowBackground = false, ShiftCurrencies = false, ShowStarRoadButton = true, ShowStarRoadProgressOnly = true };

    public IHeader ActiveHeader => Activity switch
    {
        UserActivityGameState.Campaign => campaignHeader,
        UserActivityGameState.Farming => farmingHeader,
        _ => throw new NotImplementedException($"The results have no header for {Activity}."),
    };

    protected override bool IsTrackable => false;

    static UserActivityGameState Activity => GameModeManager.Instance.CurrentUserActivityState;

    static bool IsCampaign => Activity == UserActivityGameState.Campaign;

    GameMissionDataItem Mission => GameMissionsManager.Instance.GetGameItemByID(config.MissionID);

    /// <summary>An icon flies for each share of the amount; what is left over is shown when the window closes.</summary>
    public static UIFxSequenceConfig GetFlyingConfig(CurrencyItem currency, Vector2 size, Vector2 position, int amountPerEach)
    {
        var ui = UIManager.Instance;
        var wallet = CurrencyManager.GetCurrency(currency.CurrencyType);
        var count = currency.Price / amountPerEach;
        var slot = ui.TopPanel.GetCurrencySlotPosition(currency.CurrencyType);
        var flight = ui.UIFxConfigStorage.GetCoinsConfig(
            size, position, count, slot, [.. Enumerable.Repeat(wallet.LaterIncrement(amountPerEach), count)]);
        return slot is null ? flight : flight with { ParticleSprite = ui.SpriteHelper.GetCurrencyImage(currency.CurrencyType) };
    }

    public override void SetWindowConfig(BaseWindowConfig config) => this.config = (RaceStatsWindowConfig)config;

    public override void Open(bool isForce = false)
    {
        StopPresentation();
        Arrange();
        rewardViews =
        [
            .. CollectionInstantiator.Update(collectedRewards, config.Collected,
                (RaceStatsRewardView row, RaceStatsWindowConfig.CollectedReward collected) => row.UpdateView(collected)),
            .. CollectionInstantiator.Update(oneTimeRewards, config.OneTimeRewards,
                (RaceStatsRewardView row, (RewardInfo Info, bool IsEarned) reward) => row.UpdateView(reward.Info, reward.IsEarned)),
        ];
        base.Open(isForce);
        campaignHeader.UpdateView(config);
        farmingHeader.UpdateView(config);
        var ads = new FinishRaceAdFlows(config, adButton).AddTo(WindowActiveSubscriber);
        showPopup = ads.OfferExtraReward();
        adPlace.Object.Active = IsCampaign && ads.OfferDoubling();
        if (config.IsWin) PlayWinAnimation();
        else PlayLoseAnimation();
    }

    /// <summary>The race is over: there is no way back.</summary>
    public override void OnBackButton() { }

    public override void Close()
    {
        StopPresentation();
        CurrencyManager.SyncAllCurrencyBarBalance();
        base.Close();
    }

    public void Update()
    {
        var isEnter = App.Input.WentDown(Key.Enter);
        if (!(isEnter || App.Input.WentDown(Key.Space)) || !UIManager.Instance.IsInFront(this)) return;
        if (fullscreenButton.Object.Active) Skip();
        else if (isEnter) mainButton?.Press();
    }

    protected override void InitTextFields()
    {
        rewardText.Text = TextPresets.GetLocalization(InGameText.REWARD);
        hintHeader.Text = TextPresets.GetLocalization(InGameText.HINT);
        tipText.Text = TextPresets.GetTip(config.EndReason, config.Cause);
        walkthroughText.Text = TextPresets.GetLocalization(InGameText.WALKTHROUGH);
    }

    protected override void InitButtons()
    {
        RaceStatsFinalAction?[] actions = [config.LeftAction, config.RightUpperAction, config.RightDownerAction, config.FastRestart];
        foreach (var (button, action) in buttons.Zip(actions)) button.UpdateView(action).AddTo(WindowActiveSubscriber);
        mainButton = buttons.LastOrDefault(button => button.HasAction);
        foreach (var button in buttons) button.IsMain = button == mainButton;
        Listen(fullscreenButton.Clicks, Skip);
        Listen(videoButton.Clicks, () => App.Device.OpenLink(Mission.YouTubeURL));
        Listen(chatButton.Clicks, () => App.Device.OpenLink(Mission.DiscordURL));
    }
}
