namespace Dunetrekka.Game;

public delegate Task OnFatalErrorDelegate(string message, string extend_info);
