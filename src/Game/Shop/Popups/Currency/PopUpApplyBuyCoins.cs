using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Confirms a pack of money: coins or keycards for crystals, or a pack from the store.</summary>
public sealed class PopUpApplyBuyCoins : BasePopUpApply
{
    static readonly Color Gold = Color.Hex("#FF9F1C"), Teal = Color.Hex("#17B5A6");

    CurrencyItemUI goods = null!;
    ApplyActionItemAnimation light = null!;
    Label pretendNote = null!;
    PopUpApplyBuyCoinsConfig content = null!;

    protected override Vector2 Size => new(860, 840);

    protected override bool IsTrackable => false;

    public override void SetWindowConfig(BaseWindowConfig config) => content = (PopUpApplyBuyCoinsConfig)config;

    public override void Open(bool isForce = false)
    {
        pretendNote.Object.Active = content.CurrencyInAppDataItem is not null;
        if (content.CurrencyInAppDataItem is { } product) UnwrapInAppPrice(product);
        else UnwrapPrice(content.CurrencyDataItem!);
        base.Open(isForce);
    }

    protected internal override void Compose()
    {
        base.Compose();
        var column = Content.AddColumn("Pack", 8, stretches: true).ShareRoom();
        var well = column.AddRect("Well").InWell().ShareRoom().AddChild<ClipArea>("Inside").Stretch(new(6));
        var background = well.AddHalo("Background", Color.Clear).Pin(At.Center, new(0, 30));
        var shine = well.AddImage("Shine", PopupPieces.Glow).Pin(At.Center, new(0, 30));
        light = well.Object.Add(new ApplyActionItemAnimation(background, shine,
        [
            Look(Gold, 0, 0), Look(Gold, 0.33f, 4), Look(Gold, 0.67f, 8), Look(Gold, 1, 12),
            Look(Teal, 0.1f, 2), Look(Teal, 0.55f, 6), Look(Teal, 1, 12),
        ]));
        goods = well.AddCurrencyItem("Goods").Pin(At.Center);
        goods.Object.LocalScale = new(1.3f);
        pretendNote = column.AddLabel("Pretend", "", Texts.Label.Quiet);
    }

    protected override void OnApplyClick()
    {
        if (content.CurrencyInAppDataItem is { } product) product.Buy(OnApplyClickInApp);
        else OnApplyClickExchange(content.CurrencyDataItem!);
    }

    /// <param name="rank">From 0 for the smallest pack to 1 for the largest.</param>
    static ApplyActionItemAnimation.ShopItemUIStruct Look(Color color, float rank, int particles) => new(
        default, new(float.Lerp(620, 1100, rank)), color.WithAlpha(float.Lerp(0.55f, 1, rank)),
        default, new(float.Lerp(380, 700, rank)), Color.White.WithAlpha(float.Lerp(0.3f, 0.7f, rank)), particles);

    void UnwrapInAppPrice(PurchaseDataItem product)
    {
        var offer = Progress.ShopConfig?.Value.Find(offer => offer.ID == product.BaseID);
        goods.Instance(offer?.Currency is [var first, ..] ? first : product.GameResource.FirstCurrency!, product.Icon);
        Header = TextPresets.GetLocalization(product.Title);
        ShowOnButton(product);
        pretendNote.Text = TextPresets.GetEnumValueLocalization(ServiceText.PRETEND_PRICES);
        light.SetBackground((int)product.SortPosition);
    }

    void UnwrapPrice(CurrencyExchangeDataItem pack)
    {
        goods.Instance(pack);
        Header = TextPresets.GetLocalization(InGameText.BUY_ITEM_PROPOSAL, TextPresets.GetLocalization(pack.LocalizationName));
        ShowOnButton(pack.BuyCurrency);
        light.SetBackground((int)pack.SortPosition);
    }

    void OnApplyClickInApp(ProfileAndRewardResponse response)
    {
        Close();
        RewardPresenter.Reveal([new ClaimResult(response).Sum]);
        Progress.GetShopConfig();
    }

    /// <summary>The wallet changes at once; only the reveal waits, as the services may still say no.</summary>
    async void OnApplyClickExchange(CurrencyExchangeDataItem pack)
    {
        if (!CheckFunds(pack.BuyCurrency) || await Request(Progress.ExchangeCurrency(pack.ID)) is null) return;
        Close();
        RewardPresenter.Reveal([new() { CurrencyItems = new() { [pack.GameCurrency.CurrencyType] = pack.GameCurrency.Price } }]);
    }
}

/// <summary>A pack of money, sold either for crystals or in the store.</summary>
public sealed class PopUpApplyBuyCoinsConfig : BaseWindowConfig
{
    public CurrencyExchangeDataItem? CurrencyDataItem { get; init; }

    public PurchaseDataItem? CurrencyInAppDataItem { get; init; }

    /// <summary>Where the pack's tile stands on the screen.</summary>
    public Vector2 CurrencyUiElementPos { get; init; }
}
