namespace Dunetrekka.Game;

sealed class CognitoLimitExceededException(string message) : CognitoTemporaryException(message);
