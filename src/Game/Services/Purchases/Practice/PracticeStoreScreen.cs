namespace Dunetrekka.Game;

/// <summary>The store asks whether the player means it.</summary>
/// <param name="answer">Hears once whether the player buys, when the screen begins to close.</param>
public sealed class PracticeStoreScreen(Sprite picture, string name, string price, Action<bool> answer) : ServiceScreen
{
    public override void OnBackButton() => Answer(buys: false);

    protected internal override void Compose()
    {
        var popup = this.AddPopup("Popup", Text(ServiceText.STORE_TITLE), new(1080, 780));
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var rows = popup.Body.AddColumn("Content", 24, stretches: true).Stretch();

        var goods = rows.AddRow("Goods", 32, new(24)).OnLightPanel().Grow();
        goods.AddRect("Light").OnLight().Sized(280, 280).AddPicture("Picture", picture, 240).Pin(At.Center);
        var words = goods.AddColumn("Words", 8, stretches: true).Grow();
        words.AddLabel("Name", name, Texts.PopupTitle).Sized(height: 130);
        words.AddLabel("Price", price, Texts.Title with { Size = 88, Color = Colors.Reward }).Sized(height: 110);

        rows.AddLabel("Notice", Text(ServiceText.STORE_NOTICE), Texts.Label with { Size = 36 }).Sized(height: 80);
        var buttons = rows.AddRow("Buttons", 20);
        buttons.AddButton("Cancel", ButtonColor.Neutral, Text(ServiceText.STORE_CANCEL)).ShareRoom().OnClick(() => Answer(buys: false));
        buttons.AddButton("Buy", ButtonColor.Primary, TextPresets.GetLocalization(InGameText.BUY)).AsWary().ShareRoom()
            .OnClick(() => Answer(buys: true));
    }

    void Answer(bool buys)
    {
        if (!IsActive) return;
        Close();
        if (buys) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.StoreTill);
        answer(buys);
    }
}
