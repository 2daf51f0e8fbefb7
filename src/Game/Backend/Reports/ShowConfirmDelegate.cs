namespace Dunetrekka.Game;

public delegate Task<bool> ShowConfirmDelegate(string message);
