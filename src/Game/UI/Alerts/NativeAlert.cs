namespace Dunetrekka.Game;

/// <summary>Asks questions with two answers, one at a time. The answers come on the main thread.</summary>
public sealed class NativeAlert
{
    static readonly PerRun<NativeAlert> instance = new(() => new());

    readonly INativeAlert native = new NativeAlertDesktop();
    readonly Queue<AlertInfo> pendingAlerts = [];
    AlertInfo? currentAlertInfo;

    NativeAlert() => MainThreadQueue.Init();

    public static NativeAlert Instance => instance.Value;

    /// <summary>May be called on any thread.</summary>
    public static void StaticOnButtonClicked(int buttonIndex) =>
        MainThreadQueue.Instance?.BeginInvokeOnMainThread(() => Instance.OnButtonClicked(buttonIndex));

    /// <param name="positiveButtonText">Empty for "OK".</param>
    public void Show(
        string message, NativeAlertCallback? callback = null, string positiveButtonText = "", string negativeButtonText = "",
        bool highlightNegativeButton = false)
    {
        pendingAlerts.Enqueue(new(message, positiveButtonText, negativeButtonText, highlightNegativeButton, callback));
        if (currentAlertInfo is null) ShowNext();
    }

    void ShowNext()
    {
        if (!pendingAlerts.TryDequeue(out currentAlertInfo)) return;
        var (message, positive, negative, highlightsNegative, _) = currentAlertInfo;
        if (string.IsNullOrEmpty(positive)) positive = TextPresets.GetLocalization(InGameText.OK);
        App.Log.Info($"NativeAlert.Show {message} | {positive} | {negative}");
        native.ShowAlert(message, positive, negative, StaticOnButtonClicked, highlightsNegative);
    }

    void OnButtonClicked(int buttonIndex)
    {
        if (currentAlertInfo is not { } alert) return;
        App.Log.Info(buttonIndex == 0 ? "NativeAlert, ok clicked" : "NativeAlert, cancel clicked");
        try { alert.Callback?.Invoke(buttonIndex == 0 ? NativeAlertButton.OK : NativeAlertButton.Cancel); }
        finally { ShowNext(); }
    }

    sealed record AlertInfo(
        string Message, string PositiveButtonText, string NegativeButtonText, bool HighlightNegativeButton, NativeAlertCallback? Callback);
}

public enum NativeAlertButton { OK = 0, Cancel = 1 }

public delegate void NativeAlertCallback(NativeAlertButton button);
