namespace Dunetrekka.Game;

sealed class CognitoInternalErrorException(string message) : CognitoFatalException(message);
