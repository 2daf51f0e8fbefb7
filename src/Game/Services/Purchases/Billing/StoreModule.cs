namespace Dunetrekka.Game;

public enum StoreModule { GooglePlay, AppleAppStore }
