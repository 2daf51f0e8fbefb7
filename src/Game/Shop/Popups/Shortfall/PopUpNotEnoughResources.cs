namespace Dunetrekka.Game;

/// <summary>Says how much money is missing, and leads to the shop. Without a configuration it is about crystals.</summary>
public sealed class PopUpNotEnoughResources : WindowUI
{
    Popup popup = null!;
    Button backdrop = null!;
    MessageBody body = null!;
    CustomButton toShop = null!;
    NotEnoughResourcesWindowConfig? windowConfig;
    CurrencyTypes currency;

    protected override bool IsTrackable => false;

    public override void SetWindowConfig(BaseWindowConfig config) => windowConfig = config as NotEnoughResourcesWindowConfig;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        windowConfig = null;
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.IncorrectAction);
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", MessageBody.PopupSize, Close);
        backdrop = popup.AddBackdrop();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        body = new(popup);
        toShop = body.Buttons.AddBigButton("ToShop").AsMain().Wide();
    }

    protected override void InitTextFields()
    {
        var needed = windowConfig?.NeededCurrency;
        currency = needed?.CurrencyType ?? CurrencyTypes.CRYSTALS;
        popup.Title = TextPresets.GetLocalization(currency switch
        {
            CurrencyTypes.CRYSTALS => InGameText.NOT_ENOUGH_CRYSTALS_HEADER,
            CurrencyTypes.KEYCARDS => InGameText.NOT_ENOUGH_KEYCARDS,
            _ => InGameText.NOT_ENOUGH_MONEY,
        });
        body.Picture = SpriteHelperUI.Instance.GetRewardSpriteSmallPack(currency) ?? SpriteHelperUI.Instance.GetCurrencyImage(currency);
        body.Text = needed is null
            ? TextPresets.GetLocalization(InGameText.NOT_ENOUGH_CRYSTALS_GO_TO_SHOP)
            : TextPresets.GetLocalization(InGameText.NOT_ENOUGH_MONEY_X_GO_TO_SHOP, needed.GetFormattedValue(IconAlignPosition.Right));
        toShop.Text = TextPresets.GetLocalization(InGameText.TO_SHOP);
    }

    protected override void InitButtons()
    {
        Listen(backdrop.Clicks, Close);
        Listen(toShop.Clicks, () =>
        {
            Close();
            UIManager.Instance.OpenWindow(UiWindows.Shop, new ShopWindowConfig { NeededCurrency = currency });
        });
    }
}

public sealed class NotEnoughResourcesWindowConfig : BaseWindowConfig
{
    /// <summary>How much is missing.</summary>
    public required CurrencyItem NeededCurrency { get; init; }
}
