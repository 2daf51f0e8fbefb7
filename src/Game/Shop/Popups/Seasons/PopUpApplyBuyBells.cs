using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Gives the day's free bells, and after them more for an ad.</summary>
public sealed class PopUpApplyBuyBells : BasePopUpApply
{
    const AdsPlacements AdButtonPlacement = AdsPlacements.bells_shop_rewarded_2022;

    Label productValue = null!;
    bool isWatched;

    protected override Vector2 Size => new(760, 880);

    static AdBellsOfferManager Bells => Progress.AdBellsOfferManager;

    static bool IsFree => Bells.HasAdBellsOffer(AdBellsOfferManager.FreePrefix);

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        UnwrapProductPrice();
        isWatched = false;
        Listen(Bells.HasAdBells.Skip(1), Close);
    }

    protected internal override void Compose()
    {
        base.Compose();
        var showcase = Content.AddShowcase("Showcase", LightColor.Red, 600);
        showcase.AddPicture("Picture", PopupPieces.OfferPicture("bells"), 420).Pin(At.Top, new(0, -16));
        productValue = showcase.AddLabel("Value", "", Texts.Title with { Color = Colors.Reward }).Dock(Edge.Bottom, 110);
    }

    protected override void InitTextFields()
    {
        Header = TextPresets.GetLocalization(InGameText.XMAS_BELL);
        productValue.Text = $"{AdBellsOfferManager.OfferAdBellsRewardValue}";
    }

    protected override async void OnApplyClick()
    {
        if (isWatched || IsRequestingReward) return;
        if (IsFree) await GetRewardAsync(AdBellsOfferManager.FreeRewardID);
        else if (SDKManager.Instance.QuorMediator?.IsRewardedVideoAvailable(AdButtonPlacement) == true) await WatchAdAsync();
        else UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.ADS_NOT_READY));
    }

    void UnwrapProductPrice()
    {
        if (IsFree) ShowOnButton(TextPresets.GetLocalization(InGameText.FREE));
        else ShowOnButton(TextFormatter.FormatWatchAds(), takesLong: true);
    }

    async Task WatchAdAsync()
    {
        isWatched = true;
        var isRewarded = await AdWatcher.Watch(AdButtonPlacement);
        isWatched = false;
        if (isRewarded) await GetRewardAsync(AdBellsOfferManager.ADRewardID);
    }

    async Task GetRewardAsync(string rewardId)
    {
        if (await Request(Progress.GetAdBellsReward(rewardId)) is not { } claim) return;
        Close();
        RewardPresenter.Reveal([claim.Sum], force: true);
    }
}
