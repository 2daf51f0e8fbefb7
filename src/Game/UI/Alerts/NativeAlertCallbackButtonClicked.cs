namespace Dunetrekka.Game;

/// <param name="buttonIndex">0 for the positive answer, 1 for the negative one.</param>
public delegate void NativeAlertCallbackButtonClicked(int buttonIndex);
