namespace Dunetrekka.Game;

public delegate Task OnUpdateMessageDelegate(string message);
