using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A pop-up that shows something above one button to buy or take it.</summary>
public abstract class BasePopUpApply : WindowUI
{
    Popup popup = null!;
    Button? backdrop;
    LoadScope? waitsIn;

    protected abstract Vector2 Size { get; }

    /// <summary>Whether it has a close button, and goes at a click beside it.</summary>
    protected virtual bool CanBeDismissed => true;

    protected string Header { set => popup.Title = value; }

    /// <summary>A row for all that stands above the button.</summary>
    protected Stack Content { get; private set; } = null!;

    /// <summary>The row of the button.</summary>
    protected Stack Footer { get; private set; } = null!;

    protected ApplyAnimatedButtonWithGrayscale ApplyButton { get; private set; } = null!;

    protected bool IsRequestingReward => waitsIn is { IsDestroyed: false };

    protected static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <summary>The middle of the button's upper edge, on the screen.</summary>
    Vector2 TooltipPlace
    {
        get
        {
            var area = ApplyButton.Object.Rect!.WorldArea;
            return area.Min + area.Size * At.Top;
        }
    }

    /// <summary>Closes the pop-up, unless it waits for an answer.</summary>
    public override void Close()
    {
        if (!IsRequestingReward) base.Close();
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", Size, CanBeDismissed ? Close : null);
        if (CanBeDismissed) backdrop = popup.AddBackdrop();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var rows = popup.Body.AddColumn("Rows", 24, stretches: true).Stretch();
        Content = rows.AddRow("Content", 32, stretches: true).ShareRoom();
        Footer = rows.AddRow("Footer", 24, alignment: At.Center);
        ApplyButton = Footer.AddPriceButton("Apply", isBig: true).AsMain().Wide();
        ApplyButton.Currency = null;
    }

    protected override void InitButtons()
    {
        Listen(ApplyButton.Clicks, OnApplyClick);
        if (backdrop is not null) Listen(backdrop.Clicks, Close);
        SetInteractiveButton(true);
    }

    protected virtual void OnApplyClick() { }

    /// <summary>Takes over a size that has changed with the content.</summary>
    protected void Resize() => popup.Frame.Rect.Size = Size;

    protected virtual void SetInteractiveButton(bool on)
    {
        ApplyButton.Interactable = on;
        ApplyButton.SetAnimate(on);
        popup.CloseButton?.Interactable = on;
        backdrop?.Interactable = on;
    }

    /// <summary>Holds the pop-up open and deaf until the claim ends, however it does, or until the menu is loaded anew.</summary>
    /// <returns>None unless it was granted; of a refusal the player is told.</returns>
    protected async Task<ClaimResult?> Request(Task<ClaimResult> request)
    {
        waitsIn = LoadScope.Scene;
        SetInteractiveButton(false);
        var claim = await request;
        waitsIn = null;
        SetInteractiveButton(true);
        claim.TellIfRefused(TooltipPlace);
        return claim.IsGranted ? claim : null;
    }

    /// <summary>Writes on a button that costs no more than perhaps some time.</summary>
    protected void ShowOnButton(string word, bool takesLong = false) => ShowOnButton(word, takesEnter: true, isEnough: true, isWary: takesLong);

    protected void ShowOnButton(PurchaseDataItem product) => ShowOnButton(product.FormattedPrice, takesEnter: false, isEnough: true);

    /// <summary>A price that the player can't pay is red, and can still be clicked.</summary>
    protected void ShowOnButton(CurrencyItem price) => ShowOnButton(
        price.GetFormattedValue(IconAlignPosition.Right), MainButton.MaySpend(price), isEnough: CurrencyManager.NeedMoreMoney(price) == 0);

    /// <summary>Whether the player has that much; if not, a tooltip says what is missing.</summary>
    protected bool CheckFunds(CurrencyItem price)
    {
        var missing = CurrencyManager.NeedMoreMoney(price);
        if (missing == 0) return true;
        UIManager.Instance.ShowTooltip(price.CurrencyType switch
        {
            CurrencyTypes.CRYSTALS => TextPresets.GetLocalization(InGameText.NOT_ENOUGH_CRYSTALS, missing),
            CurrencyTypes.KEYCARDS => TextPresets.GetLocalization(InGameText.NOT_ENOUGH_KEYCARDS),
            _ => TextPresets.GetLocalization(InGameText.NOT_ENOUGH_MONEY),
        }, TooltipPlace);
        return false;
    }

    void ShowOnButton(string text, bool takesEnter, bool isEnough, bool isWary = true)
    {
        ApplyButton.Get<WaryButton>()!.Enabled = isWary;
        ApplyButton.Get<MainButton>()!.Enabled = takesEnter;
        ApplyButton.TextNeededCoins = text;
        ApplyButton.Face = Art.Kit("button", isEnough ? ButtonColor.Primary : ButtonColor.Neutral);
        ApplyButton.SetIsEnoughCoinsState(isEnough);
    }
}
