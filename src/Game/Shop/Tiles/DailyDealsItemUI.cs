using R3;

namespace Dunetrekka.Game;

/// <summary>One of the deals of the day: some money, or cards of a part that the player has.</summary>
public sealed class DailyDealsItemUI : ShopItemUI
{
    readonly CompositeDisposable onInitialised = [];
    Label header = null!;
    SceneObject padlock = null!, stamp = null!, overlay = null!;
    DailyDealsContainerUI goods = null!;
    ScaleAndBlinkLoopImageAnimation idle = null!;
    NotificationMark mark = null!;
    Sequence? freeLotAnimation;
    string dealsID = "";
    CompositeResource resource = null!;
    CurrencyItem price = null!;
    bool isBuyed;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public static bool CanShow(CompositeResource resource) =>
        resource.IsOnlyCurrency || resource.RoverPartCards.Count > 0 && Progress.RoverParts.Value.ContainsKey(PartOf(resource));

    /// <param name="currency">The price; an amount of 0 is free.</param>
    public void Initialize(string dealsID, CompositeResource resource, CurrencyItem currency, bool isPurchased, INotifier notifier)
    {
        this.dealsID = dealsID;
        this.resource = resource;
        price = currency;
        mark.Refresh(notifier);
        SetIsBuyed(isPurchased);
    }

    public void SetIsBuyed(bool value)
    {
        isBuyed = value;
        mark.Object.Active = !value;
        UnwrapProductData();
        UpdateBuyButton();
    }

    protected internal override void Compose()
    {
        (header, var ground) = ComposeSmall(LightColor.Teal);
        var shine = ground.AddHalo("Shine", Color.White).Stretch(new(4));
        var part = ground.AddPicture("Part", Art.Icon("gift"), 0).Stretch(new(70, 16, 70, 66));
        var money = ground.AddPicture("Money", Art.Icon("gift"), 0).Stretch(new(70, 6, 70, 12));
        var amount = ground.AddLabel("Amount", "", Texts.Button with { Align = At.TopRight, Wraps = false }).Stretch(new(16, 8, 16, 8));
        var cards = ground.AddCardSlider("Cards", isShop: true).Pin(At.Bottom, new(0, 22), new(210, 36));
        goods = ground.Object.Add(new DailyDealsContainerUI(part, money, cards) { ProductQuantity = amount, ProductShine = shine });

        overlay = ground.AddRect("Overlay").OnLight().Stretch().Get<Image>()!.Colored(Color.Black.WithAlpha(0.5f)).Object;
        stamp = ground.AddStamp().Object;
        padlock = ground.AddIcon("lock", 52).Pin(At.TopLeft, new(12, -12)).Object;
        mark = this.AddBadge("Mark").OnCorner(new(-24, -4));

        var blink = UiButtonBuy.Body.AddImage("Blink", Art.Kit("button_primary"), SpriteFit.Sliced).IgnoringLayout().Stretch();
        blink.Effects = new(Flash: 1);
        idle = UiButtonBuy.Object.Add(new ScaleAndBlinkLoopImageAnimation(blink));
        idle.ResetAnimationValue();
    }

    protected override void UnwrapProductData()
    {
        onInitialised.Clear();
        goods.SwitchToCurrency(resource.IsOnlyCurrency);
        goods.DisableSlider(resource.IsOnlyCurrency || isBuyed);
        if (resource.IsOnlyCurrency)
        {
            ShowMoney(resource.FirstCurrency!);
            return;
        }

        var part = Progress.RoverParts.Value[PartOf(resource)];
        ShowCards(part);
        if (Progress.PartCards.Value.TryGetValue(part.RPDI.ID, out var count))
            count.Skip(1).Subscribe(_ => ShowCards(part)).AddTo(onInitialised);
    }

    protected override void OnBuyClick()
    {
        base.OnBuyClick();
        if (isBuyed) return;
        var config = new PopUpApplyBuyDailyConfig { dealsID = dealsID, currency = price, resource = resource, setIsBuyed = SetIsBuyed };
        if (UIManager.Instance.OpenWindow(UiWindows.PopUpApplyBuyDaily, config) is { } popup) CloseWhenDealsChange(popup);
    }

    protected override void OnDisabled()
    {
        RoverTweenExtensions.KillAndNull(ref freeLotAnimation);
        onInitialised.Clear();
    }

    static string PartOf(CompositeResource resource) => resource.RoverPartCards.GetAt(0).Key;

    static void CloseWhenDealsChange(WindowUI popup)
    {
        var closing = Observable.FromEvent(heard => popup.OnCloseStarted += heard, heard => popup.OnCloseStarted -= heard);
        Progress.ShopDailyDealsConfig.Skip(1).TakeUntil(closing).Subscribe(_ => popup.Close());
    }

    void ShowMoney(CurrencyItem money)
    {
        var type = money.CurrencyType;
        header.Text = TextPresets.GetLocalization(TextPresets.GetCurrencyName(type));
        goods.InitBaseData(
            SpriteHelperUI.Instance.GetCurrencySpriteMiniPack(type), $"{money.Price}", ColorPresets.GetShadowColorByCurrency(type));
    }

    void ShowCards(UserPart part)
    {
        var parts = RoverPartsManager.Instance;
        var data = part.RPDI;
        var level = part.Level.Value;
        header.Text = TextPresets.GetLocalization(data.LocalizationName);
        goods.InitBaseData(data.IconModelElement, $"x{resource.RoverPartCards[data.ID]}", ColorPresets.GetShadowColorByPartRarity(data.Rarity));
        var needed = level >= parts.PartMaxLevel(data.ID) ? -1 : parts.GetLevelPrice(data.ID, level + 1).Cards;
        goods.UpdateSlider(CardsManager.GetFreeCardsHas(data.ID), needed, data.Rarity);
    }

    void UpdateBuyButton()
    {
        var isFree = price.Price == 0;
        padlock.Active = stamp.Active = overlay.Active = isBuyed;
        UiButtonBuy.Interactable = !isBuyed;
        UiButtonBuy.Face = Art.Kit("button", isFree ? ButtonColor.Primary : ButtonColor.Secondary);
        UiTextProductPrice.Text = (isBuyed, isFree) switch
        {
            (true, false) => TextPresets.GetLocalization(InGameText.SOLD),
            (true, true) => TextPresets.GetLocalization(InGameText.COLLECTED),
            (false, true) => TextPresets.GetLocalization(InGameText.GET_REWARD_PROGRESS),
            (false, false) => price.GetFormattedValue(IconAlignPosition.Right),
        };
        RoverTweenExtensions.KillAndNull(ref freeLotAnimation);
        if (isFree && !isBuyed) freeLotAnimation = idle.GetLoopAnimation();
    }
}
