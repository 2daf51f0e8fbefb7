namespace Dunetrekka.Game;

/// <summary>For tests: shows nothing and says yes at once.</summary>
public sealed class NativeAlertDummy : INativeAlert
{
    public void ShowAlert(
        string message, string positiveButtonText, string negativeButtonText, NativeAlertCallbackButtonClicked callback,
        bool highlightNegativeButton)
    {
        App.Log.Info($"NativeAlertDummy.ShowAlert {message} {positiveButtonText} {negativeButtonText}");
        callback(0);
    }
}
