namespace Dunetrekka.Game;

/// <summary>One alert, as high as its message needs; it is destroyed when it has been answered.</summary>
sealed class AlertWindow(string message, string positive, string negative, NativeAlertCallbackButtonClicked callback, bool highlightsNegative)
    : WindowUI
{
    const float Width = 1000;

    protected override bool IsTrackable => false;

    public override void OnBackButton() { }

    protected internal override void Compose()
    {
        this.AddColor("Shade", Colors.BehindPopup).Stretch();
        var frame = this.AddColumn("Frame", 48, new(80, 80, 80, 72), stretches: true).InFrame().Pin(At.Center).Sized(Width);
        frame.AddLabel("Message", message, Texts.Label with { Size = 40, Shrinks = false });
        var buttons = frame.AddRow("Buttons", 16);
        var no = buttons.AddButton("Negative", highlightsNegative ? ButtonColor.Primary : ButtonColor.Neutral, negative).ShareRoom()
            .OnClick(() => Answer(1));
        var yes = buttons.AddButton("Positive", highlightsNegative ? ButtonColor.Neutral : ButtonColor.Primary, positive).ShareRoom()
            .OnClick(() => Answer(0));
        (highlightsNegative ? no : yes).AsMain();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = frame.Object.Rect! });
        OnCloseFinished += Object.Destroy;
    }

    void Answer(int buttonIndex)
    {
        if (!IsActive) return;
        Close();
        callback(buttonIndex);
    }
}
