namespace Dunetrekka.Game;

public delegate Task ShowMessageBoxDelegate(string message);
