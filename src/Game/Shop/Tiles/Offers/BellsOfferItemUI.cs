namespace Dunetrekka.Game;

/// <summary>The bells of the season: free once a day, and then for ads.</summary>
public sealed class BellsOfferItemUI : OfferItemUI
{
    Sign exclusive = null!;

    static AdBellsOfferManager Bells => CoreData.BasicUserProgress!.AdBellsOfferManager;

    public override bool CanShow(string offerId) => true;

    public override void Initialize(KeyValuePair<string, DateTime> offer, INotifier? notifier)
    {
        Watch(notifier);
        Bells.MarkAsViewed();
        Unwrap(new(offer.Key));
    }

    protected internal override void Compose()
    {
        ComposeFeatured(LightColor.Blue, App.Assets.Sprite("ui/offers/bells"));
        exclusive = AddBurst(textSize: 38);
        Picture.AddLabel("Value", $"{AdBellsOfferManager.OfferAdBellsRewardValue}", Texts.Title with { Align = At.BottomRight }).Stretch();
    }

    protected override void UnwrapProductData()
    {
        UiTextName.Text = TextPresets.GetLocalization(InGameText.XMAS_OFFER_BELLS_HEADER);
        UiTextDescription.Text = TextPresets.GetLocalization(InGameText.XMAS_OFFER_BELLS_DESCRIPTION);
        exclusive.Text = TextPresets.GetLocalization(InGameText.XMAS_OFFER_BELLS_MARK_EXCLUSIVE);
    }

    protected override void UnwrapProductPrice() => UiTextProductPrice.Text = Bells.HasAdBellsOffer(AdBellsOfferManager.FreePrefix)
        ? TextPresets.GetLocalization(InGameText.FREE)
        : TextFormatter.FormatWatchAds();
}
