using R3;

namespace Dunetrekka.Game;

/// <summary>Chests of part cards. The badge counts how often the player's keycards pay for them.</summary>
public sealed class PartOfferItemUI : OfferItemUI
{
    public override bool CanShow(string offerId) => base.CanShow(offerId) && StoreChestsManager.Instance.TryGetGameItemByID(offerId, out _);

    public override void Initialize(KeyValuePair<string, DateTime> offer, INotifier? notifier)
    {
        base.Initialize(offer, notifier);
        NotifierSubscriber.Clear();
        CurrencyManager.GetCurrency(CurrencyTypes.KEYCARDS).Balance.Skip(1).Subscribe(_ => RefreshNotifier()).AddTo(NotifierSubscriber);
    }

    protected internal override void Compose()
    {
        ComposeTall(440, Art.Kit("tile"), ButtonColor.Secondary, Art.Icon("gift"));
        Picture.AddLabel("Count", $"x{PacksInPurchase}", Texts.Title with { Align = At.BottomRight }).Stretch();
    }

    protected override void UnwrapProductData()
    {
        var pack = PartPackConfig!;
        var chest = StoreChestsManager.Instance.GetGameItemByID(pack.ID);
        Ground.Sprite = chest.ChestBackgroundSprite;
        Picture.Sprite = chest.ChestSprite;
        UiTextName.Text = TextPresets.GetLocalization(pack.LocalizationName);
        UiTextDescription.Text = TextPresets.GetLocalization(pack.LocalizationCodeAnnotation);
    }
}
