namespace Dunetrekka.Game;

sealed class CognitoExternalServiceException(string message) : CognitoTemporaryException(message);
