using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Sends players of an outdated game to the store. The start waits behind it for good.</summary>
public sealed class PopUpUpdateGameFromStore : BasePopUpApply
{
    Label description = null!;

    protected override Vector2 Size => MessageBody.PopupSize;

    protected override bool CanBeDismissed => false;

    public override void OnBackButton() => UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame);

    protected internal override void Compose()
    {
        Object.Add(new Canvas { OverridesSorting = true, SortingOrder = FaderController.OrderAboveCovers });
        base.Compose();
        Content.AddPicture("Present", RewardArt.Present, 230);
        description = Content.AddSentence("Description", 40);
    }

    /// <summary>In English, as the texts of the player's language aren't loaded yet.</summary>
    protected override void InitTextFields()
    {
        Header = "Update is available!";
        description.Text = "Good news! A new version of the game is available.";
        ShowOnButton("Update");
    }

    protected override void OnApplyClick() => OnUpdateClick();

    static void OnUpdateClick() => App.Device.OpenLink(Addresses.Current.StorePage);
}
