namespace Dunetrekka.Game;

/// <summary>
/// What a service shows over the game, once. It lies among the messages, where no block of the input reaches it, and keeps the keys
/// from everything below.
/// </summary>
public abstract class ServiceScreen : WindowUI
{
    IDisposable? keys;

    protected override bool IsTrackable => false;

    public void Show()
    {
        UIManager.Instance.MessageLayer.AddView(GetType().Name, this).Open();
        OnCloseFinished += Object.Destroy;
    }

    /// <summary>Shows what concerns the present player: when the game is loaded anew, the screen is left as by the back key.</summary>
    public void ShowForSession()
    {
        var session = LoadScope.Session;
        session.Destroyed += OnBackButton;
        OnCloseStarted += () => session.Destroyed -= OnBackButton;
        Show();
    }

    protected static string Text(ServiceText text) => TextPresets.GetEnumValueLocalization(text);

    protected override void OnEnabled() => keys = App.Input.HoldKeysBack();

    protected override void OnDisabled()
    {
        keys?.Dispose();
        base.OnDisabled();
    }
}
