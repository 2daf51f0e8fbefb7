namespace Dunetrekka.Game;

/// <summary>A question with two answers that lies over everything else, and that only an answer ends.</summary>
public interface INativeAlert
{
    /// <param name="callback">Called once.</param>
    /// <param name="highlightNegativeButton">Whether the negative answer is the one that stands out.</param>
    void ShowAlert(
        string message, string positiveButtonText, string negativeButtonText, NativeAlertCallbackButtonClicked callback,
        bool highlightNegativeButton);
}

/// <param name="buttonIndex">0 for the positive answer, 1 for the negative one.</param>
public delegate void NativeAlertCallbackButtonClicked(int buttonIndex);
