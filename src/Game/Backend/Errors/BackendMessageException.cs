namespace Dunetrekka.Game;

public class BackendMessageException(string message = "Message backend exception") : Exception(message);
