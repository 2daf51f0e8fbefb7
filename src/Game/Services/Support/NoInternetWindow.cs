using static Dunetrekka.Game.NoInternetWindowConfig.NoInternetWindowButtons;

namespace Dunetrekka.Game;

/// <summary>Tells of trouble with the online services. The game stands still while it is open.</summary>
public sealed class NoInternetWindow : WindowUI
{
    NoInternetWindowConfig windowConfig = new();
    Popup popup = null!;
    MessageBody body = null!;
    CustomButton retry = null!, support = null!;
    float timeScale = 1;

    /// <summary>Raised before the window closes.</summary>
    public event Action? onClickOk;

    public override void SetWindowConfig(BaseWindowConfig config) => windowConfig = (NoInternetWindowConfig)config;

    public override void Open(bool isForce = false)
    {
        if (!IsActive) timeScale = App.Time.Scale;
        base.Open(isForce);
        App.Time.Scale = 0;
    }

    public override void Close()
    {
        if (!IsActive) return;
        base.Close();
        // The results end a slow motion by real time, also behind this message.
        if (App.Time.Scale == 0) App.Time.Scale = timeScale;
    }

    /// <summary>Does what the button does, because somebody waits for the answer.</summary>
    public override void OnBackButton()
    {
        if (IsActive) OnRetryClick();
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", MessageBody.PopupSize);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        body = new(popup) { IsVerbatim = true };
        support = body.Buttons.AddButton("Support", ButtonColor.Neutral, "Support").Wide();
        retry = body.Buttons.AddButton("Retry").AsMain().Wide();
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        popup.Title = windowConfig.Title.ToString();
        body.Text = windowConfig.Message.Split("|||")[0];
        body.Icon = windowConfig.Title == InGameText.ERROR ? "repair" : windowConfig.Buttons.HasFlag(Retry) ? "offline" : "info";
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        var buttons = windowConfig.Buttons;
        retry.Text = windowConfig.OKRetryButtonOverride ?? (buttons.HasFlag(Retry) ? "Retry" : "OK");
        retry.Object.Active = (buttons & (OK | Retry)) != 0;
        support.Object.Active = buttons.HasFlag(Support);
        Listen(retry.Clicks, OnRetryClick);
        Listen(support.Clicks, OnSupportClick);
    }

    void OnRetryClick()
    {
        onClickOk?.Invoke();
        Close();
    }

    void OnSupportClick() => SDKManager.Instance.GetSDKAnyway<SupportChatSDK>()?.ShowConversation(body.Text);
}
