namespace Dunetrekka.Game;

/// <summary>The services no longer know this player; the game has to start over.</summary>
public class BackendDesyncException(string message = "BackendDesyncException") : Exception(message);
