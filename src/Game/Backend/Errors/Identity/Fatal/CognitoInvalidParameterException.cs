namespace Dunetrekka.Game;

sealed class CognitoInvalidParameterException(string message) : CognitoFatalException(message);
