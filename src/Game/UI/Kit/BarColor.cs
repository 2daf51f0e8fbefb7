namespace Dunetrekka.Game;

public enum BarColor { Lime, Blue, Gold, Lilac, Orange, Red, Teal }
