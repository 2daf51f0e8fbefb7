namespace Dunetrekka.Game;

/// <summary>The star pass. The time of the one with the extra runs from its first showing.</summary>
public sealed class StarPassOfferItemUI : OfferItemUI
{
    Sign extra = null!;

    public override bool CanShow(string offerId) => ProductOf(offerId) is not null;

    public override void Initialize(KeyValuePair<string, DateTime> offer, INotifier? notifier)
    {
        PurchaseDataItem = ProductOf(offer.Key);
        EndTime = offer.Value;
        Watch(notifier);
        CoreData.BasicUserProgress!.MarkOfferAsShowed(offer.Key);
        Unwrap(new(offer.Key));
        UnwrapAvailableTimer();
    }

    protected internal override void Compose()
    {
        ComposeFeatured(LightColor.Purple, App.Assets.Sprite("ui/offers/star_pass"));
        extra = AddBurst(textSize: 44);
    }

    protected override void UnwrapProductData()
    {
        extra.Object.Active = PurchaseDataItem!.GameResource.FirstCurrency is not null;
        extra.Text = TextPresets.GetLocalization(InGameText.EXTRA_BONUS);
        UiTextName.Text = TextPresets.GetLocalization(InGameText.STAR_PASS);
        UiTextDescription.Text = TextPresets.GetLocalization(PurchaseDataItem.Title);
    }

    protected override void UnwrapProductPrice()
    {
        base.UnwrapProductPrice();
        ShowFalsePrice(PopUpApplyBuyStarPass.SaleValue);
    }
}
