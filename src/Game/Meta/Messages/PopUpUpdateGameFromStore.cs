using R3;

namespace Dunetrekka.Game;

/// <summary>Sends players of an outdated game to the store. The start waits behind it for good.</summary>
public sealed class PopUpUpdateGameFromStore : WindowUI
{
    const string StorePage = "https://play.google.com/store/apps/details?id=" + CoreData.PACKAGE_NAME;

    CustomButton update = null!;

    public override void OnBackButton() => UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame);

    /// <summary>Its texts come before those of the player's language.</summary>
    protected internal override void Compose()
    {
        Object.Add(new Canvas { OverridesSorting = true, SortingOrder = FaderController.OrderAboveCovers });
        var popup = this.AddPopup("Popup", "Update is available!", MessageBody.PopupSize);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var body = new MessageBody(popup) { Icon = "gift", Text = "Good news! A new version of the game is available." };
        update = body.Buttons.AddButton("Update", ButtonColor.Primary, "Update").Sized(240);
    }

    protected override void InitButtons() => update.Clicks.Subscribe(_ => App.Device.OpenLink(StorePage)).AddTo(WindowActiveSubscriber);
}
