namespace Dunetrekka.Game;

/// <summary>The speed pack, which is bought singly.</summary>
public sealed class SporterPackOfferItemUI : OfferItemUI
{
    protected internal override void Compose() => ComposeFeatured(LightColor.Teal, App.Assets.Sprite("ui/offers/speed_pack"));

    protected override void UnwrapProductData()
    {
        UiTextName.Text = TextPresets.GetLocalization(PartPackConfig!.LocalizationName);
        UiTextDescription.Text = TextPresets.GetLocalization(InGameText.SPEED_OFFER_DESCRIPTION, PacksInPurchase);
    }

    protected override void UnwrapProductPrice() =>
        UiTextProductPrice.Text = PartPackConfig!.OtherPrice.FirstCurrency!.GetFormattedValue(IconAlignPosition.Right);
}
