namespace Dunetrekka.Game;

/// <summary>When a card slider has a line of text above it.</summary>
public enum CardSliderHeader { None, WhenFull, Always }
