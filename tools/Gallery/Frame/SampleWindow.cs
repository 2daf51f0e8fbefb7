using Dunetrekka.Game;
using R3;

namespace Dunetrekka.Gallery;

/// <summary>A window that asks for more windows.</summary>
sealed class SampleWindow(UiWindows next) : WindowUI
{
    CustomButton over = null!, two = null!, close = null!;

    public override TopPanel.State TopPanelState => new() { ShowBackButton = true, OnBackButtonClicked = Close };

    protected override void Compose()
    {
        var popup = this.AddPopup("Popup", Object.Name, new(1100 - 60 * (int)next, 700 - 40 * (int)next));
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var buttons = popup.Body.AddColumn("Buttons", 24, stretches: true).Pin(At.Center);
        over = buttons.AddButton("Over", ButtonColor.Primary, "One over this");
        two = buttons.AddButton("Two", ButtonColor.Secondary, "Two, one after the other");
        close = buttons.AddButton("Close", ButtonColor.Neutral, "Close all");
    }

    protected override void InitButtons()
    {
        var ui = UIManager.Instance;
        over.Clicks.Subscribe(_ => ui.OpenWindow(next)).AddTo(WindowActiveSubscriber);
        two.Clicks.Subscribe(_ =>
        {
            ui.OpenWindow(next);
            ui.OpenWindow(next + 1);
        }).AddTo(WindowActiveSubscriber);
        close.Clicks.Subscribe(_ => ui.CloseAllWindows()).AddTo(WindowActiveSubscriber);
    }
}
