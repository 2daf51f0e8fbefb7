namespace Dunetrekka.Game;

sealed class CognitoTooManyRequestsException(string message) : CognitoTemporaryException(message);
