namespace Dunetrekka.Game;

/// <summary>What a button is for. There is one primary button in a group: the way forward.</summary>
public enum ButtonColor { Primary, Secondary, Neutral, Danger }
