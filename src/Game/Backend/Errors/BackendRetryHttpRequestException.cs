namespace Dunetrekka.Game;

public class BackendRetryHttpRequestException(string message) : BackendMessageException(message);
