using R3;

namespace Dunetrekka.Game;

/// <summary>The first thing a new player reads. The game waits for the answer, and the texts of other languages are not there yet.</summary>
public sealed class GDPRWindow : WindowUI
{
    PushButton accept = null!, privacyPolicy = null!;

    public event Action? OnGDPRAccepted;

    public override void OnBackButton() { }

    public void OnPolicyAgree()
    {
        OnGDPRAccepted?.Invoke();
        Close();
    }

    protected internal override void Compose()
    {
        var popup = this.AddPopup("Popup", "Welcome aboard!", new(1000, 640));
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        accept = popup.Body.AddButton("Accept", ButtonColor.Primary, "Let's go!").Pin(At.Bottom);
        privacyPolicy = popup.Body.AddButton("PrivacyPolicy", ButtonColor.Neutral, "Privacy policy").Pin(At.BottomLeft);
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        PrivacyPolicy.Serve(privacyPolicy);
        accept.Clicks.Subscribe(_ => OnPolicyAgree()).AddTo(WindowActiveSubscriber);
    }
}
