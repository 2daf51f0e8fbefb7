using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Offers more of a mission's one-time rewards for an ad. It only reports clicks; the results see to the rest.</summary>
public sealed class FinishRaceAdBounsPopup : WindowUI
{
    const float Width = 900, HeightWithoutRows = 590, HeightOfRow = 104, FlyingSize = 76;

    Popup popup = null!;
    CustomButton claimButton = null!;
    Rect iconSize = null!;
    Stack container = null!;
    Action? close;

    /// <summary>The counters stay where the reward will fly to.</summary>
    public override TopPanel.State TopPanelState => UIManager.Instance.FinishWindowController.TopPanelState;

    public bool CanClaim { get => claimButton.Interactable; set => claimButton.Interactable = value; }

    /// <param name="onClaimClicked">Gets the size of what is to fly, and its place on the screen.</param>
    public IDisposable Setup(IEnumerable<RewardInfo> missionRewards, Action<Vector2, Vector2> onClaimClicked, Action onCloseClicked)
    {
        popup.Title = TextPresets.GetLocalization(InGameText.BONUS);
        claimButton.Text = TextPresets.GetLocalization(InGameText.WATCH_ADS);
        CanClaim = true;
        close = onCloseClicked;
        var rows = CollectionInstantiator.Update(container, missionRewards, (FinishRaceAdBonus row, RewardInfo reward) => row.Setup(reward));
        popup.Frame.Sized(Width, HeightWithoutRows + rows.Length * HeightOfRow);
        return Disposable.Combine(
            claimButton.Clicks.Subscribe(_ => onClaimClicked(iconSize.Size, iconSize.WorldCenter)), Disposable.Create(() => close = null));
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", new(Width, HeightWithoutRows), () => close?.Invoke());
        var gift = popup.Body.AddRect("Gift").Dock(Edge.Top, 240);
        gift.AddRays("Rays", Colors.Reward.WithAlpha(0.45f)).Pin(At.Center, default, new(400));
        gift.AddIcon("gift", 200).Pin(At.Center);
        iconSize = gift.AddRect("Source").Pin(At.Center, default, new(FlyingSize));
        container = popup.Body.AddColumn("Rows", 12, stretches: true).Stretch(new(0, 256, 0, 140)).WithItems(FinishRaceAdBonus.AddTo);
        claimButton = popup.Body.AddBigButton("Claim", ButtonColor.Secondary).AsMain().AsWary().WithIcon("ad", 84).Pin(At.Bottom).Sized(480);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
    }
}
