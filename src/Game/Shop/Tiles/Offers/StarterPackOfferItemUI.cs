namespace Dunetrekka.Game;

public sealed class StarterPackOfferItemUI : OfferItemUI
{
    protected internal override void Compose() => ComposeFeatured(LightColor.Red, App.Assets.Sprite("ui/offers/starter_pack"));

    protected override void UnwrapProductData()
    {
        base.UnwrapProductData();
        UiTextDescription.Text = TextPresets.GetLocalization(InGameText.PACK_OFFER_DESCRIPTION, PacksInPurchase);
    }
}
