namespace Dunetrekka.Game;

public enum NativeAlertButton { OK = 0, Cancel = 1 }
