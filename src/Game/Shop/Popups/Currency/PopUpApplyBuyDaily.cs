using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Confirms a deal of the day: money or the cards of a part, for a price or for nothing.</summary>
public sealed class PopUpApplyBuyDaily : BasePopUpApply
{
    Image picture = null!, shine = null!;
    Label quantity = null!, description = null!;
    CardSliderAnimationUI cardSlider = null!;
    PopUpApplyBuyDailyConfig deal = null!;
    DateTime end;

    protected override Vector2 Size => new(860, 880);

    /// <summary>Tomorrow's deals have the same ids, with other goods and prices.</summary>
    bool IsOver => Progress.ShopDailyDealsConfig.Value.CompleteTime != end;

    public override void SetWindowConfig(BaseWindowConfig config) => deal = (PopUpApplyBuyDailyConfig)config;

    public override void Open(bool isForce = false)
    {
        UnwrapProductData();
        UpdateApplyButton();
        base.Open(isForce);
        end = Progress.ShopDailyDealsConfig.Value.CompleteTime;
        Listen(Progress.ShopDailyDealsConfig.Where(_ => IsOver), Close);
    }

    protected internal override void Compose()
    {
        base.Compose();
        var column = Content.AddColumn("Deal", 12, stretches: true).ShareRoom();
        var well = column.AddRect("Well").InWell().ShareRoom().AddChild<ClipArea>("Inside").Stretch(new(6));
        shine = well.AddHalo("Shine", Color.Clear).Pin(At.Center, new(0, 30), new(760));
        var goods = well.AddColumn("Goods", 4, alignment: At.Center).Stretch();
        picture = goods.AddPicture("Picture", PopupPieces.Glow, 300);
        quantity = goods.AddLabel("Quantity", "", Texts.PopupTitle with { Color = Colors.Reward });
        cardSlider = goods.AddCardSlider("Cards", isShop: true).Sized(340);
        description = column.AddLabel("Description", "", Texts.Label with { Size = 34 });
    }

    protected override async void OnApplyClick()
    {
        if (!CheckFunds(deal.currency)) return;
        var claim = await Request(Progress.GetDailyDealsReward(deal.dealsID));
        if (claim is not null || (IsActive && IsOver)) Close();
        if (claim is null) return;
        if (!IsOver) deal.setIsBuyed?.Invoke(true);
        RewardPresenter.Reveal(claim.Rewards);
    }

    void UpdateApplyButton()
    {
        if (deal.currency.Price == 0) ShowOnButton(TextPresets.GetLocalization(InGameText.FREE));
        else ShowOnButton(deal.currency);
    }

    void UnwrapProductData()
    {
        if (deal.resource.IsOnlyCurrency) InitCurrencyData(deal.resource.FirstCurrency!);
        else if (deal.resource.RoverPartCards.Count > 0) InitPartData(deal.resource.RoverPartCards.GetAt(0));
    }

    void InitCurrencyData(CurrencyItem money)
    {
        var name = TextPresets.GetLocalization($"{money.CurrencyType}");
        InitBaseData(name, SpriteHelperUI.Instance.GetCurrencySpriteMiniPack(money.CurrencyType),
            money.GetFormattedValue(IconAlignPosition.Right), ColorPresets.GetShadowColorByCurrency(money.CurrencyType), isCurrency: true);
    }

    void InitPartData(KeyValuePair<string, int> cards)
    {
        var parts = RoverPartsManager.Instance;
        var part = parts.GetGameItemByID(cards.Key);
        InitBaseData(TextPresets.GetLocalization(part.LocalizationName), part.IconModelElement,
            "X" + TextFormatter.FormatPartCards(cards.Value, part.Rarity, IconAlignPosition.Right),
            ColorPresets.GetShadowColorByPartRarity(part.Rarity), isCurrency: false);
        var level = Progress.GetRoverPartProgressByID(part.ID)?.Level.Value ?? -1;
        var needed = level == parts.PartMaxLevel(part.ID) ? -1 : parts.GetLevelPrice(part.ID, level + 1).Cards;
        cardSlider.SetValue(CardsManager.GetFreeCardsHas(part.ID), needed, part.Rarity);
    }

    void InitBaseData(string name, Sprite? sprite, string amount, Color shineColor, bool isCurrency)
    {
        Header = name;
        quantity.Text = amount;
        shine.Color = shineColor;
        picture.Sprite = sprite;
        picture.Enabled = sprite is not null;
        cardSlider.Object.Active = !isCurrency;
        description.Text = TextPresets.GetLocalization(
            deal.currency.Price == 0 ? InGameText.GET_GOODS : InGameText.BUY_GOODS,
            isCurrency ? name : TextPresets.GetLocalization(InGameText.PART_CARDS));
    }
}

/// <summary>One of the deals of the day.</summary>
public sealed class PopUpApplyBuyDailyConfig : BaseWindowConfig
{
    public required string dealsID { get; init; }

    /// <summary>What the deal gives.</summary>
    public required CompositeResource resource { get; init; }

    /// <summary>What the deal costs; an amount of 0 is free.</summary>
    public required CurrencyItem currency { get; init; }

    /// <summary>Tells the tile that it was bought.</summary>
    public Action<bool>? setIsBuyed { get; init; }
}
