namespace Dunetrekka.Game;

sealed class CognitoExpiredCodeException(string message) : CognitoFatalException(message);
