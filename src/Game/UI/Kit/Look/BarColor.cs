namespace Dunetrekka.Game;

/// <summary>White is for a fill that gets its colour at run time.</summary>
public enum BarColor { Lime, Blue, Gold, Lilac, Orange, Red, Teal, White }
