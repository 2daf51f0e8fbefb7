using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Sells an offer of the weekend, for as long as that is listed.</summary>
public sealed class PopUpApplyBuyWeekly : BasePopUpOffer
{
    Label coins = null!, crystals = null!, chests = null!, description = null!;
    Image chest = null!;
    WeeklyOfferDataItem offer = null!;

    protected override Vector2 Size => new(1440, 820);

    PurchaseDataItem Product => CoreData.BasicNativeStore.GetPurchaseByBaseID(offer.IAPBundle)!;

    public static Sprite GetSpriteByChestId(string? id) => SpriteHelperUI.Instance.GetChestSprite(
        id is not null && (id.Contains("basic") || id.Contains("free")) ? ChestType.Small : ChestType.Medium)!;

    public override void Open(bool isForce = false)
    {
        offer = WeeklyOffersConfig.Instance.GetGameItemByID(Config.InAppPurchaseDataItem!.BaseID);
        base.Open(isForce);
        Progress.WeeklyOfferManager?.AvailableOffers.Where(listed => listed?.Contains(offer.ID) != true)
            .Subscribe(_ => Close()).AddTo(WindowActiveSubscriber);
    }

    protected internal override void Compose()
    {
        base.Compose();
        Content.AddShowcase("weekly_offer", 480, LightColor.Teal);
        var details = Content.AddColumn("Details", 16, stretches: true).ShareRoom();
        description = details.AddSentence("Description", 40);
        var cells = details.AddRow("Goods", 16, stretches: true).Sized(height: 320);
        coins = cells.AddAmountCell(CurrencyTypes.COINS);
        crystals = cells.AddAmountCell(CurrencyTypes.CRYSTALS);
        (chest, chests) = cells.AddAmountCell("Chests", GetSpriteByChestId(null));
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        Header = TextPresets.GetLocalization(InGameText.WEEKLY_OFFER);
        description.Text = TextPresets.GetLocalization(InGameText.WEEKLY_OFFER_DESCRIPTION);
        coins.Text = $"{offer.Reward.CurrencyItems.GetValueOrDefault(CurrencyTypes.COINS)}";
        crystals.Text = $"{offer.Reward.CurrencyItems.GetValueOrDefault(CurrencyTypes.CRYSTALS)}";
        chest.Sprite = GetSpriteByChestId(offer.Reward.PartPacks.FirstOrDefault());
        chests.Text = $"{offer.PartPackagesCount}";
        UnwrapInAppPrice(Product, offer.Sale);
    }

    protected override void OnApplyClick() => Product.Buy(HandleRequest);

    void HandleRequest(ProfileAndRewardResponse response)
    {
        var pieces = WeeklyRewardPieces.Cut(new ClaimResult(response).Rewards, offer.PartPackagesCount,
            part => Progress.PartCards.Value.GetValueOrDefault(part)?.Value ?? 0);
        Progress.UpdateWeeklyOffer(offer.ID);
        Reveal(pieces, ChestType.Small);
    }
}
