namespace Dunetrekka.Game;

/// <summary>The route configuration is withdrawn: this version of the game is too old.</summary>
public class BackendConfigNotFoundException(string message = "ConfigNotFound") : Exception(message);

/// <summary>The services no longer know this player; the game has to start over.</summary>
public class BackendDesyncException(string message = "BackendDesyncException") : Exception(message);

public class BackendConditionalCheckFailedException() : Exception("ConditionalCheckFailedException");
public class BackendInvalidSignatureExceptionTime() : Exception("BackendInvalidSignatureExceptionTime");
public class BackendNetworkErrorException(string message = "NetworkError") : Exception(message);
public class BackendMessageException(string message = "Message backend exception") : Exception(message);
public class BackendRetryHttpRequestException(string message) : BackendMessageException(message);
