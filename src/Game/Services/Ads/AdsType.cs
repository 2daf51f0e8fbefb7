namespace Dunetrekka.Game;

public enum AdsType { None, Interstitial, Rewarded }
