namespace Dunetrekka.Game;

sealed class CognitoUserNotFoundException(string message) : CognitoFatalException(message);
