namespace Dunetrekka.Game;

/// <summary>The route configuration is withdrawn: this version of the game is too old.</summary>
public class BackendConfigNotFoundException(string message = "ConfigNotFound") : Exception(message);
