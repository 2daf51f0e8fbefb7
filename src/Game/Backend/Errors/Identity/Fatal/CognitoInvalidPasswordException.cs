namespace Dunetrekka.Game;

sealed class CognitoInvalidPasswordException(string message) : CognitoFatalException(message);
