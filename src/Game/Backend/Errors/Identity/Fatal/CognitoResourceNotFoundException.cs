namespace Dunetrekka.Game;

sealed class CognitoResourceNotFoundException(string message) : CognitoFatalException(message);
