namespace Dunetrekka.Game;

/// <summary>Draws alerts with the kit among the messages, where no block of the screen reaches them.</summary>
public sealed class NativeAlertDesktop : INativeAlert
{
    public void ShowAlert(
        string message, string positiveButtonText, string negativeButtonText, NativeAlertCallbackButtonClicked callback,
        bool highlightNegativeButton) =>
        UIManager.Instance.MessageLayer
            .AddView("Alert", new AlertWindow(message, positiveButtonText, negativeButtonText, callback, highlightNegativeButton)).Open();
}
