using static Dunetrekka.Game.HeaderWithLinesAnimationUI;

namespace Dunetrekka.Game;

/// <summary>Offers, for a few seconds, to go on from a checkpoint for crystals or an ad instead of ending a failed run.</summary>
public sealed class CheckpointProposalWindow : WindowUI
{
    const float ProposalTime = 5, ReadSeconds = 1.75f;

    static readonly CurrencyItem CrystalsToRespawn = new(RaceRules.CheckpointPrice, CurrencyTypes.CRYSTALS);

    RaceEndReason reason;
    HeaderWithLinesAnimationUI header = null!;
    UiDefaultWindowAnimation proposal = null!;
    CountdownTimerUI countdown = null!;
    Label proposalText = null!;
    CustomButtonWithGrayscale crystalButton = null!;
    CustomButton adButton = null!;
    Sequence? headerMotion;
    bool adFinished, adSuccess;

    static GameModeManager Game => GameModeManager.Instance;

    static QuorMediatorSDK? Ads => SDKManager.Instance.QuorMediator;

    static bool HasCrystals => CurrencyManager.NeedMoreMoney(CrystalsToRespawn) == 0;

    bool HasAd => Ads?.IsRewardedVideoAvailable(GetPlacementByEndReason(reason)) ?? false;

    public static AdsPlacements GetPlacementByEndReason(RaceEndReason reason) => reason switch
    {
        RaceEndReason.PilotDown => AdsPlacements.dtk2_rewarded_restartchekpoint,
        RaceEndReason.FuelEmpty => AdsPlacements.dtk2_rewarded_refuel,
        RaceEndReason.CriticalAltitudeUp or RaceEndReason.CriticalAltitudeDown or RaceEndReason.MissingCargoOrPackage =>
            AdsPlacements.dtk2_rewarded_other_fail,
        _ => AdsPlacements.None,
    };

    public override void SetWindowConfig(BaseWindowConfig config) => reason = ((RaceStatsWindowConfig)config).EndReason;

    public override void Open(bool isForce = false)
    {
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.OpenRaceEndWindow);
        headerMotion?.Kill();
        proposal.Object.Active = adFinished = false;
        headerMotion = new Sequence().InRealTime().BoundTo(this)
            .Append(header.GetAnimation(
                TextPresets.GetEnumValueLocalization(reason), reason == RaceEndReason.PilotGaveUp ? HeaderType.Restart : HeaderType.Fail))
            .AppendInterval(ReadSeconds)
            .Append(header.GetAnimationBackward())
            .Append(EnableProposalContainer);
        base.Open(isForce);
    }

    public override void Close()
    {
        headerMotion?.Kill();
        ProposalPause();
        base.Close();
    }

    public override void OnBackButton() => OnProposalRejected();

    public override void OnCloseHigherWindow() => RestartProposal();

    public void ProposalPause() => countdown.Pause();

    public void RestartProposal()
    {
        if (IsActive && proposal.Object.Active) countdown.Play(ProposalTime);
    }

    protected internal override void Compose()
    {
        this.AddColor("Shade", Colors.BehindPopup).Stretch();
        header = this.AddResultHeader("Header");
        var offer = this.AddColumn("Offer", 32, new(72, 64, 72, 64)).InFrame().Pin(At.Center, new(0, -90)).Sized(940);
        proposal = offer.Object.Add<UiDefaultWindowAnimation>();
        proposalText = offer.AddLabel("Text", "", Texts.PopupTitle);
        countdown = CountdownTimerUI.AddTo(offer);
        countdown.OnTimerDown += OnProposalRejected;
        var choices = offer.AddRow("Choices", 24);
        crystalButton = choices.AddBigButton("Crystals").AsWary().Sized(300);
        adButton = choices.AddBigButton("Ad", ButtonColor.Secondary).AsWary().WithIcon("ad", 84);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = header.Object.Rect! });
    }

    protected override void InitTextFields()
    {
        adButton.Text = TextPresets.GetLocalization(InGameText.WATCH_ADS);
        proposalText.Text = TextPresets.GetLocalization(InGameText.CONTINUE_FROM_CHECKPOINT);
    }

    protected override void InitButtons()
    {
        Listen(crystalButton.Clicks, TryRespawnByCurrency);
        Listen(adButton.Clicks, TryRespawnByAds);
        adButton.Object.Active = HasAd;
    }

    void EnableProposalContainer()
    {
        crystalButton.Text = CrystalsToRespawn.GetFormattedValue(IconAlignPosition.Left);
        crystalButton.SetInteractableState(crystalButton.Interactable = HasCrystals);
        proposal.Object.Active = true;
        proposal.StartOpenAnimation();
        RestartProposal();
    }

    void TryRespawnByCurrency()
    {
        if (!HasCrystals)
        {
            UIManager.Instance.OpenWindow(UiWindows.PopUpNotEnoughResources);
            ProposalPause();
            return;
        }
        CurrencyManager.AddCurrency(CrystalsToRespawn * -1, updateBar: true);
        OnProposalAccepted();
        CoreData.BasicUserProgress!.UseCheckpoint();
    }

    void TryRespawnByAds()
    {
        if (!HasAd) return;
        adFinished = adSuccess = false;
        ProposalPause();
        Ads!.OnAdVideoFinished += OnAdFinished;
        Ads.ShowRewardedVideo(GetPlacementByEndReason(reason), onReward: OnAdSuccess);
    }

    void OnAdSuccess()
    {
        adSuccess = true;
        if (adFinished) OnProposalAccepted();
    }

    void OnAdFinished(AdsType type)
    {
        Ads?.OnAdVideoFinished -= OnAdFinished;
        adFinished = true;
        if (adSuccess) OnProposalAccepted();
        else RestartProposal();
    }

    void OnProposalAccepted() => Answer(GameModeState.IN_GAME_SCENE);

    void OnProposalRejected()
    {
        if (reason == RaceEndReason.FuelEmpty) Answer(GameModeState.FUEL_EMPTY);
        else Answer(GameModeState.FAIL, new FailStateContext(reason, fromRejectedCheckpoint: true));
    }

    /// <summary>Only the first answer counts: an ad's reward may come when the offer is long over.</summary>
    void Answer(GameModeState state, FailStateContext? context = null)
    {
        if (!IsActive) return;
        Close();
        Game.SetGameState(GameModeState.CLOSE_CHECKPOINT);
        Game.SetGameState(state, context);
        App.Time.Scale = 1;
    }
}
