namespace Dunetrekka.Game;

sealed class CognitoPasswordResetRequiredException(string message) : CognitoTemporaryException(message);
