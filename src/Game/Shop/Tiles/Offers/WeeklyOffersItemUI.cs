namespace Dunetrekka.Game;

/// <summary>The bargain of the weekend, with all that is in it.</summary>
public sealed class WeeklyOffersItemUI : OfferItemUI
{
    (Image Icon, Label Amount) crystals, coins, chests;
    Sign sale = null!;
    WeeklyOfferDataItem record = null!;

    public override bool CanShow(string offerId) => WeeklyOffersConfig.Instance.TryGetGameItemByID(offerId, out var offer)
        && offer.Reward.PartPacks.Count > 0 && ProductOf(offer.IAPBundle) is not null;

    public override void Initialize(KeyValuePair<string, DateTime> offer, INotifier? notifier)
    {
        record = WeeklyOffersConfig.Instance.GetGameItemByID(offer.Key);
        PurchaseDataItem = ProductOf(record.IAPBundle);
        EndTime = offer.Value;
        Unwrap(new(offer.Key));
        UnwrapAvailableTimer();
        Watch(notifier);
        CoreData.BasicUserProgress!.WeeklyOfferManager?.MarkAsViewed();
    }

    protected internal override void Compose()
    {
        ComposeFeatured(LightColor.Lime, App.Assets.Sprite("ui/offers/weekly_offer"));
        sale = AddBurst(textSize: 60);
        UiTextDescription.Sized(height: 44).Style = Texts.Section;
        var goods = Content.AddRow("Goods", 10, stretches: true).Sized(height: 124);
        crystals = Add("Crystals", "crystal");
        coins = Add("Coins", "coin");
        chests = Add("Chests", "gift");

        (Image, Label) Add(string name, string icon)
        {
            var plate = goods.AddColumn(name, -4, new(0, 6, 0, 6), At.Center).OnPanel().ShareRoom();
            return (plate.AddIcon(icon, 64), plate.AddLabel("Amount", "", Texts.Section));
        }
    }

    protected override void UnwrapProductData()
    {
        var money = record.Reward.CurrencyItems;
        var pack = record.Reward.PartPacks.First();
        UiTextName.Text = TextPresets.GetLocalization(InGameText.WEEKLY_OFFER);
        UiTextDescription.Text = TextPresets.GetLocalization(InGameText.WEEKLY_OFFER_DESCRIPTION);
        crystals.Amount.Text = $"{money.GetValueOrDefault(CurrencyTypes.CRYSTALS)}";
        coins.Amount.Text = $"{money.GetValueOrDefault(CurrencyTypes.COINS)}";
        chests.Amount.Text = $"{record.PartPackagesCount}";
        chests.Icon.Sprite = PopUpApplyBuyWeekly.GetSpriteByChestId(pack);
        sale.Text = $"{record.Sale}x";
    }

    protected override void UnwrapProductPrice()
    {
        base.UnwrapProductPrice();
        ShowFalsePrice(record.Sale);
    }
}
