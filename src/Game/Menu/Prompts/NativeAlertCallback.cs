namespace Dunetrekka.Game;

public delegate void NativeAlertCallback(NativeAlertButton button);
