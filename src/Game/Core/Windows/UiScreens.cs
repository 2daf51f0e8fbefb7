namespace Dunetrekka.Game;

/// <summary>The views that fill the screen below the windows; one at a time.</summary>
public enum UiScreens { None, Race, Constructor }
