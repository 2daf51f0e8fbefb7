namespace Dunetrekka.Game;

public delegate Task OnDesynchronizationDelegate(string message);
