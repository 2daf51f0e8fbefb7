namespace Dunetrekka.Engine;

/// <summary>The two cuts of our typeface: upright for labels, the heavy italic for titles, buttons and numbers.</summary>
public enum Face { Upright, Italic }
